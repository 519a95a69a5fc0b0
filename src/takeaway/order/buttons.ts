// Which buttons an order shows, what they say and where they lead.
import { routeTo, type Route } from '@/kit/navigation/route'
import { isOn } from '@/service/loose'
import type { OrderAction } from './actions'
import { isPickUp, type ButtonFlag, type OrderStore, type WaimaiOrder } from './records'

/** The little that the buttons need to know of an order. */
export type Flagged = Pick<WaimaiOrder, 'order_id' | 'show_btn' | 'pei_type' | 'comment_id'> &
  Pick<OrderStore, 'shop_id'>

/** A button opens a page or is an action that its host carries out; `pay` is neither. */
export interface OrderButton {
  flag: ButtonFlag
  label: string
  route?: Route
  action?: OrderAction
}

export function orderButtons(order: Flagged) {
  const { order_id, comment_id, shop_id } = order
  const buttons: OrderButton[] = [
    { flag: 'comment', label: '去评价', route: routeTo('/waimai/pages/order/evaluate', { order_id }) },
    { flag: 'see', label: '查看评价', route: routeTo('/waimai/pages/order/myEvaluation', { comment_id }) },
    { flag: 'cui', label: '催单', action: 'cui' },
    { flag: 'payback', label: '申请退款', route: routeTo('/waimai/pages/order/orderrefund', { order_id }) },
    {
      flag: 'refund_detail',
      label: '退款详情',
      route: routeTo('/waimai/pages/order/tkprogress', { order_id }),
    },
    { flag: 'confirm', label: isPickUp(order) ? '确认自提' : '确认送达', action: 'confirm' },
    { flag: 'canel', label: '取消订单', action: 'canel' },
    { flag: 'again', label: '再来一单', route: routeTo('/waimai/pages/shop/shop', { shop_id }) },
    { flag: 'pay', label: '去支付' },
  ]
  return buttons.filter(({ flag }) => isOn(order.show_btn?.[flag]))
}
