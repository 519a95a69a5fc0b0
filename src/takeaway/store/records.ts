// A takeaway store, its menu and its reviews, as the server sends them. Amounts are yuan.
import type { Id, Loose } from '@/service/loose'

/** A size or kind of a product. Its prices and stock replace the product's own. */
export interface ProductSpec {
  spec_id: Id
  spec_name: string
  /** Its name again, on a dine-in menu. */
  title?: string
  price: Loose
  sale_sku?: Loose
  oldprice?: Loose
  package_price?: Loose
}

/** A free choice such as spice: its name and its values. */
interface ProductAttr {
  key: string
  val: string[]
}

export interface WaimaiProduct {
  product_id: Id
  shop_id: Id
  cate_id: Id
  /** Every category that lists the product, joined by ",". */
  cate_str: string
  title: string
  photo: string
  intro?: string
  price: Loose
  /** The price before the discount. */
  oldprice: Loose
  package_price: Loose
  /** On: the stock limits the cart. */
  sale_type: Loose
  /** The stock. */
  sale_sku?: Loose
  is_spec: Loose
  specs?: ProductSpec[]
  specification?: ProductAttr[]
  is_must: Loose
  is_discount: Loose
  /** On: `discval` is an amount off. Otherwise it is a rate, in 折. */
  disctype?: Loose
  discval?: Loose
  disclabel?: string
  quotalabel?: string
  sales?: Loose
  good?: Loose
  bad?: Loose
  /** The share of good ratings, in per cent. It counts only on the product's own page. */
  good_rate?: string | number
}

export interface MenuCategory {
  /** Digits, or "hot" or "must". */
  cate_id: Id
  title: string
  /** A market sends its goods with the sub-categories instead. */
  products?: WaimaiProduct[]
}

/** A market category without sub-categories comes as one entry whose `cate_id` is its `parent_id`. */
export interface MenuSubCategory extends MenuCategory {
  parent_id: Id
}

/** Full reduction: `coupon_amount` off from `order_amount` on. */
export interface ManjianTier {
  order_amount: Loose
  coupon_amount: Loose
}

export interface ShopActivity {
  word: string
  /** Hex digits without "#". */
  color: string
  title: string
}

export interface ShopAdvert {
  photo: string
  /** 1 leads to the store's promotion `adv_id`, anything else to `link`. */
  type: Loose
  adv_id?: Id
  link?: string
}

/** A coupon that a store offers: `coupon_amount` off from `order_amount` on. */
export interface ShopCoupon extends ManjianTier {
  title?: string
  /** The end of its validity, in Unix seconds. */
  ltime?: Loose
}

export interface Period {
  stime: string
  ltime: string
}

/** What the store asks of a cart and grants it. */
interface ShopTerms {
  shop_id: Id
  title: string
  min_amount?: Loose
  /** Discounted units an order may hold at the discounted price; 0 is no limit. */
  quota?: Loose
  is_first?: Loose
  first_youhui?: Loose
  /** `first_share` 0: the first-order discount does not combine with full reduction. */
  support?: { first_share?: Loose }
  /** On: the cart needs a must-order product. */
  have_must?: Loose
  /** "market" for the supermarket layout. */
  tmpl_type?: string
}

/** The store's terms as they travel to its search and promotion pages. */
export interface ShopContext extends ShopTerms {
  manjian?: ManjianTier[]
}

export interface WaimaiShopDetail extends ShopTerms {
  logo: string
  /** The announcement; the server spells it so. */
  delcare: string
  pei_time: Loose
  freight: Loose
  yy_peitime?: Period[]
  shop_coupon?: { coupon_amount: Loose; title: string }
  huodong?: ShopActivity[]
  manjian?: { config?: ManjianTier[] }
  collect: Loose
  /** Open for business. */
  yy_status: Loose
  /** Within its business hours. */
  yysj_status: Loose
  /** The user is outside the delivery range. */
  is_distance: Loose
  /** Offers self pick-up. */
  can_zero_ziti: Loose
  advs?: ShopAdvert[]
  items?: MenuCategory[]
  /** The recommended goods. */
  tj_items?: { title: string; products?: WaimaiProduct[] }
  /** A market's first category. */
  firstgroup_items?: MenuSubCategory[]
  /** A market's goods for filling up a cart. */
  cou_items?: WaimaiProduct[]
}

type CheckedLine = WaimaiProduct & { cartkey: string; num: Loose; spec_id?: Id; spec_name?: string }

/** The server's view of a cart: what it changed, and the lines that stand. */
export interface CartCheck {
  errmsgs?: string[]
  items?: CheckedLine[] | Record<string, CheckedLine> | null
}

export interface ShopInfo {
  title: string
  phone: string
  addr: string
  lat: Loose
  lng: Loose
  yy_peitime?: Period[]
  /** On: the platform delivers. */
  pei_type: Loose
  huodong?: ShopActivity[]
  album?: string[]
}

export interface ShopReview {
  face: string
  nickname: string
  dateline: Loose
  score: Loose
  pei_time: Loose
  content: string
  have_photo: Loose
  comment_photos?: { photo: string }[]
  /** 0 without a reply. */
  reply_time: Loose
  reply: string
}

export interface ReviewSummary {
  avg_score: Loose
  /** The share of good reviews, in per cent. */
  avg_good: Loose
  avg_peisong: Loose
}

interface ReviewFilter {
  name: string
  num: Loose
}

export interface ReviewQuery {
  /** The filter's position. */
  type: number
  /** 1: only reviews with words. */
  is_null: 0 | 1
}

export interface ReviewPage {
  detail: ReviewSummary
  switchnav?: ReviewFilter[]
  items?: ShopReview[]
}
