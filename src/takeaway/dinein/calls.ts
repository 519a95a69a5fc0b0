// The calls behind dining at a table.
import { call } from '@/service/client'
import type { Id, Loose } from '@/service/loose'
import type { CartCheck, WaimaiProduct } from '../store/records'
import type { DineinDesk, DineinOrder, DineinShopDetail, Party, Table } from './records'

type Shop = { shop_id?: Id }
type Order = { order_id: Id }

export const dineinGetDesk = call<Shop, { is_dinein?: Loose; items?: DineinDesk[] }>(
  'client/dinein/shop/desks',
)
export const dineinGetShopDetail = call<Table, { desk?: DineinDesk; detail?: DineinShopDetail }>(
  'client/dinein/shop/detail',
)
export const dineinSearch = call<Shop & { keyword: string; page: number }, { items?: WaimaiProduct[] }>(
  'client/dinein/shop/shop_so',
)
export const dineinShopCheckCart = call<Shop & { products: string }, CartCheck>(
  'client/dinein/shop/checkCart',
)

export const dineinOrderCreate = call<Table & Party & { products: string }, Order>(
  'client/dinein/order/create',
  { spends: true },
)
export const dineinOrderDetail = call<Order, { order?: DineinOrder }>('client/dinein/order/detail')
export const dineinOrderCancel = call<Order>('client/dinein/order/cancel', { changes: true })
export const dineinOrderList = call<{ page: number }, { items?: DineinOrder[] }>('client/dinein/order/index')
