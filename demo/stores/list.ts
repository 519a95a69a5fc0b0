// The list of all stores: its categories, filters and orders.
import { located, pageOf, type Call, type Calls } from '../protocol/call'
import { choiceIn, filterIn } from '../protocol/filters'
import { distanceTo, storeCard } from './cards'
import type { Store } from './records'
import { scoreOf } from './reviews'
import { firstOrderFor, stores } from './stores'

/** Small, so that the city's few stores still make three pages. */
const PAGE_SIZE = 6

/** The `cate_items` of a store list. */
export const storeCategories = [
  {
    cate_id: '1',
    title: '美食',
    childrens: [
      { cate_id: '11', title: '家常小炒' },
      { cate_id: '12', title: '饺子面点' },
      { cate_id: '13', title: '火锅烧烤' },
      { cate_id: '14', title: '汉堡披萨' },
      { cate_id: '15', title: '寿司便当' },
    ],
  },
  { cate_id: '2', title: '甜品饮品', childrens: [] },
  { cate_id: '3', title: '超市便利', childrens: [] },
]

type Rules<T> = Record<string, (store: Store, call: Call) => T>

const filters: Rules<unknown> = {
  roof_pei: store => store.delivery.by === 'platform',
  shop_pei: store => store.delivery.by === 'store',
  is_ziti: store => store.pickUp,
  manjian: store => store.tiers.length,
  manfan: () => false, // No store of the city gives coupons back after an order.
  youhui_first: (store, call) => firstOrderFor(store, call.member),
  coupon: store => store.coupons.length,
  is_new: store => store.isNew,
  online_pay: () => true,
  is_daofu: store => store.cashOnDelivery,
  free_pei: store => !store.delivery.fee,
  zero_amount: store => !store.minimum,
}

const closedLast = (store: Store) => Number(!store.open)

/** The lowest rank comes first. */
const ranks: Rules<number> = {
  defaulr: closedLast, // The app spells it so.
  juli: distanceTo,
  sales: store => -store.orders,
  score: store => -scoreOf(store),
  price: store => store.minimum,
  ptime: store => store.delivery.minutes,
}

/** By category: the one above it, or itself at the top. */
const groups = new Map(
  storeCategories.flatMap(({ cate_id, childrens }) =>
    [cate_id, ...childrens.map(child => child.cate_id)].map(id => [id, cate_id]),
  ),
)

/** The page that a call asks for, out of these stores: in its category, with its filters and in its order. */
export function listedPage(call: Call, among: Store[]) {
  const isInCategory = filterIn(call, 'cate_id', [...groups.keys()])
  const chosen = ['pei_filter', 'youhui_filter', 'feature_filter'].map(name =>
    choiceIn(call, name, filters, () => true),
  )
  const rank = choiceIn(call, 'order', ranks, closedLast)
  const found = among
    .filter(({ categoryId }) => isInCategory(categoryId, groups.get(String(categoryId))!))
    .filter(store => chosen.every(test => test(store, call)))
    .sort((a, b) => rank(a, call) - rank(b, call))
  return pageOf(call, found, PAGE_SIZE)
}

/** A call that asks nothing gets the first page of them all. */
export const storeList = (call: Call) => listedPage(call, stores()).map(store => storeCard(store, call))

export const listCalls: Calls = {
  'client/waimai/shop/cate': () => ({ cates: storeCategories }),

  'client/waimai/shop/shoplist'(call) {
    located(call)
    return { items: storeList(call) }
  },
}
