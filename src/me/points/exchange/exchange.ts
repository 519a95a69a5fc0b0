import { spendingOn } from '@/pay/spending'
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

type Send = () => Promise<ServiceAnswer>

/** Sends one exchange at a time, and gives the banner's words for how it went. */
export function useExchange(kind: ExchangeKind) {
  const { spend } = spendingOn(`points for ${kind}`)
  const banner = useBanner()

  /** The banner's time runs from the request on, unless the answer comes later than that. */
  async function sendAndTell(send: Send) {
    const bannerEnds = Date.now() + BANNER_MS
    const answer = await send()
    const msLeft = bannerEnds - Date.now()
    const words = isGood(answer) ? '兑换成功' : answer.message || NETWORK_FAILURE
    banner.show(words, msLeft > 0 ? msLeft : BANNER_MS)
    return answer
  }

  const { submit: exchange } = useSubmit((send: Send) => spend(() => sendAndTell(send)))

  return { exchange, outcome: banner.words }
}
