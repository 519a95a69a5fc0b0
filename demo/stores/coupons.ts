// The coupons that a store gives away. A member gets each of them once.
import { Answer, refuse, signedIn, type Call, type Calls } from '../protocol/call'
import { state } from '../protocol/state'
import { coupons } from '../wallet/coupons'
import { inDays } from '../wallet/vouchers'
import { plain } from './products'
import { storeOf } from './stores'

const VALID_DAYS = 7

/**
 * Entries join uid and coupon id, as in "7 12". The store is not part of them, so coupon ids have
 * to differ between stores.
 */
const granted = state(() => new Set<string>())

function offersOf(call: Call) {
  const offers = storeOf(call).coupons
  return offers.length ? offers : refuse('商家暂无可领的优惠券')
}

export const storeCouponCalls: Calls = {
  'client/waimai/coupon/index': call => ({
    config: offersOf(call).map(({ title, amount, minimum }) => ({
      title,
      coupon_amount: plain(amount),
      order_amount: plain(minimum),
      ltime: inDays(VALID_DAYS),
    })),
  }),

  'client/waimai/coupon/getcoupon'(call) {
    const { uid } = signedIn(call)
    // Coupons already taken are skipped, and the call is refused only when none is left: with two
    // of three taken, it grants the third.
    const fresh = offersOf(call).filter(({ id }) => !granted().has(`${uid} ${id}`))
    if (!fresh.length) refuse('您已经领取过了')
    for (const { id, title, amount, minimum } of fresh) {
      granted().add(`${uid} ${id}`)
      // The highest id is read again for each coupon, so two grants after id 8 get 9 and 10. The 0
      // makes the first id 1 when the list is empty.
      coupons().push({
        coupon_id: Math.max(0, ...coupons().map(({ coupon_id }) => coupon_id)) + 1,
        uid,
        shop_id: storeOf(call).id,
        title,
        amount,
        least: minimum,
        ltime: inDays(VALID_DAYS),
      })
    }
    return new Answer({ message: '领取成功' })
  },
}
