// The calls of an order's own page.
import { distanceLabel, metresBetween } from '../map/places'
import { Answer, refuse, type Calls } from '../protocol/call'
import { detailRecord } from './detail'
import { close, finish, orderOf, record } from './lifecycle'
import { isCancellable, isClosed, isUnderWay } from './orders'

/**
 * The calls find their order through `orderOf` and check its state before they change anything. A
 * refusal throws, so the lines after a check can rely on it.
 */
export const trackingCalls: Calls = {
  'client/waimai/order/detail': call => ({ detail: detailRecord(orderOf(call)) }),

  'client/waimai/order/status': call => ({ logs: orderOf(call).log }),

  'client/waimai/order/order_map'(call) {
    const { stage, rider, address } = orderOf(call)
    // Rider and address may be missing from an order, and the distance needs both.
    if (stage !== 'delivering' || !rider || !address) refuse('订单不在配送中')
    return `骑手距您${distanceLabel(metresBetween(rider, address))}`
  },

  'client/waimai/order/remind'(call) {
    const order = orderOf(call)
    if (!isUnderWay(order)) refuse('当前订单不能催单')
    record(order, '已催单')
  },

  'client/waimai/order/confirm'(call) {
    const order = orderOf(call)
    if (!isUnderWay(order)) refuse('当前订单不能确认收货')
    finish(order)
    return new Answer({ message: '确认收货成功' })
  },

  'client/waimai/order/chargeback'(call) {
    const order = orderOf(call)
    // Two reasons lead here, so the message is picked by `isClosed`: an order that is closed gets
    // its own words, and what remains is told that it is paid.
    if (!isCancellable(order)) refuse(isClosed(order) ? '订单已关闭' : '订单已支付，不能取消')
    close(order, 'cancelled')
  },
}
