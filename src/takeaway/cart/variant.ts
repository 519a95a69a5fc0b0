// From a product to the variant that goes into a cart, and the keys by which a cart knows it.
import { count, isOn, list, text, type Id, type Loose } from '@/service/loose'
import { cents } from '@/service/money'
import type { ProductSpec, WaimaiProduct } from '../store/records'
import type { AttrChoice, CartLine, Variant } from './records'

/** The specs through which the product is bought; none for a product that is bought as it is. */
export const specsOf = (product: WaimaiProduct) => (isOn(product.is_spec) ? list(product.specs) : [])

/** Goods that name no stock are not short of it. */
export const stockOf = ({ sale_sku }: { sale_sku?: Loose }) =>
  sale_sku === undefined || sale_sku === null ? Infinity : count(sale_sku)

/** How many a cart may hold. Goods whose stock does not limit it may still carry a number. */
export const limitOf = (goods: { sale_type?: Loose; sale_sku?: Loose }) =>
  isOn(goods.sale_type) ? stockOf(goods) : Infinity

/** A spec that names no old price has its dish's while that is a discount, and otherwise its own price. */
function oldPriceOf(dish: WaimaiProduct, spec: ProductSpec) {
  if (cents(spec.oldprice)) return spec.oldprice
  return isOn(dish.is_discount) ? dish.oldprice : spec.price
}

/** The dish as it is sold in this spec. What the spec leaves open is the dish's. */
export function inSpec(dish: WaimaiProduct, spec?: ProductSpec): WaimaiProduct {
  if (!spec) return dish
  const own = Object.entries(spec).filter(([, value]) => text(value) !== '')
  return { ...dish, ...Object.fromEntries(own), oldprice: oldPriceOf(dish, spec) }
}

export const skuId = (product_id: Id, spec_id: Id = 0) => `${product_id}-${spec_id}`

export const attrsOf = (goods: Pick<Variant, 'attr_obj'>) => list(goods.attr_obj)

const attrName = (goods: Pick<Variant, 'attr_obj'>) =>
  attrsOf(goods)
    .map(({ key, val }) => `:${key}:${val}`)
    .join('')

/** Every attribute choice is a line of its own: "12-0", "15-7:辣度:微辣". */
export const lineKey = (goods: Pick<Variant, 'sku_id' | 'attr_obj'>) => goods.sku_id + attrName(goods)

export const withSpecName = (title: string, spec_name?: string) =>
  spec_name ? `${title}(${spec_name})` : title

/** A copy of the product with a spec and a value of each attribute chosen: the first, unless told. */
export function resetSpecData(product: WaimaiProduct, specIndex = 0, valueIndexes: number[] = []): Variant {
  const spec = specsOf(product)[specIndex]
  const attr_obj: AttrChoice = {}
  list(product.specification).forEach(({ key, val }, at) => {
    attr_obj[at] = { key, val: list(val)[valueIndexes[at] ?? 0] ?? '' }
  })
  return {
    ...inSpec(product, spec),
    title: product.title,
    is_must: product.is_must,
    sku_id: skuId(product.product_id, spec?.spec_id),
    attr_obj,
  }
}

export const variantOf = resetSpecData

/** The line that a variant starts as, still without units. */
export function getAddInfo(variant: Variant, shoptitle?: string): CartLine {
  const { product_id, cate_id, cate_str, photo, price, oldprice } = variant
  const { is_discount, discval, disctype, is_must, sale_type, sale_sku } = variant
  return {
    product_id,
    cate_id,
    cate_str,
    photo,
    price,
    oldprice,
    is_discount,
    discval,
    disctype,
    is_must,
    sale_type,
    sale_sku,
    sku_id: variant.sku_id,
    spec_id: variant.spec_id || 0,
    spec_name: variant.spec_name ?? '',
    title: withSpecName(variant.title, variant.spec_name),
    attr_obj: variant.attr_obj,
    attr_name: attrName(variant),
    subtitle: attrsOf(variant)
      .map(({ val }) => `+${val}`)
      .join(''),
    package: variant.package_price,
    shopid: variant.shop_id,
    shoptitle,
    num: 0,
    prices: '0.00',
    oldprices: '0.00',
    packages: '0.00',
  }
}
