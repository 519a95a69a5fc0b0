// What happens to an order, and with it to stock, balance, red packets, coupons and cards.
// The demo's stores accept at once: an order is being prepared as soon as it is paid, or is to be paid in cash.
import { field, refuse, signedIn, type Call } from '../protocol/call'
import { now } from '../protocol/state'
import { returnStock, takeStock } from '../stores/cart'
import { giveCard } from '../wallet/cards'
import { countOrderOf } from '../wallet/invitations'
import { book } from '../wallet/ledger'
import { givePackage } from '../wallet/packages'
import type { Basket } from './basket'
import type { Bill } from './bill'
import { isClosed, orders } from './orders'
import type { Order } from './records'

const SECONDS_TO_PAY = 15 * 60
const FIRST_ID = 10_001

export const record = (order: Order, log: string, dateline = now()) => order.log.push({ log, dateline })

const cardUse = ({ order_id, dateline, bill }: Order) => ({ order_id, dateline, saved: bill.off.card })

/** The caller's own order that the call names by `order_id`, as it stands now. */
export function orderOf(call: Call) {
  const member = signedIn(call)
  const id = Number(field(call, 'order_id'))
  return orders().find(order => order.order_id === id && order.member === member) ?? refuse('订单不存在')
}

export function placeOrder(basket: Basket, bill: Bill, wishes: Pick<Order, 'note' | 'wantedAt'>) {
  const order: Order = {
    ...basket,
    ...wishes,
    order_id: Math.max(FIRST_ID, ...orders().map(({ order_id }) => order_id + 1)),
    // A copy: editing the address book must not redirect an order.
    address: basket.address && { ...basket.address },
    bill,
    stage: 'unpaid',
    dateline: now(),
    deadline: basket.cashOnDelivery ? undefined : now() + SECONDS_TO_PAY,
    paid: false,
    fromBalance: 0,
    log: [],
  }
  takeStock([...order.lines, ...order.addOns])
  for (const voucher of [order.packet, order.coupon]) if (voucher) voucher.order_id = order.order_id
  bill.usedCard?.uses.push(cardUse(order))
  order.store.customers.add(order.member.uid)
  orders().push(order)

  record(order, '订单已提交')
  if (order.cashOnDelivery) accept(order)
  return order
}

function accept(order: Order) {
  order.stage = 'preparing'
  record(order, '商家已接单')
}

/** The money is in: what was bought along with the order arrives. */
export function settle(order: Order) {
  const { member, bill, cardToBuy, packageToBuy } = order
  order.paid = true
  record(order, '订单已支付')
  if (order.stage === 'unpaid') accept(order)

  if (packageToBuy) givePackage(member, packageToBuy, order.order_id)
  const card = cardToBuy && giveCard(member, cardToBuy)
  if (bill.off.card && !bill.usedCard) card?.uses.push(cardUse(order))
}

export function finish(order: Order) {
  if (!order.paid) settle(order) // In cash, on receipt.
  order.stage = 'finished'
  countOrderOf(order.member)
  record(order, '订单已完成')
}

const ENDINGS = { cancelled: '订单已取消', expired: '支付超时，订单已关闭', refunded: '退款成功，订单已关闭' }

/** Ends an order before its time, and gives back all that it held. Money goes to the balance. */
export function close(order: Order, stage: keyof typeof ENDINGS) {
  const { member, store, bill } = order
  order.stage = stage
  record(order, ENDINGS[stage], stage === 'expired' ? order.deadline : now())

  book(member, 'balance', order.paid ? bill.total : order.fromBalance, `订单退回(${order.order_id})`)
  order.fromBalance = 0
  returnStock([...order.lines, ...order.addOns])
  for (const voucher of [order.packet, order.coupon]) if (voucher) voucher.order_id = undefined
  if (bill.usedCard) bill.usedCard.uses = bill.usedCard.uses.filter(use => use.order_id !== order.order_id)
  const hasOthers = orders().some(
    other => other.member === member && other.store === store && !isClosed(other),
  )
  if (!hasOthers) store.customers.delete(member.uid)
}

export function closeOverdueOrders() {
  for (const order of orders()) {
    if (order.stage === 'unpaid' && (order.deadline ?? Infinity) <= now()) close(order, 'expired')
  }
}
