import { spendingOn } from '@/pay/spending'
import { isGood, type SpendingAnswer } from '@/service/client'
import { NETWORK_FAILURE } from '@/service/envelope'
import { useLoaded } from '@/ui/loaded'
import { useSubmit } from '@/ui/submit'
import { useBanner } from '../banner'
import type { ExchangeKind } from '../routes'
import { loadActivity } from './calls'

/** The activity with this id. One of another kind, or none at all, counts as a refusal. */
export function useActivity(kind: ExchangeKind, huodong_id?: string) {
  async function ask() {
    const answer = await loadActivity({ huodong_id })
    const found = answer.data.items?.type
    const isWrong = found ? found !== kind : isGood(answer)
    return isWrong ? { ...answer, error: 'wrong id', message: '活动id不正确' } : answer
  }
  return useLoaded(ask, answer => answer.data)
}

/** Sends one exchange at a time, and gives the banner's words for how it went. */
export function useExchange(kind: ExchangeKind) {
  const { spend } = spendingOn(`points for ${kind}`)
  const { words: outcome, show } = useBanner()

  const { submit: exchange, busy } = useSubmit(async (send: () => Promise<SpendingAnswer>) => {
    const answer = await spend(send)
    if (answer) show(isGood(answer) ? '兑换成功' : answer.message || NETWORK_FAILURE)
  })

  return { exchange, busy, outcome }
}
