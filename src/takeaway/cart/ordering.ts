// The orders in which products can be listed.
import { count, isOn } from '@/service/loose'
import type { WaimaiProduct } from '../store/records'

type Comparison = (a: WaimaiProduct, b: WaimaiProduct) => number

const highest =
  (field: 'price' | 'sales' | 'discval' | 'is_discount'): Comparison =>
  (a, b) =>
    count(b[field]) - count(a[field])

const dearest = highest('price')
const mostSold = highest('sales')

/** A large amount off is good, and so is a low rate. The two cannot be weighed, so amounts come first. */
const bestDiscount: Comparison = (a, b) => {
  if (!isOn(a.is_discount) || !isOn(b.is_discount)) return highest('is_discount')(a, b)
  if (isOn(a.disctype) !== isOn(b.disctype)) return isOn(a.disctype) ? -1 : 1
  const byValue = highest('discval')(a, b)
  return (isOn(a.disctype) ? byValue : -byValue) || dearest(a, b) || mostSold(a, b)
}

const comparisons = {
  default: () => 0,
  discount: bestDiscount,
  sales: (a, b) => mostSold(a, b) || dearest(a, b),
  price_rise: (a, b) => dearest(b, a),
  price_drop: dearest,
} satisfies Record<string, Comparison>

export type Orderby = keyof typeof comparisons

/** A sorted copy. Equals keep their order. */
export const productOrderby = (products: readonly WaimaiProduct[], orderby: Orderby) =>
  [...products].sort(comparisons[orderby])
