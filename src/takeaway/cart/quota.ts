// The totals of a cart's lines, with the store's quota on discounted goods.
import { count, isOn, type Loose } from '@/service/loose'
import { cents, yuan } from '@/service/money'
import { linesOf } from './counts'
import type { CartLine, Change, ECart } from './records'

const cost = (price: Loose, units: number) => cents(count(price) * units)
/** No goods were cheaper before: an old price that is missing, or that of a smaller size, counts as the price. */
const oldPrice = ({ price, oldprice }: CartLine) => (cents(oldprice) > cents(price) ? oldprice : price)
const saving = (line: CartLine) => cents(oldPrice(line)) - cents(line.price)

/** The units of each line that the quota does not cover. It goes to those that save the most. */
function beyondQuota(cart: ECart) {
  const beyond = new Map<CartLine, number>()
  const discounted = linesOf(cart).filter(line => isOn(line.is_discount))
  let left = cart.quota > 0 ? cart.quota : Infinity
  for (const line of discounted.sort((a, b) => saving(b) - saving(a))) {
    if (line.num > left) beyond.set(line, line.num - left)
    left = Math.max(0, left - line.num)
  }
  return beyond
}

const priced = (line: CartLine, atOldPrice = 0): CartLine => ({
  ...line,
  prices: yuan(cost(line.price, line.num - atOldPrice) + cost(oldPrice(line), atOldPrice)),
  oldprices: yuan(cost(oldPrice(line), line.num)),
  packages: yuan(cost(line.package, line.num)),
})

/** Prices every line; every change of a cart ends here. The first time the quota is passed, it says so. */
export function construct(cart: ECart, notice?: string): Change {
  const beyond = beyondQuota(cart)
  const lines = Object.entries(cart.shop_cart).map(([key, line]) => [key, priced(line, beyond.get(line))])
  const reminds = beyond.size > 0 && !cart.is_remind
  return {
    cart: { ...cart, shop_cart: Object.fromEntries(lines), is_remind: cart.is_remind || reminds },
    notice: reminds ? `折扣商品限购${cart.quota}份，超出按原价计算` : notice,
  }
}
