import { watch } from 'vue'
import { usePage } from '@/kit/page/page'
import { useTimers } from '@/kit/page/timers'
import { payingOrder, triesOf } from './spending'

/** The ms after which the order is asked for again. */
const MOMENTS = [2000, 5000, 10_000, 20_000, 30_000]

/**
 * For an order's page. When the host has reported the order paid, the server may hear of it some seconds later: the page
 * loads again until it has. Under another page it waits: it loads when it is shown.
 */
export function useLatePayment(order_id: string, isUnpaid: () => boolean, reload: () => unknown) {
  const page = usePage()
  const { later } = useTimers()
  watch(
    () => triesOf(payingOrder(order_id)).paid,
    paid => {
      if (paid) for (const ms of MOMENTS) later(ms, () => page.isTop && isUnpaid() && reload())
    },
    { immediate: true },
  )
}
