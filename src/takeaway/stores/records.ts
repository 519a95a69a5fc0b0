// Takeaway stores and dishes as lists carry them. Amounts are yuan, and are shown as they come.
import type { Id, Loose } from '@/service/loose'

export interface WaimaiShop {
  shop_id?: Id
  title?: string
  logo?: string
  tips_label?: string
  score?: Loose
  sales?: Loose
  /** What `score` and `sales` are called in the paged lists. */
  avg_score?: Loose
  orders?: Loose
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
  /** How the store list page shows `huodong`: 1 as rows, 2 as chips. */
  youhui?: Loose
  /** Self pick-up. */
  is_ziti?: Loose
  /** Quick refunds. */
  is_refund?: Loose
  is_new?: Loose
  /** 0: closed now. */
  yyst?: Loose
  /** The lines in its cart. The home page adds this. */
  num?: Loose
  /** In a search: its products that match. */
  products?: RecommendedDish[]
}

export interface WaimaiCate {
  cate_id?: Loose
  title?: string
  childrens?: WaimaiCate[]
}

export interface RecommendedDish {
  shop_id?: Id
  title?: string
  photo?: string
  sales?: Loose
  /** Likes. */
  good?: Loose
  price?: Loose
  oldprice?: Loose
  is_discount?: Loose
  /** On: the discount is a price cut. Otherwise it is the rate `discval`. */
  disctype?: Loose
  discval?: Loose
  /** Discounted portions an order; 0 is no limit. */
  quota?: Loose
  shop?: WaimaiShop
}
