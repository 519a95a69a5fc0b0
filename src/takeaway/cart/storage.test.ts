import { beforeEach, expect, test } from 'vitest'
import { add } from './changes'
import { linesOf } from './counts'
import type { Variant } from './records'
import { discounted, noodles, product } from './samples'
import { forgetAllCarts, forgetCart, openCart, saveCart, storedCarts, storedOrderCart } from './storage'
import { resetSpecData } from './variant'

beforeEach(() => localStorage.clear())

const stored = (key: string) => JSON.parse(localStorage.getItem(key)!)
const rice = product(12, 2)
const fill = (shop_id: number, goods: Variant = rice, units = 1) =>
  saveCart(add(openCart(shop_id, `店${shop_id}`, { quota: 0 }).cart, goods, units).cart)

test('a cart is stored in the shape that others read', () => {
  fill(1, resetSpecData(noodles, 1, [1]), 2)
  // prettier-ignore
  expect(stored('WmECart')).toEqual({ 1: { '15-7:辣度:特辣': {
    sku_id: '15-7', num: 2, product_id: '15', spec_id: '7', cate_id: '3', cate_str: 'hot,4',
    title: '面(大碗)', spec_name: '大碗', subtitle: '+特辣', photo: 'dish.png', shopid: '1', shoptitle: '店1',
    attr_name: ':辣度:特辣', attr_obj: { 0: { key: '辣度', val: '特辣' } },
    price: '14.00', oldprice: '14.00', package: '1.50', prices: '28.00', oldprices: '28.00', packages: '3.00',
    is_discount: '0', is_must: '0', sale_type: '1', sale_sku: 3,
  } } })
})

test('the first title stays, the last quota holds and prices the cart when it is opened', () => {
  fill(1, discounted(2, 9, 15), 3)
  openCart(1, '新名字', { quota: '2' })
  expect(openCart('1').notice).toBe('折扣商品限购2份，超出按原价计算')
  expect(stored('WmECart')[1]['2-0'].prices).toBe('33.00')
  expect([stored('waimai_title_list'), stored('waimai_discount_list')]).toEqual([
    { 1: '店1' },
    { 1: { quota: '2' } },
  ])
})

test('a page that has held its cart for long neither restores nor loses other carts', () => {
  fill(2)
  const { cart } = openCart(1)
  forgetCart(2)
  fill(3)
  saveCart(add(cart, rice, 4).cart)
  expect([1, 2, 3].map(storedOrderCart)).toEqual(['12:0:4&', '', '12:0:1&'])
})

test('the carts of all stores are listed by id and forgotten one by one or together', () => {
  for (const shop_id of [12, 5, 7]) fill(shop_id)
  openCart(6, '只是看看')
  forgetCart(7)
  expect(storedCarts()).toMatchObject([
    { shop_id: '5', title: '店5' },
    { shop_id: '12', products: [{ num: 1 }] },
  ])
  expect(Object.keys(stored('waimai_title_list'))).toEqual(['5', '6', '12'])
  forgetAllCarts()
  expect(Object.keys(localStorage)).toEqual(['waimai_discount_list'])
})

// The small size's old price may stand in the large one's line.
test.each([undefined, '0.00', '14.00'])(
  'a stored line at 180 with the old price %j is worth 180',
  oldprice => {
    const line = { sku_id: '8-0', num: 2, price: '180.00', oldprice }
    localStorage.setItem('WmECart', JSON.stringify({ 1: { '8-0': line } }))
    expect(linesOf(openCart(1).cart).map(line => line.oldprices)).toEqual(['360.00'])
  },
)

test.each([
  ['{oops', ''],
  ['[1]', ''],
  ['{"1":null}', ''],
  ['{"1":"text"}', ''],
  [
    '{"1":{"a":null,"b":{"num":2},"778":{"sku_id":"778","num":1},"8-0":{"sku_id":"8-0","num":0},"9-0":{"sku_id":"9-0","num":"2","attr_obj":[null]}}}',
    '9:0:2&,',
  ],
])('a cart works on top of the stored text %s', (garbage, kept) => {
  for (const key of ['WmECart', 'waimai_title_list', 'waimai_discount_list'])
    localStorage.setItem(key, garbage)
  expect(storedCarts()).toHaveLength(kept ? 1 : 0)
  saveCart(add(openCart(1, '店').cart, rice, 1).cart)
  expect(storedOrderCart(1)).toBe(`${kept}12:0:1&`)
})
