// What both cashiers do: load on every show, send one pay request at a time, and see the payment to its end.
import { computed, ref } from 'vue'
import { toast } from '@/kit/notices/toast'
import { onPageShow } from '@/kit/page/page'
import { accepted, NoAnswer, type ServiceAnswer } from '@/service/client'
import { useLoaded } from '@/ui/loaded'
import { useSubmit } from '@/ui/submit'
import type { PayCode, PayParameters } from './records'
import type { spendingOn } from './spending'
import { useWayOn } from './wayOn'

interface Till<Loaded> {
  rebackurl?: string
  spending: ReturnType<typeof spendingOn>
  load: () => Promise<ServiceAnswer<Loaded>>
  onLoaded: (data: Loaded) => void
  /** Sends the pay request, if there is anything to pay for. */
  pay: (code: PayCode) => Promise<ServiceAnswer<PayParameters>> | undefined
}

export function useCashier<Loaded>({ rebackurl, spending, load, onLoaded, pay }: Till<Loaded>) {
  const code = ref<PayCode>('money')
  const paid = ref(false)
  const { leaveLater } = useWayOn()

  // Coming back from a payment app is a show too. By then the server may refuse the load because all is paid,
  // and that must not take the place of "支付成功".
  const unlessPaid = () => load().then(answer => (paid.value ? Promise.reject(new NoAnswer()) : answer))
  const till = useLoaded(unlessPaid, ({ data }) => data, { lazy: true, onLoaded })
  const reload = () => paid.value || till.reload()
  onPageShow(reload)

  const request = useSubmit(async (sentCode: PayCode) => {
    const answer = await spending.spend(() => pay(sentCode))
    if (!answer || !accepted(answer)) return
    if (sentCode !== 'money')
      return void spending.payInApp(sentCode, answer.data).then(isPaid => isPaid && finish(1500))
    toast(answer.message || '余额支付成功')
    finish(2000)
  })

  /** No press counts while a request is out, nor after a success. */
  const busy = computed(() => request.busy.value || paid.value)
  const confirmPay = () => (busy.value ? undefined : request.submit(code.value))

  function finish(ms: number) {
    paid.value = true
    leaveLater(ms, rebackurl)
  }

  return { code, paid, busy, loadFailed: computed(() => till.failed && !paid.value), reload, confirmPay }
}
