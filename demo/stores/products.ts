// A store's products as the app gets them.
import type { WaimaiProduct } from '../../src/takeaway/store/records'
import { money } from '../protocol/call'
import type { Product, Spec, Store } from './records'

/** The app takes a stock of 0 for sold out even where it is not limited, so plenty must be a number. */
const PLENTY = 9999

export const flag = (on: unknown) => (on ? '1' : '0')

/** Cents as people say them: "5", "3.5". */
export const plain = (cents: number) => String(cents / 100)

export const stockOf = ({ specs }: Product) => specs.reduce((sum, spec) => sum + (spec.stock ?? PLENTY), 0)

export const specView = (spec: Spec) => ({
  spec_id: String(spec.id),
  spec_name: spec.name,
  ...saleOf(spec),
})

const saleOf = (spec: Spec) => ({
  price: money(spec.price),
  oldprice: money(spec.oldPrice),
  package_price: money(spec.packing),
  sale_type: flag(spec.stock !== undefined),
  sale_sku: spec.stock ?? PLENTY,
})

function discountOf({ quota }: Store, { discount, specs: [{ price, oldPrice }] }: Product) {
  if (!discount) return { is_discount: '0', disctype: '0', discval: '0', disclabel: '', quotalabel: '' }
  const isCut = discount === 'cut'
  const discval = isCut ? plain(oldPrice - price) : String(Math.round((price * 100) / oldPrice) / 10)
  return {
    is_discount: '1',
    disctype: flag(isCut),
    quota,
    discval,
    disclabel: isCut ? `减${discval}元` : `${discval}折`,
    quotalabel: quota ? `每单限${quota}份` : '不限购',
  }
}

/** The server sends all columns of its tables, also those that mean nothing here. */
const UNUSED = { sku_id: '0', attr_name: '', attr_obj: [], spec_id: '0', spec_name: '', good_rate: '' }

export function productView(store: Store, product: Product): WaimaiProduct {
  const { title, photo, intro, sales, good, bad, sectionIds, specs, formerSpecs } = product
  const hasSpecs = specs[0].id > 0
  return {
    ...UNUSED,
    product_id: String(product.id),
    shop_id: String(store.id),
    cate_id: String(sectionIds.at(-1)),
    cate_str: [product.hot && 'hot', product.must && 'must', ...sectionIds].filter(Boolean).join(','),
    title,
    photo,
    intro,
    sales,
    good,
    bad,
    ...saleOf(specs[0]),
    sale_sku: stockOf(product),
    is_spec: flag(hasSpecs),
    specs: (hasSpecs ? specs : formerSpecs).map(spec => ({ ...specView(spec), photo: '' })),
    specification: product.attributes,
    is_must: flag(product.must),
    ...discountOf(store, product),
  }
}

/** The store's products that pass a test, in the menu's order. */
export const productViews = (store: Store, test: (product: Product) => unknown) =>
  store.products.filter(test).map(product => productView(store, product))
