// What a cart will cost, as far as the phone can tell: checkout asks the server. Amounts are cents.
import { isOff, isOn, list } from '@/service/loose'
import { cents } from '@/service/money'
import type { ManjianTier, ShopContext } from '../store/records'
import { linesOf, sumOver } from './counts'
import type { ECart } from './records'

export interface CartEstimate {
  /** To pay; never less than a cent. */
  total_price: number
  /** At the old prices, with packing. */
  total_oldprice: number
  total_package: number
  /** Something was taken off. */
  have_youhui: boolean
  /** Full reduction is open to this cart, whether or not it reaches a tier. */
  useMj: boolean
  before_mj_amount: number
}

export const threshold = (tier: ManjianTier) => cents(tier.order_amount)

/** The reduction of the highest tier that the amount reaches. */
function getMjAmount(amount: number, tiers: ManjianTier[]) {
  const reached = tiers.filter(tier => threshold(tier) <= amount)
  return cents(reached.sort((a, b) => threshold(b) - threshold(a))[0]?.coupon_amount)
}

/** Only a flag that is off keeps the two apart. */
const firstOrderCombines = ({ support }: ShopContext) => !isOff(support?.first_share)

/** What is taken off for a first order, and whether full reduction applies beside it. */
function reductions(cart: ECart, shop: ShopContext, oldGoods: number) {
  // Not gated by `is_first`: the server sends the amount only while it is due.
  const first = cents(shop.first_youhui)
  if (linesOf(cart).some(line => isOn(line.is_discount))) return { first, useMj: false }
  if (!isOn(shop.is_first) || first <= 0 || firstOrderCombines(shop)) return { first, useMj: true }
  return first >= getMjAmount(oldGoods, list(shop.manjian))
    ? { first, useMj: false }
    : { first: 0, useMj: true }
}

export function getCartAmount(cart: ECart, shop: ShopContext): CartEstimate {
  const goods = sumOver(cart, line => cents(line.prices))
  const oldGoods = sumOver(cart, line => cents(line.oldprices))
  const packing = sumOver(cart, line => cents(line.packages))

  const { first, useMj } = reductions(cart, shop, oldGoods)
  const before_mj_amount = goods + packing - first
  const manjian = useMj ? getMjAmount(before_mj_amount, list(shop.manjian)) : 0
  return {
    total_price: Math.max(1, before_mj_amount - manjian),
    total_oldprice: oldGoods + packing,
    total_package: packing,
    have_youhui: first > 0 || oldGoods > goods || manjian > 0,
    useMj,
    before_mj_amount,
  }
}
