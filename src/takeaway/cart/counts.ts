// How much of something a cart holds. Rows look their count up here, so no product list is ever rewritten.
import { count, isOn, same, text, type Id } from '@/service/loose'
import type { ShopContext, WaimaiProduct } from '../store/records'
import type { CartLine, ECart, Variant } from './records'
import { lineKey, skuId, specsOf } from './variant'

export const linesOf = (cart: ECart) => Object.values(cart.shop_cart)

export const sumOver = (cart: ECart, of: (line: CartLine) => number) =>
  linesOf(cart).reduce((sum, line) => sum + of(line), 0)

export const total_count = (cart: ECart) => sumOver(cart, line => line.num)

/** The units of exactly this variant. */
export const product_num = (cart: ECart, variant: Variant | CartLine) =>
  cart.shop_cart[lineKey(variant)]?.num ?? 0

/** The count on a product's row: all its variants if it has specs, else only its line without attributes. */
export const rowCount = (cart: ECart, product: WaimaiProduct) =>
  specsOf(product).length
    ? sumOver(cart, line => (same(line.product_id, product.product_id) ? line.num : 0))
    : (cart.shop_cart[skuId(product.product_id)]?.num ?? 0)

/** The count on a category's badge. A product counts in every category that lists it. */
export const pcate_num = (cart: ECart, cate_id: Id) =>
  sumOver(cart, line => {
    const listings = text(line.cate_str).split(',')
    return line.num * listings.filter(id => same(id, cate_id)).length
  })

const isHasMust = (cart: ECart) => linesOf(cart).some(line => isOn(line.is_must))

/** The store asks for a must-order product that is not in the cart. */
export const lacksMust = (cart: ECart, shop?: Pick<ShopContext, 'have_must'>) =>
  count(shop?.have_must) > 0 && !isHasMust(cart)
