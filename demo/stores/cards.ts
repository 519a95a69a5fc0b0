// Stores and dishes as lists and the home page show them.
import { CENTRE, distanceLabel, metresBetween } from '../map/places'
import type { Call } from '../protocol/call'
import { activitiesOf } from './offers'
import { flag, plain, productView, stockOf } from './products'
import type { Store } from './records'
import { scoreOf } from './reviews'
import { stores } from './stores'

/** In metres; from the centre for a call without a position. */
export const distanceTo = (store: Store, call: Call) => metresBetween(call.position ?? CENTRE, store.position)

const deliveryMarks = {
  platform: { label: '平台专送', color: 'ff6a2b', line_color: 'ffc3a9' },
  store: { label: '商家自送', color: '3b8ff5', line_color: 'b1d2fb' },
}

export function storeCard(store: Store, call: Call) {
  const score = scoreOf(store).toFixed(1)
  const freight = plain(store.delivery.fee)
  return {
    shop_id: String(store.id),
    title: store.title,
    logo: store.logo,
    // The lists and the recommendations read the same figures under different names.
    avg_score: score,
    score,
    orders: store.orders,
    sales: store.orders,
    pei_time: store.delivery.minutes,
    juli_label: distanceLabel(distanceTo(store, call)),
    min_amount: plain(store.minimum),
    freight,
    reduceEd_freight: freight,
    // Unless this is set, a recommendation shows the fee as a bare number.
    is_reduce_pei: store.delivery.fee ? 1 : 0,
    peiType: deliveryMarks[store.delivery.by],
    yyst: flag(store.open),
    is_new: flag(store.isNew),
    is_ziti: flag(store.pickUp),
    is_refund: flag(store.quickRefund),
    tips_label: store.orders > 5000 ? '人气好店' : '',
    youhui: store.id % 5 ? 1 : 2,
    huodong: activitiesOf(store, call.member),
  }
}

const openStores = () => stores().filter(store => store.open)

/** The `items` of a "waimai_shop" module. */
export const recommendedStores = (call: Call, most = 3) =>
  openStores()
    .filter(store => store.products.some(product => product.recommended))
    .slice(0, most)
    .map(store => storeCard(store, call))

/** The `items` of a "waimai_product" module: one recommended dish a store, a discounted one if it has any. */
export const recommendedDishes = (call: Call, most = 3) =>
  openStores()
    .flatMap(store => {
      const dishes = store.products.filter(product => product.recommended && stockOf(product) > 0)
      const dish = dishes.find(product => product.discount) ?? dishes[0]
      return dish ? { ...productView(store, dish), shop: storeCard(store, call) } : []
    })
    .slice(0, most)
