// A store's cart as the app keeps it.
import type { Id, Loose } from '@/service/loose'
import type { WaimaiProduct } from '../store/records'

/** The chosen value of each attribute, by position. */
export type AttrChoice = Record<number, { key: string; val: string }>

/** A product with its spec and attribute values settled, as `variantOf` makes it. Only such can go into a cart. */
export interface Variant extends WaimaiProduct {
  /** Product and spec: "15-7". */
  sku_id: string
  spec_id?: Id
  spec_name?: string
  attr_obj: AttrChoice
}

type Copied = 'product_id' | 'cate_id' | 'cate_str' | 'title' | 'photo' | 'price' | 'oldprice'
type Terms = 'is_discount' | 'discval' | 'disctype' | 'is_must' | 'sale_type' | 'sale_sku'

/** One variant in a cart, in the shape in which it is stored. */
export interface CartLine extends Pick<WaimaiProduct, Copied | Terms> {
  /** Shared by all attribute choices of one spec. */
  sku_id: string
  num: number
  spec_id: Id
  spec_name: string
  attr_obj: AttrChoice
  /** ":辣度:微辣" */
  attr_name: string
  /** "+微辣" */
  subtitle: string
  /** The packing fee of one unit. */
  package: Loose
  shopid: Id
  shoptitle?: string
  /** The line's totals with two decimals: within the discount quota, at the old price, and for packing. */
  prices: string
  oldprices: string
  packages: string
}

/** By line key, in the order in which they were first added. */
export type Lines = Record<string, CartLine>

export interface ECart {
  shop_id: Id
  shop_title?: string
  shop_cart: Lines
  /** Discounted units that are sold at the discounted price; 0 is no limit. */
  quota: number
  /** The user has been told of the quota. */
  is_remind: boolean
}

/** The cart after a change, and what to tell the user about it. */
export interface Change {
  cart: ECart
  notice?: string
}
