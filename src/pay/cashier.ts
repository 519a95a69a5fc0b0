// What both cashiers do: load on every show, send one pay request at a time, and see the payment to its end.
import { computed, ref, watch } from 'vue'
import { toast } from '@/kit/notices/toast'
import { onPageShow, usePage } from '@/kit/page/page'
import { accepted, type ServiceAnswer, type SpendingAnswer } from '@/service/client'
import { useLoaded } from '@/ui/loaded'
import { useSubmit } from '@/ui/submit'
import { payloadOf } from './payload'
import type { PayApp, PayCode, PayParameters } from './records'
import { canPayWith, type spendingOn } from './spending'
import { useWayOn } from './wayOn'

interface Till<Loaded> {
  rebackurl?: string
  spending: ReturnType<typeof spendingOn>
  load: () => Promise<ServiceAnswer<Loaded>>
  /** Gives the method to start with. */
  onLoaded: (data: Loaded) => PayCode
  /** A refused load means that there is nothing left to pay here. */
  endsWhenRefused?: boolean
  /** Sends the pay request, if there is anything to pay for. */
  pay: (code: PayCode) => Promise<SpendingAnswer<ServiceAnswer<PayParameters>>> | undefined
}

export function useCashier<Loaded>(till: Till<Loaded>) {
  const { spending, load, onLoaded, endsWhenRefused, pay } = till
  const page = usePage()
  const usual = ref<PayCode>()
  const chosenApp = ref<PayApp>()
  /** The balance is the usual method wherever it can pay, so choosing it is choosing no app. */
  const code = computed({
    get: () => chosenApp.value ?? usual.value,
    set: code => (chosenApp.value = code === 'money' ? undefined : code),
  })

  const isOver = ref(false)
  const leave = useWayOn()

  /** Once, though the page may be shown again meanwhile. Whoever comes back to it later is led on again. */
  const { submit: end } = useSubmit(async (ms: number = 1500) => {
    isOver.value = true
    await leave(ms, till.rebackurl)
  })

  const record = useLoaded(load, ({ data }) => data, {
    lazy: true,
    silent: endsWhenRefused,
    onLoaded: data => (usual.value = onLoaded(data)),
    onRefused(answer) {
      // All may be paid by now, and "支付成功" on the screen.
      if (!endsWhenRefused || isOver.value) return
      toast(answer.message)
      end()
    },
  })
  // Coming back from a payment app is a show too.
  onPageShow(() => (isOver.value ? end() : record.reload()))

  // Whoever has left the cashier and opened it again stands at another one than the one that paid.
  watch(spending.timesPaid, () => end())

  const request = useSubmit(async (sentCode: PayCode) => {
    if (!canPayWith(sentCode)) return
    const answer = await spending.spend(() => pay(sentCode))
    if (!answer) return
    // The order may have been paid or closed elsewhere.
    if (!accepted(answer)) return void (endsWhenRefused && record.reload())
    if (sentCode === 'money') {
      spending.tellPaid(answer)
      return void end(2000)
    }
    if (payloadOf(sentCode, answer.data)) {
      // Over another page, such as the next card's cashier, the payment app would seem to ask for that.
      return void (page.isTop && spending.payInApp(sentCode, answer.data))
    }
    // The balance may have paid all of it. Then the load is refused, and leads on.
    if (await record.reload()) toast('支付失败')
  })

  /** No press counts before there is a method, while a request is out, nor after the end. */
  const busy = computed(() => !code.value || request.busy.value || isOver.value)
  const confirmPay = () => code.value && !busy.value && request.submit(code.value)

  const loadFailed = computed(() => record.failed && !isOver.value)
  return { code, isOver, busy, loadFailed, confirmPay }
}
