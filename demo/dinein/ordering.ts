// The calls that create, show and cancel an order at a table.
import type { DineinOrder } from '../../src/takeaway/dinein/records'
import { field, money, pageOf, refuse, signedIn, type Call, type Calls } from '../protocol/call'
import { cartLines, requireMust, titleOf } from '../stores/cart'
import { storeOf } from '../stores/stores'
import { deskOf } from './desks'
import { cancelMeal, placeMeal, tableOrderIn, tableOrders } from './orders'
import type { TableOrder } from './records'

/**
 * Checks what a guest sends, passes it on to the stored orders, and turns those into the record
 * that the app shows. Status code, label and hint come from one table keyed by stage, and its type
 * demands an entry for each stage. Detail and cancel both find their order through orderOf, so
 * they share its refusal.
 */
const STAGES: Record<TableOrder['stage'], [status: number, label: string, warning: string]> = {
  unpaid: [0, '待支付', '付款后厨房开始备餐'],
  preparing: [2, '已支付', '厨房正在备餐，请在座位上稍候'],
  finished: [8, '已完成', '感谢光临，期待再次见到您'],
  cancelled: [-1, '已取消', '您已取消订单'],
}

function orderView(order: TableOrder): DineinOrder {
  const [status, order_status_label, order_status_warning] = STAGES[order.stage]
  // One as long as the order waits for payment, otherwise zero; it switches the cancel and pay
  // buttons together. A cancelled order has neither button, though its pay_status is 0 as well.
  const unpaid = Number(order.stage === 'unpaid')
  return {
    order_status: String(status),
    order_status_label,
    order_status_warning,
    order_id: String(order.order_id),
    pay_status: String(Number(order.paid)),
    aide_order_status: unpaid,
    show_btn: { cancel: unpaid, pay: unpaid, add: Number(order.stage === 'preparing') },
    shop_id: String(order.store.id),
    shop_title: order.store.title,
    products: order.lines.map(line => ({
      product_title: [titleOf(line), ...line.attributes.map(({ val }) => val)].join('+'),
      product_number: line.count,
      product_price: money(line.amount),
    })),
    product_number: order.lines.reduce((sum, line) => sum + line.count, 0),
    amount: money(order.bill.total),
    dateline: order.dateline,
    desk: order.desk.title,
    people_number: order.diners,
    intro: order.note,
  }
}

/**
 * Somebody else's order and an unknown id get the same refusal, because the lookup matches id and
 * member together.
 */
const orderOf = (call: Call) => tableOrderIn(call) ?? refuse('订单不存在')

function dinersOf(call: Call) {
  const typed = field(call, 'people_number').trim()
  // Accepts 1 to 99 without a leading zero; an empty field, "0", "2.5" and "100" are refused.
  return /^[1-9]\d?$/.test(typed) ? Number(typed) : refuse('请填写正确的用餐人数')
}

export const tableOrderCalls: Calls = {
  'client/dinein/order/create'(call) {
    const member = signedIn(call)
    const store = storeOf(call)
    const desk = deskOf(call)
    if (!store.open) refuse('商家已打烊，暂不接单')
    const lines = cartLines(store, field(call, 'products'))
    requireMust(store, lines)
    // The number of diners is checked while this argument is being built, so a bad one is refused
    // before placeMeal takes any stock.
    const order = placeMeal({
      member,
      store,
      desk,
      lines,
      diners: dinersOf(call),
      note: field(call, 'intro'),
    })
    return { order_id: String(order.order_id) }
  },

  'client/dinein/order/detail': call => ({ order: orderView(orderOf(call)) }),

  'client/dinein/order/cancel': call => cancelMeal(orderOf(call)),

  'client/dinein/order/index'(call) {
    const member = signedIn(call)
    const own = tableOrders().filter(order => order.member === member)
    // The stored orders run oldest first, so reversing puts the newest on page 1. reverse works in
    // place, which is harmless here because filter has already made a new array.
    return { items: pageOf(call, own.reverse()).map(orderView) }
  },
}
