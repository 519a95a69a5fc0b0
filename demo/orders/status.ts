// Where an order stands, in the server's words: its number, its two lines and its buttons.
import { isCancellable, isClosed, isRefundable, isReviewable, isUnderWay } from './orders'
import type { Order } from './records'
import { clockText, dateText } from './times'

const STAGES: Record<Order['stage'], [order_status: number, msg: string, expect_msg?: string]> = {
  unpaid: [0, '等待支付', '请尽快付款，超时订单自动关闭'],
  preparing: [1, '商家已接单'],
  delivering: [3, '骑手正在配送'],
  finished: [8, '订单已完成', '感谢您的信任，期待再次光临'],
  cancelled: [-1, '订单已取消', '您已取消订单'],
  expired: [-1, '已关闭', '支付超时，订单已自动关闭'],
  refunded: [-1, '已退款', '款项已退回账户余额'],
}

const REFUND_STATUS = { refused: '-1', disputed: '1', granted: '2' }
const REFUND_NEWS = { refused: '商家拒绝退款', disputed: '客服处理中', granted: '已退款' }

function expectation({ wantedAt, dateline, store, pickUp }: Order) {
  const time = wantedAt || dateline + store.delivery.minutes * 60
  return `预计${wantedAt ? ` ${dateText(time)}` : ''} ${clockText(time)} ${pickUp ? '可到店自提' : '送达'}`
}

export function statusRecord(order: Order) {
  const [status, msg, expect_msg = expectation(order)] = STAGES[order.stage]
  const underWay = isUnderWay(order)
  const finished = order.stage === 'finished'
  return {
    order_status: String(status),
    refund_status: order.refund ? REFUND_STATUS[order.refund.state] : '0',
    msg: order.refund && underWay ? REFUND_NEWS[order.refund.state] : msg,
    expect_msg,
    show_btn: {
      pay: Number(order.stage === 'unpaid'),
      canel: Number(isCancellable(order)),
      cui: Number(underWay),
      confirm: Number(underWay),
      payback: Number(isRefundable(order)),
      refund_detail: Number(Boolean(order.refund)),
      comment: Number(isReviewable(order)),
      see: Number(Boolean(order.review)),
      again: Number(finished || isClosed(order)),
    },
  }
}
