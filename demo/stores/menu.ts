// A store's menu, and the calls that bring more of it or check a cart against it.
import type { CartCheck, MenuSubCategory, WaimaiShopDetail } from '../../src/takeaway/store/records'
import { field, pageOf, refuse, type Call, type Calls } from '../protocol/call'
import { checkCart, type Line } from './cart'
import { productView, productViews, specView, stockOf } from './products'
import type { Product, Section, Store } from './records'
import { storeOf, stores } from './stores'

const category = (store: Store, { id, title }: Section) => ({
  cate_id: String(id),
  title,
  products: productViews(store, product => product.sectionIds.includes(id)),
})

/**
 * A section without children stands in as its own single child, so its `parent_id` equals its
 * `cate_id`.
 */
const subCategories = (store: Store, section: Section): MenuSubCategory[] =>
  (section.children.length ? section.children : [section]).map(child => ({
    ...category(store, child),
    parent_id: String(section.id),
  }))

/**
 * Prices are in cents and the first spec decides: 9.99 qualifies, 10.00 does not.
 */
const fillsUp = (product: Product) =>
  !product.discount && product.specs[0].price < 10_00 && stockOf(product) > 0

type Menu = Pick<WaimaiShopDetail, 'tmpl_type' | 'items' | 'firstgroup_items' | 'cou_items'>

/**
 * Only the first section comes with its products; the others are bare titles, filled later through
 * "loadproduct". `slice` gives an empty list for a store without sections.
 */
const marketMenu = (store: Store): Menu => ({
  tmpl_type: 'market',
  items: store.sections.map(({ id, title }) => ({ cate_id: String(id), title })),
  firstgroup_items: store.sections.slice(0, 1).flatMap(section => subCategories(store, section)),
  cou_items: productViews(store, fillsUp),
})

/**
 * A product may stand under 热销 or 必点 and again in its own sections. Groups without products are
 * dropped, these two included.
 */
const ordinaryMenu = (store: Store): Menu => ({
  tmpl_type: 'waimai',
  items: [
    { cate_id: 'hot', title: '热销', products: productViews(store, product => product.hot) },
    { cate_id: 'must', title: '必点', products: productViews(store, product => product.must) },
    ...store.sections.map(section => category(store, section)),
  ].filter(({ products }) => products.length),
})

export const menuOf = (store: Store) => (store.market ? marketMenu(store) : ordinaryMenu(store))

/**
 * `specView` is spread second, so its fields win over the product's. The key is the cart entry
 * without its count: "15:7:1&-辣度_微辣" gives "15:7&-辣度_微辣".
 */
const checkedItem = (store: Store, { product, spec, attributes, count }: Line) => ({
  ...productView(store, product),
  ...specView(spec),
  photo: '',
  num: count,
  cartkey: `${product.id}:${spec.id}&${attributes.map(({ key, val }) => `-${key}_${val}`).join('')}`,
})

/**
 * Unlike `cartLines`, this reports short or missing goods in `errmsgs` and returns the lines cut
 * to stock. A malformed entry is still refused.
 */
export function checkedCart(call: Call) {
  const store = storeOf(call)
  const { lines, problems } = checkCart(store, field(call, 'products'))
  return { errmsgs: problems, items: lines.map(line => checkedItem(store, line)) } satisfies CartCheck
}

export function foundProducts(call: Call) {
  const keyword = field(call, 'keyword').trim()
  // Every title includes the empty string, so the keyword is tested first and a blank search finds
  // nothing.
  const found = productViews(storeOf(call), ({ title }) => keyword && title.includes(keyword))
  return pageOf(call, found)
}

export const menuCalls: Calls = {
  'client/waimai/shop/loadproduct'(call) {
    const store = storeOf(call)
    // Searches top-level sections only; a child's id is refused, since children come with their
    // parent.
    const section = store.sections.find(({ id }) => id === Number(call.data.cate_id)) ?? refuse('分类不存在')
    return { items: subCategories(store, section) }
  },

  'client/waimai/shop/shop_so': call => ({ items: foundProducts(call) }),

  'client/waimai/shop/adv'(call) {
    const store = storeOf(call)
    const advert =
      store.adverts.find(({ id }) => id === Number(call.data.adv_id)) ?? refuse('活动不存在或已结束')
    return { photo: advert.photo, items: advert.products.map(product => productView(store, product)) }
  },

  'client/waimai/shop/product'(call) {
    const isAsked = ({ id }: Product) => id === Number(call.data.product_id)
    // The request is not tied to a store, so the first one that has the product answers for it.
    const store = stores().find(store => store.products.some(isAsked)) ?? refuse('商品不存在或已下架')
    const product = store.products.find(isAsked)!
    // `|| 1` avoids dividing by zero: a product without ratings gets 0, and one with 9 good and 1
    // bad gets 90.
    const good_rate = Math.round((100 * product.good) / (product.good + product.bad || 1))
    return { detail: { ...productView(store, product), good_rate } }
  },

  'client/waimai/shop/checkcart': checkedCart,
}
