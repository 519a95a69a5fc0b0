import { expect, test } from 'vitest'
import { fillUpGoods, getCoudanProducts } from './fillUp'
import { discounted, noodles, product, spice } from './samples'

const simple = [
  product(30, 5, { is_spec: null, is_discount: undefined, sale_sku: null }),
  product(4, 12),
  product(21, 4.5),
  product(9, 5.01),
]
const unfit = [
  noodles,
  discounted(1, 1, 2),
  product(2, 1, { sale_sku: 0 }),
  product(3, 1, { specification: spice }),
]
const items = [
  { cate_id: 'hot', title: '热销', products: [product(5, 1)] },
  { cate_id: '7', title: '小菜', products: [...simple, ...unfit] },
  { cate_id: 8, title: '主食', products: simple },
  { cate_id: '9', title: '空的' },
]

test.each([
  ['waimai', '5.00', '21,30'],
  ['waimai', '100.00', '21,30,9,4'],
  ['waimai', '0', ''],
  ['market', '1.00', '15,4'],
])('a store of the kind %s fills a gap of %s with %s', (tmpl_type, gap, ids) => {
  const goods = fillUpGoods({ tmpl_type, items, cou_items: [product(4, 12), noodles] })
  expect(
    getCoudanProducts(goods, { tmpl_type }, gap)
      .map(row => row.product_id)
      .join(),
  ).toBe(ids)
})
