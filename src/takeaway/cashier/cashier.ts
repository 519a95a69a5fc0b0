// What both cashiers do: load on every show, send one pay request at a time, and see the payment to its end.
import { computed, ref } from 'vue'
import { plugins, showHostError } from '@/host/bridge'
import { alert } from '@/kit/notices/dialogs'
import { toast } from '@/kit/notices/toast'
import { onPageShow } from '@/kit/page/page'
import { accepted, ifNoAnswer, type ServiceAnswer } from '@/service/client'
import { useNewest } from '@/ui/newest'
import { useSubmit } from '@/ui/submit'
import { payloadOf } from './payload'
import type { PayApp, PayCode, PayParameters } from './records'
import { useWayOn } from './wayOn'

interface Till<Loaded> {
  rebackurl?: string
  load: () => Promise<ServiceAnswer<Loaded>>
  onLoaded: (data: Loaded) => void
  /** Sends the pay request, if there is anything to pay for. */
  pay: (code: PayCode) => Promise<ServiceAnswer<PayParameters>> | undefined
}

export function useCashier<Loaded>({ rebackurl, load, onLoaded, pay }: Till<Loaded>) {
  const code = ref<PayCode>('money')
  const paid = ref(false)
  const firstLoad = ref<'pending' | 'failed' | 'done'>('pending')
  const { leaveLater } = useWayOn()
  const newLoad = useNewest()

  // Coming back from a payment app is a show too. By then the server may refuse the load because all is paid,
  // and that must not take the place of "支付成功".
  async function reload() {
    if (paid.value) return
    const isNewest = newLoad()
    const answer = await load().catch(ifNoAnswer)
    if (paid.value || !isNewest()) return
    if (answer && accepted(answer)) {
      onLoaded(answer.data)
      firstLoad.value = 'done'
    } else if (firstLoad.value === 'pending') firstLoad.value = 'failed'
  }
  onPageShow(reload)

  const request = useSubmit(async (sentCode: PayCode) => {
    const answer = await pay(sentCode)
    if (answer) handleResult(answer, sentCode)
  })

  /** No press counts while a request is out, nor after a success. */
  const busy = computed(() => request.busy.value || paid.value)
  const confirmPay = () => (busy.value ? undefined : request.submit(code.value))

  function handleResult(answer: ServiceAnswer<PayParameters>, sentCode: PayCode) {
    if (!accepted(answer)) return
    // Not awaited: a host that never answers must not leave the button dead.
    if (sentCode !== 'money') return void appPay(payloadOf(sentCode, answer.data), sentCode)
    toast(answer.message || '余额支付成功')
    finish(2000)
  }

  async function appPay(payload: string, kind: PayApp) {
    try {
      const result = await plugins.onPayment(payload, kind)
      if (result === 'fail') return toast('支付失败')
      if (result !== 'success') return alert('支付失败')
      toast('支付成功', { icon: 'success' })
      finish(1500)
    } catch (error) {
      showHostError(error)
    }
  }

  function finish(ms: number) {
    paid.value = true
    leaveLater(ms, rebackurl)
  }

  return { code, paid, busy, loadFailed: computed(() => firstLoad.value === 'failed'), reload, confirmPay }
}
