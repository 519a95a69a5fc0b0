import { computed, ref } from 'vue'
import { toast } from '@/kit/notices/toast'
import { onPageShow, usePage } from '@/kit/page/page'
import { useTimers } from '@/kit/page/timers'
import { spendingOn } from '@/pay/spending'
import { accepted, ifNoAnswer } from '@/service/client'
import { count, list, same } from '@/service/loose'
import { useLoaded } from '@/ui/loaded'
import { useSubmit } from '@/ui/submit'
import { ucenterJifenDraw, ucenterJifenLottery, type DrawResult } from './calls'
import { lightSteps, RESULT_MS } from './ring'

export const outcomeOf = ({ type, title }: DrawResult) =>
  type === 'empty' ? '很遗憾,未中奖' : `恭喜你,中得${title}`

/** The running lottery and its draw. The server picks the prize; the light only shows it. */
export function useLottery() {
  const page = usePage()
  const { later, wait } = useTimers()
  const points = ref(0)
  const info = useLoaded(ucenterJifenLottery, answer => answer.data, {
    lazy: true,
    onLoaded: ({ jifen }) => (points.value = count(jifen)),
  })
  const detail = computed(() => info.data?.detail ?? {})
  const prizes = computed(() => list(detail.value.prizes))

  const litCell = ref(0)
  const result = ref<DrawResult>()
  /** Stays as it was when the server names a prize that is not on the board. */
  let win = 0

  const { spend } = spendingOn('lottery draw')
  const { submit: draw } = useSubmit(async () => {
    if (result.value) return
    const before = info.data
    const send = () => ucenterJifenDraw({ lottery_id: detail.value.lottery_id })
    const answer = await spend(send).catch(ifNoAnswer)
    // Without a good answer, only the server knows what points are left.
    if (!answer || !accepted(answer)) return info.refresh()
    // What has been loaded meanwhile may be less this draw already, and is loaded again.
    if (info.data === before) points.value -= count(detail.value.integral)
    // Whoever has left the page sees no light, and would draw again.
    if (!page.isTop) return toast(outcomeOf(answer.data))
    prizes.value.forEach((prize, index) => {
      if (same(prize.prize_id, answer.data.prize_id)) win = index
    })
    for (const { ms, cell } of lightSteps(litCell.value, win)) later(ms, () => (litCell.value = cell))
    await wait(RESULT_MS)
    result.value = answer.data
  })

  // Exchanges take points too.
  onPageShow(info.refresh)

  return { info, detail, prizes, points, litCell, result, draw }
}
