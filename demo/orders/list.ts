// A member's orders of all three kinds in one list, newest first.
import { picture } from '../pictures/address'
import { money, pageOf, signedIn, type Calls } from '../protocol/call'
import { now, state } from '../protocol/state'
import { titleOf } from '../stores/cart'
import { detailRecord } from './detail'
import { errandEntry, errands } from './errands'
import { orders } from './orders'
import type { Order } from './records'

/** The mall is the host's: its orders are only listed here. */
const mallOrders = state(() => [
  {
    uid: 1,
    entry: {
      type: 'mall',
      order_id: '3001',
      dateline: now() - 5 * 3600,
      shop_title: '拾光花房',
      shop_logo: picture('bouquet'),
      status_label: '待成团',
      product_name: '向日葵花束',
      stock_name: '5枝 · 牛皮纸包装',
      product_price: '68.00',
      number: 1,
      pay_status: '1',
      need_pay: '68.00',
    },
  },
  {
    uid: 1,
    entry: {
      type: 'mall',
      order_id: '3002',
      dateline: now() - 4 * 86_400,
      shop_title: '木白家居',
      shop_logo: picture('couch-and-lamp'),
      status_label: '待付款',
      product_name: '桂花香薰蜡烛',
      stock_name: '',
      product_price: '45.00',
      number: 2,
      pay_status: '0',
      need_pay: '90.00',
    },
  },
])

function goodsSummary({ lines, addOns }: Order) {
  const pieces = [...lines, ...addOns].reduce((sum, line) => sum + line.count, 0)
  return titleOf(lines[0]!) + (pieces > 1 ? ` 等${pieces}件商品` : '')
}

function takeawayEntry(order: Order) {
  const { order_id, dateline, msg, show_btn, pei_type, shop_title, shop_logo, comment_id } =
    detailRecord(order)
  return {
    type: 'waimai',
    order_id,
    dateline,
    msg,
    show_btn,
    pei_type,
    shop_title,
    shop_logo,
    comment_id,
    shop_id: String(order.store.id),
    product_title: goodsSummary(order),
    total_price: money(order.bill.total),
    djs: order.stage === 'unpaid' ? (order.deadline ?? 0) - now() : 0,
  }
}

export const listCalls: Calls = {
  'client/order/index'(call) {
    const { uid } = signedIn(call)
    const entries = [
      ...orders()
        .filter(order => order.member.uid === uid)
        .map(takeawayEntry)
        .reverse(),
      ...errands()
        .filter(errand => errand.uid === uid)
        .map(errandEntry),
      ...mallOrders()
        .filter(order => order.uid === uid)
        .map(order => order.entry),
    ]
    entries.sort((a, b) => b.dateline - a.dateline)
    return { items: pageOf(call, entries) }
  },
}
