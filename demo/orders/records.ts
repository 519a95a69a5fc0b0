// A takeaway order as the city keeps it. Money is in cents, times are Unix seconds.
import type { Point } from '../map/places'
import type { Review } from '../stores/records'
import type { Basket } from './basket'
import type { Bill } from './bill'

export interface Rider extends Point {
  staff_id: number
  name: string
  face: string
  mobile: string
}

export interface Refund {
  /** "disputed": refused, and taken to customer service. */
  state: 'granted' | 'refused' | 'disputed'
  photos: string[]
  /** Newest first. */
  steps: { title: string; log: string; dateline: number }[]
}

interface OrderReview extends Review {
  comment_id: number
  /** By product id: 1 is good, 2 bad, 0 no verdict. */
  verdicts: Record<number, number>
}

export interface Order extends Basket {
  order_id: number
  bill: Bill
  note: string
  /** 0 is as soon as possible. */
  wantedAt: number
  stage: 'unpaid' | 'preparing' | 'delivering' | 'finished' | 'cancelled' | 'expired' | 'refunded'
  dateline: number
  /** An order that is still unpaid then expires. Cash on delivery has none. */
  deadline?: number
  paid: boolean
  /** What the balance has paid so far. */
  fromBalance: number
  rider?: Rider
  refund?: Refund
  review?: OrderReview
  complaint?: { about: 'rider' | 'store'; content: string; photos: string[] }
  /** Oldest first. */
  log: { log: string; dateline: number }[]
}

/** What the cashier needs of an order, be it takeaway or dine-in. */
export interface Payable extends Pick<
  Order,
  'order_id' | 'member' | 'stage' | 'deadline' | 'paid' | 'fromBalance'
> {
  bill: Pick<Bill, 'total'>
}
