// The composer's gold coins: what the member has, what the post costs with its pinning, and the offer to top up.
import { reactive } from 'vue'
import { navigateBack } from '@/kit/navigation/stack'
import { toast } from '@/kit/notices/toast'
import { usePage } from '@/kit/page/page'
import { isGood } from '@/service/client'
import { count, list, same, type Loose } from '@/service/loose'
import { onBusEvent } from '@/state/bus'
import { useSubmit } from '@/ui/submit'
import { lmtinfgetgold } from '../calls'
import type { LifePreinfo } from '../records'
import { postingFee } from './fee'
import { offerTopUp } from './topUp'

/** `isPaid`: the post has been created, so that a balance which has fallen is no longer short. */
export function useBill(isPaid: () => boolean) {
  const page = usePage()
  let settings: LifePreinfo = {}
  const bill = reactive({ gold: 0, total_gold: 0, stick_id: 0 as Loose, start, getGold, change_stick })
  onBusEvent('stick_id', id => (bill.stick_id = id))

  const warnIfShort = useSubmit(async () => {
    if (bill.gold >= bill.total_gold || isPaid() || !page.isTop) return
    const question = `本次发帖需要支付${bill.total_gold}个金币，您当前账户剩余${bill.gold}个金币，金币不足无法发帖，是否充值？`
    const topsUp = await offerTopUp(question, settings.charge_url)
    if (!topsUp && page.isTop) navigateBack()
  }).submit

  function start(loaded: LifePreinfo) {
    settings = loaded
    bill.gold = count(loaded.gold)
    bill.total_gold = count(loaded.total_gold)
    if (loaded.gold !== undefined) void warnIfShort()
  }

  async function getGold() {
    const answer = await lmtinfgetgold()
    if (!isGood(answer) || answer.gold === undefined) return
    bill.gold = count(answer.gold)
    await warnIfShort()
  }

  /** Chooses a pinning, or none with 0. */
  function change_stick(stick_id: Loose) {
    if (count(settings.last_top) <= 0) return toast('帖子置顶名额已满')
    const option = list(settings.life_stick).find(option => same(option.stick_id, stick_id))
    const total_gold = postingFee(settings) + count(option?.stick_gold)
    if (total_gold <= bill.gold) return void Object.assign(bill, { total_gold, stick_id })
    const question = `您当前账户剩余${bill.gold}个金币，发帖及置顶需${total_gold}个金币，金币不足，是否充值？`
    void offerTopUp(question, settings.charge_url)
  }

  return bill
}
