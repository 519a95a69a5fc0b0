// The line above the cart bar: what is saved, and what is missing to the minimum order or the next tier.
import { list, text } from '@/service/loose'
import { cents, yuan } from '@/service/money'
import type { ManjianTier, ShopContext } from '../store/records'
import { threshold, type CartEstimate } from './estimate'

/** One piece of the line, which joins them by ",". `accent` is highlighted between `text` and `after`. */
export interface CartTip {
  type: 'manjian' | 'youhui' | 'min_amount' | 'coudan'
  text: string
  accent?: string
  after?: string
}

export interface TipResult {
  tips: CartTip[]
  /** What is missing, in cents; 0 when nothing is. */
  gap: number
  /** What it is missing to. */
  coutype: 'manjian' | 'min_amount'
}

/** The only tip that can be tapped: it opens the fill-up popup. */
export const FILL_UP: CartTip = { type: 'coudan', text: '', accent: '去凑单' }

const offer = (tier: ManjianTier): CartTip => ({
  type: 'manjian',
  text: `满${text(tier.order_amount)}元减${text(tier.coupon_amount)}元`,
})

const saved = (type: CartTip['type'], amount: string): CartTip => ({ type, text: `已减${amount}元` })

const nothingMissing = (...tips: CartTip[]): TipResult => ({ tips, gap: 0, coutype: 'min_amount' })

function tierTips(total: number, tiers: ManjianTier[]): TipResult {
  const rising = [...tiers].sort((a, b) => threshold(a) - threshold(b))
  const reached = rising.filter(tier => threshold(tier) <= total).at(-1)
  const next = rising.find(tier => threshold(tier) > total)
  const done = reached && saved('manjian', text(reached.coupon_amount))
  if (!next) return done ? nothingMissing(done) : nothingMissing()

  const gap = threshold(next) - total
  const missing = { type: 'manjian', accent: yuan(gap) } as const
  const tips = done
    ? [done, { ...missing, text: '再买', after: `元减${text(next.coupon_amount)}元` }]
    : [offer(next), { ...missing, text: '还差', after: '元' }]
  return { tips, gap, coutype: 'manjian' }
}

/** Tiers are judged on the old total here, but on the reduced one in the estimate: the two may differ. */
export function manjianCalculate(estimate: CartEstimate, shop: ShopContext, isEmpty: boolean): TipResult {
  const { total_oldprice: total, before_mj_amount, useMj } = estimate
  const tiers = useMj ? list(shop.manjian) : []
  if (isEmpty) return nothingMissing(...tiers.map(offer))

  const gap = cents(shop.min_amount) - total
  if (gap > 0) {
    const tip: CartTip = { type: 'min_amount', text: '还差', accent: yuan(gap), after: '元起送' }
    return { tips: [tip], gap, coutype: 'min_amount' }
  }
  if (!useMj && total > before_mj_amount)
    return nothingMissing(saved('youhui', yuan(total - before_mj_amount)))
  return tierTips(total, tiers)
}
