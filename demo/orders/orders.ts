// The city's takeaway orders, and what can be told of one.
import { state } from '../protocol/state'
import type { Order, Payable } from './records'
import { sampleOrders } from './samples'

export const orders = state(sampleOrders)

/** What the balance has not covered: still to pay or, once paid, what was paid in another way. */
export const remainder = (order: Payable) => order.bill.total - order.fromBalance

export const isUnderWay = ({ stage }: Order) => stage === 'preparing' || stage === 'delivering'

export const isClosed = ({ stage }: Order) => ['cancelled', 'expired', 'refunded'].includes(stage)

/** A paid order can only be refunded. */
export const isCancellable = (order: Order) => !order.paid && !isClosed(order)

export const isRefundable = (order: Order) => isUnderWay(order) && order.paid && !order.refund

export const isReviewable = (order: Order) => order.stage === 'finished' && !order.review

/** A review earns a point for each yuan. */
export const reviewPoints = (order: Order) => Math.floor(order.bill.total / 100)

/** How many red packets the order hands out. */
export const packetCount = (order: Order) => (order.paid && !isClosed(order) ? 5 : 0)
