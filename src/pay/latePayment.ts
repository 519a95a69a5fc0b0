import { watch } from 'vue'
import { useTimers } from '@/kit/page/timers'
import { payingOrder, triesOf } from './spending'

/** The ms after which the order is asked for again. */
const MOMENTS = [2000, 5000, 10_000, 20_000, 30_000]

/**
 * For an order's page. When the host has reported the order paid, the server may hear of it some seconds later: the page
 * loads again until it has.
 */
export function useLatePayment(order_id: string, isUnpaid: () => boolean, reload: () => unknown) {
  const { later } = useTimers()
  watch(
    () => triesOf(payingOrder(order_id)).paid,
    paid => {
      if (paid) for (const ms of MOMENTS) later(ms, () => isUnpaid() && reload())
    },
    { immediate: true },
  )
}
