// A takeaway order as the server sends it. Amounts are yuan, times are Unix seconds.
import type { Coordinates } from '@/kit/maps/client'
import { same, type Id, type Loose } from '@/service/loose'
import type { YouhuiRow } from '../checkout/records'

export type ButtonFlag =
  'comment' | 'see' | 'cui' | 'payback' | 'refund_detail' | 'confirm' | 'canel' | 'again' | 'pay'

export interface OrderLine {
  product_id?: Id
  product_photo?: string
  product_name?: string
  product_number?: Loose
  /** The price of the whole line. */
  product_prices?: Loose
}

export interface OrderRider extends Partial<Coordinates> {
  staff_id?: Id
  name?: string
  face?: string
  mobile?: Id
}

export interface OrderStore extends Partial<Coordinates> {
  shop_id?: Id
  phone?: Id
  addr?: string
  logo?: string
}

export interface WaimaiOrder extends Partial<Coordinates> {
  order_id: Id
  /** The status and the line under it. */
  msg?: string
  expect_msg?: string
  show_btn?: Partial<Record<ButtonFlag, Loose>>
  /** -1 is closed, 0 not taken yet; 2 and 3 are with the rider. */
  order_status?: Loose
  dateline?: Loose
  /** For how many minutes after `dateline` it may be paid. */
  pay_ltime?: Loose
  /** Off: cash on delivery. */
  online_pay?: Loose
  /** The customer's note. */
  intro?: string

  /** 0 the store delivers, 1 the platform, 3 is self pick-up; anything else is an errand. */
  pei_type?: Loose
  /** 0 is as soon as possible. */
  pei_time?: Loose
  contact?: string
  mobile?: Id
  addr?: string
  /** The pick-up code. */
  spend_number?: Id
  /** 0 while no rider is assigned. */
  staff_id?: Id
  staff?: OrderRider

  shop_title?: string
  shop_logo?: string
  waimai?: OrderStore
  kefu_phone?: Id

  products?: { basket_title?: string; product?: OrderLine[] }[]
  freight?: Loose
  package_price?: Loose
  youhui?: YouhuiRow[]
  /** The two parts of the total. */
  amount?: Loose
  money?: Loose

  /** How many red packets may be shared for it. */
  hongbao_num?: Loose
  /** 0 until a complaint has been made. */
  complaint?: Loose
  comment_id?: Id
  /** On once it has been reviewed. */
  comment_status?: Loose
  /** The points that a review earns. */
  jifen_total?: Loose
  /** A review's choices for how long the delivery took. */
  time?: { minute: Loose; date: string }[]
}

export interface LogEntry {
  log: string
  dateline: Loose
}

export const isPickUp = ({ pei_type }: Pick<WaimaiOrder, 'pei_type'>) => same(pei_type, 3)
