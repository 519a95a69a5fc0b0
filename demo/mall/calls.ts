// The same-city mall: its stores and their goods. The host has their pages; the app only lists them.
import type { Calls } from '../protocol/call'
import { productList } from './products'
import { mallShopList } from './shops'

export const mallCalls: Calls = {
  'mall/product/index': call => ({ items: productList(call) }),
  'mall/shop/items': call => ({ items: mallShopList(call) }),
}
