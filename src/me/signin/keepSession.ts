import { topPage } from '@/kit/navigation/stack'
import { isGood, type ServiceAnswer } from '@/service/client'
import { NETWORK_FAILURE } from '@/service/envelope'
import { beginSignIn, startSession } from '@/service/session'
import type { Session } from './calls'

/**
 * Stores the token that a sign-in's answer brings, and passes the answer on: as a failure if it brings none, and not at
 * all if a newer sign-in has succeeded meanwhile.
 */
export async function keepSession(request: Promise<ServiceAnswer<Session>>) {
  const signIn = beginSignIn()
  const answer = await request
  if (!isGood(answer)) return answer
  const { token } = answer.data
  if (!token) return { ...answer, error: '-1', message: NETWORK_FAILURE }
  if (!startSession(token, signIn)) return
  // Whoever has left the sign-in meanwhile stands on a page that was loaded for a guest.
  topPage()?.emit('show')
  return answer
}
