import { useTimers } from '@/kit/page/timers'
import { isGood, type ServiceAnswer } from '@/service/client'
import { NETWORK_FAILURE } from '@/service/envelope'
import { useLoaded } from '@/ui/loaded'
import { useSubmit } from '@/ui/submit'
import { BANNER_MS, useBanner } from '../banner'
import type { ExchangeKind } from '../routes'
import { ucenterJifenExchange } from './calls'

/** The activity with this id. One of another kind, or none at all, counts as a refusal. */
export function useActivity(kind: ExchangeKind, huodong_id?: string) {
  async function ask() {
    const answer = await ucenterJifenExchange({ huodong_id })
    const found = answer.data.items?.type
    const isWrong = found ? found !== kind : isGood(answer)
    return isWrong ? { ...answer, error: 'wrong id', message: '活动id不正确' } : answer
  }
  return useLoaded(ask, answer => answer.data)
}

/** A quick server answers between the two halves of a double tap, so the guard holds at least this long. */
const DOUBLE_TAP_MS = 500

/** Sends one exchange at a time, and gives the banner's words for how it went. */
export function useExchange() {
  const { wait } = useTimers()
  const banner = useBanner()

  const { submit: exchange } = useSubmit(async (send: () => Promise<ServiceAnswer>) => {
    const bannerEnds = Date.now() + BANNER_MS
    const doubleTapIsOver = wait(DOUBLE_TAP_MS)
    const answer = await send()
    const msLeft = bannerEnds - Date.now()
    banner.show(
      isGood(answer) ? '兑换成功' : answer.message || NETWORK_FAILURE,
      msLeft > 0 ? msLeft : BANNER_MS,
    )
    await doubleTapIsOver
  })

  return { exchange, outcome: banner.words }
}
