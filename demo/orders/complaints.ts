// One complaint an order, about its rider or its store.
import { field, refuse, type Call, type Calls } from '../protocol/call'
import { orderOf } from './lifecycle'
import { isClosed } from './orders'
import { photosIn } from './photos'
import type { Order } from './records'

/**
 * The call has to name exactly one party, and it must be this order's: with both ids filled in, or
 * a staff_id while the order has no rider, it is refused.
 */
function partyOf(call: Call, { rider, store }: Order) {
  const staff_id = field(call, 'staff_id')
  const shop_id = field(call, 'shop_id')
  if (!shop_id && rider && staff_id === String(rider.staff_id)) return 'rider'
  if (!staff_id && shop_id === String(store.id)) return 'store'
  refuse('投诉对象不正确')
}

export const complaintCalls: Calls = {
  'client/waimai/order/complaint'(call) {
    const order = orderOf(call)
    const content = field(call, 'content').trim()
    if (order.stage === 'unpaid' || isClosed(order)) refuse('当前订单不能投诉')
    if (order.complaint) refuse('该订单已投诉过了')
    if ([...content].length < 5) refuse('投诉内容不能少于5个字')
    // The party is checked before anything is stored, so a wrong one leaves the order free for
    // another complaint.
    order.complaint = { about: partyOf(call, order), content, photos: photosIn(call, 'file') }
  },
}
