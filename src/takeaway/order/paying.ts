import { onPageShow } from '@/kit/page/page'
import { goPay } from '@/service/goPay'

/** The order's page stays under the cashier. Uncovered again, it must not ask for money that has been paid meanwhile. */
export function usePaying(kind: 'waimai' | 'dinein', order_id: string, reload: () => unknown) {
  let atCashier = false

  onPageShow(() => {
    if (!atCashier) return
    atCashier = false
    return reload()
  })

  return async () => {
    if (await goPay(kind, { order_id })) atCashier = true
  }
}
