// The calls behind a store's own page: its record and its facts.
import type { ShopInfo, WaimaiShopDetail } from '../../src/takeaway/store/records'
import { metresBetween } from '../map/places'
import { money, type Call, type Calls } from '../protocol/call'
import type { Member } from '../protocol/member'
import { favouritesOf } from './favourites'
import { menuOf } from './menu'
import { activitiesOf, couponTotal } from './offers'
import { flag, plain, productViews } from './products'
import type { Store } from './records'
import { firstOrderFor, storeOf } from './stores'

/**
 * The part of a store's page that deals with money, spread into `detailOf`. It asks
 * `firstOrderFor` with the same store and member as `activitiesOf` does, so the listed offer and
 * the sums sent here rest on the same answer.
 */
function termsOf(store: Store, member?: Member) {
  const first = firstOrderFor(store, member)
  // Keeps the order of the tiers, lowest first. A tier of 3000 and 500 cents becomes "30" and "5".
  const config = store.tiers.map(tier => ({
    order_amount: plain(tier.minimum),
    coupon_amount: plain(tier.amount),
  }))
  // A store without tiers sends no `manjian` at all rather than an empty list. `first_share` is
  // '1' when the first-order cut may be added to the full reduction.
  return {
    min_amount: plain(store.minimum),
    quota: store.quota,
    manjian: config.length ? { config } : undefined,
    is_first: first ? 1 : 0,
    // The app takes this off its estimate whatever `is_first` says, so it is sent only while it is due.
    first_youhui: money(first?.amount ?? 0),
    support: first && { first_share: flag(first.withTiers) },
    have_must: flag(store.products.some(product => product.must)),
  }
}

/**
 * Without a known position the store counts as in reach, and at exactly the radius it still does.
 * A visitor who is not logged in has no favourites, so `collect` is 0. The two spreads come last,
 * so a field they share with the lines above would take their value.
 */
const detailOf = (store: Store, { member, position }: Call): WaimaiShopDetail => ({
  shop_id: String(store.id),
  title: store.title,
  logo: store.logo,
  delcare: store.notice,
  pei_time: store.delivery.minutes,
  freight: plain(store.delivery.fee),
  yy_peitime: store.hours,
  yy_status: flag(store.open),
  yysj_status: flag(store.open),
  is_distance: flag(position && metresBetween(position, store.position) > store.delivery.radius),
  can_zero_ziti: flag(store.pickUp),
  collect: member && favouritesOf(member).has(store) ? 1 : 0,
  huodong: activitiesOf(store, member),
  shop_coupon: store.coupons.length
    ? { coupon_amount: plain(couponTotal(store)), title: '店铺优惠券' }
    : undefined,
  advs: store.adverts.map(({ id, photo }) => ({ adv_id: String(id), type: '1', photo, link: '' })),
  tj_items: { title: '店长推荐', products: productViews(store, product => product.recommended) },
  ...termsOf(store, member),
  ...menuOf(store),
})

/**
 * `pei_type` is '1' when the platform delivers and '0' when the store does it itself.
 */
const infoOf = (store: Store, { member }: Call): ShopInfo => ({
  title: store.title,
  phone: store.phone,
  addr: store.address,
  lat: String(store.position.lat),
  lng: String(store.position.lng),
  yy_peitime: store.hours,
  pei_type: flag(store.delivery.by === 'platform'),
  huodong: activitiesOf(store, member),
  album: store.album,
})

/**
 * Both calls find the store from the call first, then pass the call on for its member and
 * position.
 */
export const pageCalls: Calls = {
  'client/waimai/shop/detail': call => ({ detail: detailOf(storeOf(call), call) }),

  'client/waimai/shop/info': call => ({ detail: infoOf(storeOf(call), call) }),
}
