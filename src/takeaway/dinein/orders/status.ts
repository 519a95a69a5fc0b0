// What follows from the state of an order at a table. The words for it are the server's.
import { isOn, same } from '@/service/loose'
import type { DineinOrder } from '../records'

const isOpen = ({ order_status }: DineinOrder) => same(order_status, 0) || same(order_status, 2)

/** Enough for a card in the list to call for payment. */
export const isUnpaid = (order: DineinOrder) => isOpen(order) && !isOn(order.pay_status)

/** The order's own page asks for more. */
export const isPayable = (order: DineinOrder) => isUnpaid(order) && isOn(order.aide_order_status)

export function statusColour(order: DineinOrder) {
  if (isOpen(order) && isOn(order.pay_status)) return '#4b8807'
  if (same(order.order_status, 8)) return '#333'
  return same(order.order_status, -1) ? '#666' : '#ef4141'
}
