// The city's takeaway orders. Money is in cents, times are Unix seconds.
import type { Point } from '../map/places'
import { state } from '../protocol/state'
import type { Basket } from './basket'
import type { Bill } from './bill'
import { sampleOrders } from './samples'

export interface Rider extends Point {
  staff_id: number
  name: string
  face: string
  mobile: string
}

export interface Order extends Basket {
  order_id: number
  bill: Bill
  note: string
  /** 0 is as soon as possible. */
  wantedAt: number
  stage: 'unpaid' | 'preparing' | 'delivering' | 'finished' | 'cancelled' | 'expired'
  dateline: number
  /** An order that is still unpaid then expires. Cash on delivery has none. */
  deadline?: number
  paid: boolean
  /** What the balance has paid so far. */
  fromBalance: number
  rider?: Rider
  refund?: 'refused'
  /** Oldest first. */
  log: { log: string; dateline: number }[]
}

export const orders = state(sampleOrders)

/** What the balance has not covered: still to pay or, once paid, what was paid in another way. */
export const remainder = (order: Order) => order.bill.total - order.fromBalance

export const isUnderWay = ({ stage }: Order) => stage === 'preparing' || stage === 'delivering'

export const isClosed = ({ stage }: Order) => stage === 'cancelled' || stage === 'expired'

/** A paid order can only be refunded. */
export const isCancellable = (order: Order) => !order.paid && !isClosed(order)
