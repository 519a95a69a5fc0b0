// Refunds. The demo's stores answer at once: they agree until the food has left, and refuse after that.
import { Answer, field, refuse, type Calls } from '../protocol/call'
import { now } from '../protocol/state'
import { detailRecord } from './detail'
import { close, orderOf, record } from './lifecycle'
import { isRefundable, isUnderWay } from './orders'
import { photosIn } from './photos'
import type { Order, Refund } from './records'

const REASONS = ['点错了，想重新下单', '送达时间太久', '商品错发、漏发', '收到商品破损', '其他']

const NEWS: Record<Refund['state'], string> = {
  granted: '退款成功，款项已退回账户余额',
  refused: '商家拒绝了退款，您可以申请客服介入',
  disputed: '客服已介入，将在24小时内处理',
}

const step = (title: string, log = '') => ({ title, log, dateline: now() })

function objection({ stage, cardToBuy, packageToBuy }: Order) {
  if (stage === 'delivering') return '骑手已在配送途中'
  if (cardToBuy || packageToBuy) return '随单购买的权益已生效'
}

const refundOf = (order: Order) => order.refund ?? refuse('该订单没有退款记录')

export const refundCalls: Calls = {
  'client/waimai/order/get_refund_reason': () => new Answer({ items: REASONS }),

  'client/waimai/order/refund_handle'(call) {
    const order = orderOf(call)
    const reason = field(call, 'reason')
    if (!isRefundable(order)) refuse(order.refund ? '已经申请过退款了' : '当前订单不能退款')
    if (!reason) refuse('请选择退款原因')
    if (!field(call, 'content').trim()) refuse('请补充详细内容')

    const against = objection(order)
    const photos = photosIn(call, 'photo')
    const asked = step('已申请退款', reason)
    record(order, '已申请退款')
    if (against) {
      order.refund = { state: 'refused', photos, steps: [step('商家拒绝退款', against), asked] }
      record(order, `商家拒绝退款：${against}`)
    } else {
      order.refund = { state: 'granted', photos, steps: [step('退款已到账'), step('商家同意退款'), asked] }
      close(order, 'refunded')
    }
    return new Answer({ message: '退款申请已提交' })
  },

  'client/waimai/order/refund_detail'(call) {
    const order = orderOf(call)
    const { state, steps } = refundOf(order)
    const { amount, money, refund_status, order_status, waimai } = detailRecord(order)
    return new Answer({
      detail: { msg: NEWS[state], amount, money, refund_status, order_status },
      refund_type: '账户余额',
      refund_log: steps,
      waimai,
    })
  },

  'client/waimai/order/kefu'(call) {
    const order = orderOf(call)
    const refund = refundOf(order)
    if (refund.state !== 'refused' || !isUnderWay(order)) refuse('当前不能申请客服介入')
    refund.state = 'disputed'
    refund.steps.unshift(step('客服已介入', '请保持电话畅通'))
    record(order, '已申请客服介入')
  },
}
