// The calls that find stores.
import { call } from '@/service/client'
import type { WaimaiCate, WaimaiShop } from './records'

type Stores = { items?: WaimaiShop[] }

export const waimaiShopCate = call<void, { cates?: WaimaiCate[] }>('client/waimai/shop/cate')
/** Each list puts the fields beside `page` together itself. */
export const waimaiShopList = call<{ page: number }, Stores>('client/waimai/shop/shoplist')
export const waimaiShopHotsearch = call<void, { hots?: string[] }>('client/waimai/shop/hotsearch')
export const waimaiShopSearch = call<{ page: number; title: string }, Stores>('client/waimai/shop/search')
