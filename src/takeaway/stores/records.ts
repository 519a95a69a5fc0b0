// Takeaway stores and dishes as the home page recommends them. Amounts are yuan, and are shown as they come.
import type { Loose } from '@/service/loose'

export interface WaimaiShop {
  shop_id?: string | number
  title?: string
  logo?: string
  tips_label?: string
  score?: Loose
  sales?: Loose
  /** Minutes. */
  pei_time?: Loose
  juli_label?: string
  min_amount?: Loose
  freight?: Loose
  is_reduce_pei?: Loose
  reduceEd_freight?: Loose
  /** Who delivers. */
  peiType?: { label?: string; color?: string; line_color?: string }
  huodong?: { word?: string; color?: string; title?: string }[]
}

export interface RecommendedDish {
  shop_id?: string | number
  title?: string
  photo?: string
  sales?: Loose
  /** Likes. */
  good?: Loose
  price?: Loose
  oldprice?: Loose
  is_discount?: Loose
  /** Set: the discount is a price cut. Otherwise it is the rate `discval`. */
  disctype?: Loose
  discval?: Loose
  /** Discounted portions an order. */
  quota?: Loose
  shop?: WaimaiShop
}
