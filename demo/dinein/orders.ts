// The city's orders at tables, and what happens to them, and with them to tables, stock and balance.
import { field, refuse, signedIn, type Call } from '../protocol/call'
import { now, state } from '../protocol/state'
import { returnStock, takeStock } from '../stores/cart'
import { book } from '../wallet/ledger'
import type { Desk } from './desks'
import { billFor, type TableOrder } from './records'
import { FIRST_ID, sampleTableOrders } from './samples'

/** Oldest first. */
export const tableOrders = state(sampleTableOrders)

/** The caller's own order that the call names by `order_id`, if that is one at a table. */
export function tableOrderIn(call: Call) {
  const member = signedIn(call)
  const id = Number(field(call, 'order_id'))
  return tableOrders().find(order => order.order_id === id && order.member === member)
}

const isOpen = ({ stage }: TableOrder) => stage === 'unpaid' || stage === 'preparing'

export const isOccupied = (desk: Desk) =>
  desk.hasGuests || tableOrders().some(order => order.desk === desk && isOpen(order))

export function placeMeal(meal: Pick<TableOrder, 'member' | 'store' | 'desk' | 'lines' | 'diners' | 'note'>) {
  takeStock(meal.lines)
  const order: TableOrder = {
    ...meal,
    order_id: FIRST_ID + tableOrders().length,
    stage: 'unpaid',
    bill: billFor(meal.lines),
    paid: false,
    fromBalance: 0,
    dateline: now(),
  }
  tableOrders().push(order)
  return order
}

export function settleMeal(order: TableOrder) {
  order.paid = true
  order.stage = 'preparing'
}

/** Gives back the stock, and what a part payment has taken from the balance. */
export function cancelMeal(order: TableOrder) {
  if (order.stage !== 'unpaid') refuse('订单当前状态不可取消')
  order.stage = 'cancelled'
  book(order.member, 'balance', order.fromBalance, `订单退回(${order.order_id})`)
  order.fromBalance = 0
  returnStock(order.lines)
}
