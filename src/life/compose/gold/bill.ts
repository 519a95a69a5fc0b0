// The composer's gold coins: what the member has, what the post costs with its pinning, and the offer to top up.
import { reactive, watch, type Ref } from 'vue'
import { navigateBack } from '@/kit/navigation/stack'
import { toast } from '@/kit/notices/toast'
import { onPageShow, onRetry, usePage } from '@/kit/page/page'
import { isGood } from '@/service/client'
import { count, list, same, type Loose } from '@/service/loose'
import { onBusEvent } from '@/state/bus'
import { useNewest } from '@/ui/newest'
import { useSubmit } from '@/ui/submit'
import { lmtinfgetgold } from '../calls'
import type { LifePreinfo, LifeStickOption } from '../records'
import { postingFee } from './fee'
import { offerTopUp } from './topUp'

interface Post {
  /** Something has been typed or picked. Declining the top-up must not throw that away. */
  isBegun: Ref<boolean>
  /** Neither the fee nor the post is on its way, and the post has taken no gold. Only then can that be short. */
  isSettled: Ref<boolean>
}

export function useBill(settings: Ref<LifePreinfo>, { isBegun, isSettled }: Post) {
  const page = usePage()
  const newQuestion = useNewest()
  /** A balance that is not known is not short. */
  const bill = reactive({ gold: Infinity, total_gold: 0, stick_id: 0 as Loose, change_stick })

  /** The price that the question was about. It is asked once, and not after every picture. */
  let warnedOf: number | undefined

  const { submit: warn } = useSubmit(async () => {
    if (bill.total_gold === warnedOf || !page.isTop) return
    warnedOf = bill.total_gold
    const question = `本次发帖需要支付${bill.total_gold}个金币，您当前账户剩余${bill.gold}个金币，金币不足无法发帖，是否充值？`
    const topsUp = await offerTopUp(question, settings.value.charge_url)
    // It may have been too little, and is then worth the question again.
    if (topsUp) warnedOf = undefined
    else if (!isBegun.value && page.isTop) navigateBack()
  })

  function takeBalance(gold: Loose) {
    if (gold !== undefined) bill.gold = count(gold)
  }

  const pinningOf = (stick_id: Loose) =>
    list(settings.value.life_stick).find(option => same(option.stick_id, stick_id))
  const sumWith = (pinning?: LifeStickOption) => postingFee(settings.value) + count(pinning?.stick_gold)

  watch(settings, ({ total_gold, gold, last_top }) => {
    // They may come again, after a pinning has been chosen. One that is no longer to be had is no longer chosen.
    const pinning = count(last_top) > 0 ? pinningOf(bill.stick_id) : undefined
    if (!pinning) bill.stick_id = 0
    bill.total_gold = pinning ? sumWith(pinning) : count(total_gold)
    takeBalance(gold)
  })
  watch(
    () => isSettled.value && bill.gold < bill.total_gold,
    isShort => void (isShort && warn()),
  )

  async function askBalance() {
    const stillCounts = newQuestion()
    const answer = await lmtinfgetgold()
    if (stillCounts() && isGood(answer)) takeBalance(answer.gold)
  }
  onPageShow(askBalance)
  onRetry(askBalance)
  onBusEvent('stick_id', id => (bill.stick_id = id))

  /** Chooses a pinning, or none with 0. */
  function change_stick(stick_id: Loose) {
    const { last_top, charge_url } = settings.value
    if (count(last_top) <= 0) return toast('帖子置顶名额已满')
    const total_gold = sumWith(pinningOf(stick_id))
    if (total_gold <= bill.gold) return void Object.assign(bill, { total_gold, stick_id })
    const question = `您当前账户剩余${bill.gold}个金币，发帖及置顶需${total_gold}个金币，金币不足，是否充值？`
    void offerTopUp(question, charge_url)
  }

  return bill
}
