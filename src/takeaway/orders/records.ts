// The entries of the order list, as the server sends them. Amounts are yuan.
import type { Id, Loose } from '@/service/loose'
import type { Flagged } from '../order/buttons'

export interface TakeawayEntry extends Flagged {
  type: 'waimai'
  shop_logo?: string
  shop_title?: string
  dateline?: Loose
  /** The status in words. */
  msg?: string
  product_title?: string
  total_price?: Loose
  /** The seconds left to pay. */
  djs?: Loose
}

export type ErrandFlag = 'pay' | 'cancel' | 'cui' | 'confirm' | 'comment' | 'again'

/** An errand: a runner buys something for the user, or carries it. */
export interface PaotuiOrder {
  type: 'paotui'
  order_id: Id
  /** "mai" is buying; anything else is carrying. */
  from?: string
  product?: Loose[]
  msg?: string
  /** 8 is finished. */
  order_status?: Loose
  comment_status?: Loose
  /** From where, and to where. */
  m_addr?: string
  s_addr?: string
  /** The runner's fee. */
  pei_amount?: Loose
  btn?: Partial<Record<ErrandFlag, Loose>>
}

export interface MallEntry {
  type: 'mall'
  order_id: Id
  shop_logo?: string
  shop_title?: string
  status_label?: string
  product_name?: string
  /** The chosen specification. */
  stock_name?: string
  product_price?: Loose
  number?: Loose
  pay_status?: Loose
  /** Paid, or still to pay. */
  need_pay?: Loose
}

export type OrderListItem = TakeawayEntry | PaotuiOrder | MallEntry
