import { isGood, type ServiceAnswer } from '@/service/client'
import { NETWORK_FAILURE } from '@/service/envelope'
import { startSession } from '@/service/session'
import type { Session } from './calls'

/** For `.then`: stores the token of a sign-in's answer. An answer without one has signed nobody in. */
export function keepSession(answer: ServiceAnswer<Session>): ServiceAnswer<Session> {
  if (!isGood(answer)) return answer
  if (!answer.data.token) return { ...answer, error: '-1', message: NETWORK_FAILURE }
  startSession(answer.data.token)
  return answer
}
