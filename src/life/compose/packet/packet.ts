// A red packet is saved first and paid afterwards. One that is saved and not paid is edited from then on.
import { computed, reactive, watch } from 'vue'
import { toast } from '@/kit/notices/toast'
import { usePage } from '@/kit/page/page'
import type { PayCode } from '@/pay/records'
import { canPayWith, spendingOn } from '@/pay/spending'
import { accepted } from '@/service/client'
import { isId, type Loose } from '@/service/loose'
import { cents } from '@/service/money'
import { useLeave } from '@/ui/send'
import { useSubmit } from '@/ui/submit'
import { tellLists } from '../../reactions'
import { lmtinfhongbaocreate, lmtinfhongbaoedit, lmtinfpaylifeHongbao } from '../calls'
import type { PacketTerms } from '../records'
import { dueFor } from './terms'

export function usePacket(life_id: string | undefined, id: Loose) {
  const page = usePage()
  const leave = useLeave()
  const spending = spendingOn(`red packet of post ${life_id}`)
  const packet = reactive({
    id,
    due: 0,
    isCovered: true,
    code: 'money' as PayCode,
    isPaying: false,
    isPaid: false,
  })

  const saving = useSubmit(async (terms: PacketTerms) => {
    // The terms of a packet whose payment is out, be it from another page, stay as they were agreed to.
    if (packet.isPaid || paying.busy.value || spending.refusesMeanwhile()) return
    const answer = await (isId(packet.id)
      ? lmtinfhongbaoedit({ life_id, hongbao_id: packet.id, ...terms })
      : lmtinfhongbaocreate({ life_id, ...terms }))
    if (!accepted(answer)) return
    packet.id = answer.data.hongbao_id ?? packet.id
    packet.due = dueFor(terms)
    packet.isCovered = cents(answer.data.money) >= packet.due
    if (!packet.isCovered) packet.code = 'alipay'
    packet.isPaying = !packet.isPaid
  })

  function choose(code: PayCode) {
    if (code === 'money' && !packet.isCovered) toast('余额不足支付')
    else packet.code = code
  }

  const paying = useSubmit(async () => {
    if (packet.isPaid || !canPayWith(packet.code)) return
    const { code, id: hongbao_id } = packet
    const answer = await spending.spend(() =>
      lmtinfpaylifeHongbao({ code, hongbao_id, is_unipay: '1', life_id, in_weixin: '' }),
    )
    if (!answer || !accepted(answer)) return
    packet.isPaying = false
    if (code === 'money') {
      spending.tellPaid(answer)
      finish()
    } else if (page.isTop) {
      void spending.payInApp(code, answer.data).then(isPaid => isPaid && finish())
    }
  })

  function finish() {
    if (packet.isPaid) return
    Object.assign(packet, { isPaid: true, isPaying: false })
    tellLists({ life_id })
    void leave()
  }
  // Also for whoever has left the page and opened it again meanwhile.
  watch(spending.timesPaid, finish)

  const busy = computed(() => saving.busy.value || paying.busy.value || packet.isPaid)
  return { packet, busy, save: saving.submit, choose, pay: paying.submit }
}
