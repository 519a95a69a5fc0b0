// What the server tells the checkout. Amounts are yuan, shown as they came.
import type { Peicard } from '@/me/cards/calls'
import type { Coupon, MemberHongbao } from '@/me/vouchers/records'
import type { Id, Loose } from '@/service/loose'
import type { MemberAddr } from '@/me/addresses/address'

export interface YouhuiRow {
  /** Hex digits without "#". */
  color?: string
  word?: string
  title?: string
  amount?: Loose
  /** The sign before the amount. */
  addSub?: string
}

export interface GoodsLine {
  photo?: string
  title?: string
  spec_name?: string
  /** The chosen attributes. */
  shuxin?: string
  num?: Loose
  prices?: Loose
}

/** A product that is cheaper when it is bought along with an order. */
export interface HuangouProduct {
  product_id: Id
  photo?: string
  title?: string
  price?: Loose
  oldprice?: Loose
}

export interface Day {
  /** "2025-01-31" */
  date?: string
  /** "明天" */
  day?: string
}

/** "11:30", or 0 for as soon as possible. */
export type Slot = string | number

/** The order as the server has priced it, and what could still be chosen. */
export interface CheckoutInfo {
  m_addr?: MemberAddr
  shop_title?: string
  shop_addr?: string
  shop_lat?: string
  shop_lng?: string
  /** What the store accepts: pick-up, online payment, cash on delivery. */
  is_ziti?: Loose
  online_pay?: Loose
  is_daofu?: Loose

  day_dates?: Day[]
  /** The slots of the first day, and of every later one. */
  set_time_date?: { set_time?: Slot[]; nomal_time?: Slot[] }

  product_lists?: GoodsLine[]
  package_price?: Loose
  freight_stage?: Loose
  youhui?: YouhuiRow[]
  /** Saved and to pay, both without the add-ons. */
  total_youhui?: Loose
  amount?: Loose

  /** `hongbaos` and `coupons` are the usable ones, and only counted; the two `_list`s are drawn. */
  hongbaos?: unknown[]
  hongbao_list?: MemberHongbao[]
  hongbao_id?: Id
  hongbao_amount?: Loose
  hongbaoPackage?: { package_id?: Id; amount?: Loose; limit?: Loose; hongbao?: { amount?: Loose } | [] }
  coupons?: unknown[]
  coupon_list?: Coupon[]
  coupon_id?: Id
  coupon_amount?: Loose

  /** On sale, and the member's own. */
  cards?: Peicard[]
  peicards?: Peicard[]
  have_peicard?: Loose
  peicard_id?: Id
  peicard_amount?: Loose

  huangous?: HuangouProduct[]
  huangou_package_price?: Loose
  huangou_youhui?: Loose
  huangou_amount?: Loose
}
