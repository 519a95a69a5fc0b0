// Coupons: money off an order at the one store that gave them.
import { money } from '../protocol/call'
import type { Member } from '../protocol/member'
import { state } from '../protocol/state'
import { inDays, isSpendable, type Voucher } from './vouchers'

/**
 * `amount` comes off an order of at least `least`, both in cents: the first sample takes 3.00 off
 * from 20.00 on.
 */
export interface Coupon extends Voucher {
  coupon_id: number
  shop_id: number
}

// prettier-ignore
export const coupons = state((): Coupon[] => [
  { coupon_id: 1, uid: 1, shop_id: 1, title: '进店有礼', amount: 300, least: 2000, ltime: inDays(10) },
  { coupon_id: 2, uid: 1, shop_id: 1, title: '多人餐优惠券', amount: 2000, least: 15000, ltime: inDays(20) },
  { coupon_id: 3, uid: 1, shop_id: 4, title: '下午茶券', amount: 400, least: 2500, ltime: inDays(-15) },
  { coupon_id: 4, uid: 1, shop_id: 1, title: '回头客券', amount: 500, least: 3000, ltime: inDays(-20), order_id: 931 },
])

/**
 * Only the store is compared here; `isSpendable` is handed the member and judges the rest. Of the
 * samples for store 1, number 4 has run out and carries an order.
 */
export const couponsOf = (member: Member, shop_id: number) =>
  coupons().filter(coupon => coupon.shop_id === shop_id && isSpendable(coupon, member))

/**
 * Amounts leave as text in yuan, so 300 becomes 3.00.
 */
export const couponRecord = (coupon: Coupon) => ({
  coupon_id: String(coupon.coupon_id),
  title: coupon.title,
  coupon_amount: money(coupon.amount),
  order_amount: money(coupon.least),
})
