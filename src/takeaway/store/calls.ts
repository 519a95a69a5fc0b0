// The calls behind a store's pages.
import { call } from '@/service/client'
import type { Id } from '@/service/loose'
import type {
  CartCheck,
  MenuSubCategory,
  ReviewPage,
  ReviewQuery,
  ShopCoupon,
  ShopInfo,
  WaimaiProduct,
  WaimaiShopDetail,
} from './records'

type Shop = { shop_id?: Id }

export const waimaiShopDetail = call<Shop, { detail?: WaimaiShopDetail }>('client/waimai/shop/detail')
export const waimaiShopInfo = call<Shop, { detail?: ShopInfo }>('client/waimai/shop/info')
export const waimaiShopCheckCart = call<Shop & { products: string }, CartCheck>(
  'client/waimai/shop/checkcart',
)
export const waimaiLoadProduct = call<Shop & { cate_id: Id }, { items?: MenuSubCategory[] }>(
  'client/waimai/shop/loadproduct',
)
export const waimaiShopComment = call<Shop & ReviewQuery & { page: number }, ReviewPage>(
  'client/waimai/shop/comments',
)
export const waimaiShopProductSearch = call<
  Shop & { keyword: string; page: number },
  { items?: WaimaiProduct[] }
>('client/waimai/shop/shop_so')
export const waimaiShopAdv = call<Shop & { adv_id?: Id }, { photo?: string; items?: WaimaiProduct[] }>(
  'client/waimai/shop/adv',
)
export const waimaiProductDetail = call<{ product_id?: Id }, { detail?: WaimaiProduct }>(
  'client/waimai/shop/product',
)
export const waimaiCouponList = call<Shop, { config?: ShopCoupon[] }>('client/waimai/coupon/index')
export const waimaiCouponGet = call<Shop>('client/waimai/coupon/getcoupon', { changes: true })
