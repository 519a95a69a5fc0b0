// The goods offered for closing the gap to the minimum order or to the next tier.
import { count, isOn, list, text, type Loose } from '@/service/loose'
import { cents } from '@/service/money'
import type { ShopContext, WaimaiProduct, WaimaiShopDetail } from '../store/records'
import { productOrderby } from './ordering'
import { stockOf } from './variant'

type Layout = Pick<ShopContext, 'tmpl_type'>

export const isMarket = (shop: Layout) => shop.tmpl_type === 'market'

/** In stock, at its usual price, and added with one tap. */
const isSimple = (product: WaimaiProduct) =>
  !isOn(product.is_discount) &&
  !isOn(product.is_spec) &&
  !list(product.specification).length &&
  stockOf(product) > 0

/** All that a store could offer, whatever the gap. A market names these goods itself. */
export function fillUpGoods(detail: Pick<WaimaiShopDetail, 'tmpl_type' | 'items' | 'cou_items'>) {
  if (isMarket(detail)) return list(detail.cou_items)
  const goods = new Map<string, WaimaiProduct>()
  const ownCategories = list(detail.items).filter(({ cate_id }) => /^\d/.test(text(cate_id)))
  for (const product of ownCategories.flatMap(({ products }) => list(products)).filter(isSimple)) {
    const id = text(product.product_id)
    if (!goods.has(id)) goods.set(id, product)
  }
  return [...goods.values()].sort((a, b) => count(a.product_id) - count(b.product_id))
}

/** The popup's rows, cheapest first: what fits into the gap, but in a market all of its goods. */
export function getCoudanProducts(goods: WaimaiProduct[], shop: Layout, couprice: Loose) {
  const gap = cents(couprice)
  const fitting = isMarket(shop) ? goods : goods.filter(({ price }) => gap > 0 && cents(price) <= gap)
  return productOrderby(fitting, 'price_rise')
}
