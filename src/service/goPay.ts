// Which cashier takes what, and which page follows the payment.
import { routeTo } from '@/kit/navigation/route'
import { navigateTo } from '@/kit/navigation/stack'
import { handOver } from './handOver'
import type { Id } from './loose'

const ORDER_PAGES = {
  waimai: '/waimai/pages/order/orderdetails',
  dinein: '/waimai/pages/dine/orderDetail',
} as const
const PURCHASE_PAGES = {
  peicard: '/pages/hbtaocan/distributionvip',
  hbpackage: '/pages/hbtaocan/historytc',
} as const

type Payable =
  | [kind: keyof typeof ORDER_PAGES, order: { order_id: Id }]
  | [kind: keyof typeof PURCHASE_PAGES, order: object]

/** Opens the cashier, and says whether it opened. */
export async function goPay(...[kind, data]: Payable) {
  switch (kind) {
    case 'waimai':
    case 'dinein': {
      const order = { order_id: data.order_id }
      return navigateTo('/pages/payment/pay', { ...order, rebackurl: routeTo(ORDER_PAGES[kind], order) })
    }
    case 'peicard':
    case 'hbpackage':
      return navigateTo(
        handOver('/pages/payment/payTwo', { order: JSON.stringify(data), rebackurl: PURCHASE_PAGES[kind] }),
      )
  }
}
