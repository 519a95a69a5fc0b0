// A store as its seated guests see it: the tables, and the takeaway menu and stock without the packing fees.
import type { DineinDesk, DineinShopDetail } from '../../src/takeaway/dinein/records'
import type { WaimaiProduct } from '../../src/takeaway/store/records'
import { money, type Calls } from '../protocol/call'
import { checkedCart, foundProducts, menuOf } from '../stores/menu'
import { flag } from '../stores/products'
import type { Store } from '../stores/records'
import { storeOf } from '../stores/stores'
import { deskOf, desksOf, type Desk } from './desks'
import { isOccupied } from './orders'

/**
 * Shows the takeaway menu to guests who sit at a table. The calls read stores, stock and carts
 * through the shared store modules and pass the products through onPlate, so menu, search and cart
 * check agree that packing costs nothing.
 */
const NO_PACKING = { package_price: money(0) }

/**
 * Returns copies, so the takeaway products keep their fees. NO_PACKING has to come after the
 * spread to win over the dish's own price.
 */
const onPlate = <Dish extends WaimaiProduct>(dish: Dish) => ({
  ...dish,
  ...NO_PACKING,
  specs: dish.specs?.map(spec => ({ ...spec, ...NO_PACKING, title: `${dish.title}(${spec.spec_name})` })),
})

/**
 * Occupancy is worked out at each call, so a cancelled order frees its table for the next request.
 * people_number is the number of seats, not of guests present.
 */
const deskView = (desk: Desk): DineinDesk => ({
  desk_id: String(desk.id),
  title: desk.title,
  is_people: flag(isOccupied(desk)),
  people_number: String(desk.seats),
})

const detailOf = (store: Store): DineinShopDetail => ({
  title: store.title,
  quota: store.quota,
  have_must: flag(store.products.some(product => product.must)),
  items: menuOf(store).items?.map(category => ({ ...category, products: category.products?.map(onPlate) })),
})

export const tableMenuCalls: Calls = {
  'client/dinein/shop/desks'(call) {
    const desks = desksOf(storeOf(call))
    return { is_dinein: flag(desks.length), items: desks.map(deskView) }
  },

  'client/dinein/shop/detail': call => ({ desk: deskView(deskOf(call)), detail: detailOf(storeOf(call)) }),

  'client/dinein/shop/shop_so': call => ({ items: foundProducts(call).map(onPlate) }),

  'client/dinein/shop/checkCart'(call) {
    const { errmsgs, items } = checkedCart(call)
    return { errmsgs, items: items.map(onPlate) }
  },
}
