// What can happen to a cart. Each function gives the next cart and leaves the one it was given alone.
import { text } from '@/service/loose'
import type { ProductSpec, WaimaiProduct } from '../store/records'
import { linesOf, sumOver } from './counts'
import { construct } from './quota'
import type { CartLine, Change, ECart, Variant } from './records'
import { getAddInfo, inSpec, limitOf, lineKey, skuId, specsOf, withSpecName } from './variant'

const MOST_A_LINE = 99

function keeping(cart: ECart, test: (line: CartLine) => boolean): ECart {
  const kept = Object.entries(cart.shop_cart).filter(([, line]) => test(line))
  return { ...cart, shop_cart: Object.fromEntries(kept) }
}

/** The units that a line holds after the step, and whether the stock stood in its way. */
function stepped(cart: ECart, line: CartLine, delta: number) {
  const wanted = line.num + delta
  if (wanted > MOST_A_LINE) return { num: MOST_A_LINE }

  // All attribute choices of a spec share its stock.
  const others = sumOver(cart, ({ sku_id, num }) => (sku_id === line.sku_id ? num : 0)) - line.num
  const room = limitOf(line) - others
  if (wanted <= room) return { num: wanted }
  if (lineKey(line) === line.sku_id) return { num: room, short: true }
  return delta > 0 ? { num: line.num, short: true } : { num: wanted }
}

/** Adds units of a variant; a negative delta takes them out. */
export const add = (cart: ECart, goods: Variant, delta: number) =>
  stepLine(cart, getAddInfo(goods, cart.shop_title), delta)

/** The same for a line, also one that is not in the cart or no longer. */
export function stepLine(cart: ECart, given: CartLine, delta: number): Change {
  const key = lineKey(given)
  const held = cart.shop_cart[key] ?? { ...given, num: 0 }
  // A line keeps the price that it came in at; only its stock follows the goods.
  const line = { ...held, sale_type: given.sale_type, sale_sku: given.sale_sku }
  const { num, short } = stepped(cart, line, delta)
  const next = { ...cart, shop_cart: { ...cart.shop_cart, [key]: { ...line, num } } }
  return construct(
    keeping(next, ({ num }) => num > 0),
    short ? '商品库存不足' : undefined,
  )
}

export const clear = (cart: ECart): Change => ({ cart: { ...cart, shop_cart: {} } })

/** What a notice calls a spec. */
export type SpecLabel = (spec: ProductSpec, product: WaimaiProduct) => string

const fullName: SpecLabel = (spec, product) => withSpecName(product.title, spec.spec_name)

/**
 * Drops every spec of these products whose line without attributes holds more than is in stock. Run it when
 * products arrive and after each `add`. With nothing to drop it gives the very same cart.
 */
export function dropOverStock(cart: ECart, products: readonly WaimaiProduct[], specLabel = fullName): Change {
  const inCart = new Set(linesOf(cart).map(line => text(line.product_id)))
  const over = products
    .filter(product => inCart.has(text(product.product_id)))
    .flatMap(product => stocksOf(product, specLabel))
    .filter(({ sku_id, stock }) => (cart.shop_cart[sku_id]?.num ?? 0) > Math.max(0, stock))
  const last = over.at(-1)
  if (!last) return { cart }
  return construct(
    keeping(cart, line => !over.some(({ sku_id }) => sku_id === line.sku_id)),
    `${last.title}库存发生变化`,
  )
}

function stocksOf(product: WaimaiProduct, specLabel: SpecLabel) {
  const { product_id, title } = product
  const ofSpecs = specsOf(product).map(spec => ({
    sku_id: skuId(product_id, spec.spec_id),
    title: specLabel(spec, product),
    stock: limitOf(inSpec(product, spec)),
  }))
  return ofSpecs.length ? ofSpecs : [{ sku_id: skuId(product_id), title, stock: limitOf(product) }]
}
