/*
 * Checks the stores mostly by sending calls through `ask`, and checks cart sums, stock and
 * refusals by using the cart functions directly. Expected ids, prices and stocks come from the
 * sample stores, so a change to a sample can break a test here. The city's state is shared, so it
 * is reset before each test; otherwise taken stock or an added customer would leak into the next
 * one.
 */
import { beforeEach, expect, test } from 'vitest'
import { at } from '../map/places'
import { members, openSession } from '../members'
import { ask } from '../protocol/ask'
import { resetCity } from '../protocol/state'
import { cartLines, returnStock, takeStock } from './cart'
import { largeStore } from './large'
import { findStore } from './stores'

beforeEach(resetCity)

const detail = async (shop_id: number, asker = {}) =>
  (await ask('client/waimai/shop/detail', { shop_id }, asker)).data.detail
const all = (records: Record<string, unknown>[], name: string) => records.map(record => record[name])
const checked = async (products: string) =>
  (await ask('client/waimai/shop/checkcart', { shop_id: 1, products })).data

test('the cart check cuts to the stock, drops what is sold out or gone, and keeps the rest', async () => {
  // A cart line is product, spec and count, then `&` and the chosen attributes. Spec 0 is used for
  // goods ordered without a spec.
  const noodles = '10014:100142:2&-辣度_微辣-香菜_要香菜'
  const { errmsgs, items } = await checked(
    `10004:0:5&,10003:100031:1&,${noodles},10009:0:1&-口味_苦口,99:0:1&`,
  )
  // The last two lines, 10009 and 99, share a single message, so five lines give three.
  expect(errmsgs).toEqual(['清蒸鲈鱼仅剩3份', '十三香小龙虾(一斤装)已售罄', '部分商品已下架'])
  expect(items).toMatchObject([
    { cartkey: '10004:0&', num: 3, sale_type: '1', sale_sku: 3 },
    {
      cartkey: '10014:100142&-辣度_微辣-香菜_要香菜',
      num: 2,
      spec_name: '大碗',
      price: '22.00',
      oldprice: '22.00',
    },
  ])
})

test('lines of one spec share its stock, which is taken whole or not at all and can be given back', async () => {
  const kitchen = findStore(1)
  const lines = cartLines(kitchen, '10003:100033:1&,10004:0:2&')
  takeStock(lines)
  // Of 3 in stock 2 are taken. The first line gets the remaining 1 and the second, for the same
  // spec, is dropped.
  expect(all((await checked('10004:0:1&,10004:0:1&')).items, 'num')).toEqual([1])
  expect(() => takeStock(lines)).toThrow()
  // The failed second take needed 2 of 10004 with 1 left. The other line had enough, yet its stock
  // is still 4, so nothing was taken for it either.
  expect(lines.map(({ spec }) => spec.stock)).toEqual([4, 1])
  returnStock(lines)
  expect(lines.map(({ spec }) => spec.stock)).toEqual([5, 3])
})

test('the discount quota goes to the units that save the most', () => {
  // Quota 2. Curry 16 for 20, drumstick 9 for 15, rice 2.
  const lines = cartLines(findStore(1), '10008:0:2&,10017:0:3&,10006:0:1&')
  // The drumstick saves 6 and takes the first place, one curry saves 4 and takes the second. The
  // other curry is charged in full: 16 + 20 = 36. Three portions of rice make 6.
  expect(lines.map(line => line.amount)).toEqual([36_00, 6_00, 9_00])
})

// Among these are an empty cart, counts of 0, -1 and 100, and a line without its closing `&`. The
// thrown value must have a `body`, so an ordinary TypeError does not pass.
test.each(['', '10001:0:0&', '10001:0:-1&', '10001:0:100&', '10001:0:1', '10005:0:1&', '20001:0:1&'])(
  'the cart "%s" cannot be ordered',
  cart =>
    expect(() => cartLines(findStore(1), cart)).toThrow(expect.objectContaining({ body: expect.anything() })),
)

test('a market sends its goods one section at a time', async () => {
  const { items, firstgroup_items } = await detail(2)
  const load = async (cate_id: string) =>
    (await ask('client/waimai/shop/loadproduct', { shop_id: 2, cate_id })).data.items
  // Top sections come without products; only the first one's groups are sent along, and the rest
  // are fetched by `cate_id`.
  expect(items[0].products).toBeUndefined()
  expect(await load(items[0].cate_id)).toEqual(firstgroup_items)
  expect(firstgroup_items[0].products[0].cate_str).toBe(`${items[0].cate_id},${firstgroup_items[0].cate_id}`)
  const { cate_id } = items[3]
  // A section without subsections is sent as one group that is its own parent.
  expect(await load(cate_id)).toMatchObject([{ cate_id, parent_id: cate_id }])
})

test('a store’s record follows who asks and from where', async () => {
  const token = openSession(members()[0])
  const collect = (status: number, token = '') =>
    ask('client/member/collect/collect', { status, can_id: 8, type: 'waimai' }, { token })
  expect(await collect(1)).toMatchObject({ error: '101' })
  await collect(1, token)
  // Added before the guest asks, to show that a guest still sees the first-order discount while
  // this member no longer does.
  findStore(8).customers.add(members()[0].uid)
  expect(await detail(8)).toMatchObject({ collect: 0, is_distance: '1', is_first: 1, first_youhui: '6.00' })
  const near = { token, position: at(1500, 1300) }
  expect(await detail(8, near)).toMatchObject({
    collect: 1,
    is_distance: '0',
    is_first: 0,
    first_youhui: '0.00',
  })
  await collect(0, token)
  expect(await detail(8, near)).toMatchObject({ collect: 0 })
  expect(await ask('client/waimai/shop/detail', {})).toMatchObject({ error: '211' })
})

// Store 1 has 14 reviews, ten to a page. With `is_null` 1 eleven remain, which leaves one for page
// 2.
test.each([
  [{ page: 1 }, 10],
  [{ page: 2 }, 4],
  [{ page: 3 }, 0],
  [{ page: 2, is_null: 1 }, 1],
  [{ type: 2 }, 2],
  [{ type: 3 }, 6],
])('the reviews for %j are %i', async (query, length) => {
  const { data } = await ask('client/waimai/shop/comments', { shop_id: 1, type: 0, is_null: 0, ...query })
  expect(data.items).toHaveLength(length)
})

// Pages hold six of the 16 stores, and a page past the end is empty rather than refused. `cate_id`
// may come as a list, a number or a string.
test.each([
  [{ order: 'defaulr', cate_id: [] }, '1,2,4,5,6,7'],
  [{ page: 2 }, '8,9,10,11,12,13'],
  [{ page: 3 }, '14,15,16,3'],
  [{ page: 4 }, ''],
  [{ cate_id: 13 }, '4,13,3'],
  [{ cate_id: '1', order: 'sales' }, '1,5,3,7,14,4'],
  [{ pei_filter: 'is_ziti', youhui_filter: 'manjian', order: 'price' }, '6,1,7,10,2,14'],
  [{ feature_filter: 'free_pei' }, '2,8'],
])('the store list for %j is %s', async (query, ids) => {
  const { data } = await ask('client/waimai/shop/shoplist', query)
  expect(all(data.items, 'shop_id').join()).toBe(ids)
})

test('the store list measures from the caller’s position and needs one', async () => {
  const nearest = await ask('client/waimai/shop/shoplist', { order: 'juli' }, { position: at(1620, 1080) })
  // The caller stands at 1080 and the sushi bar at 1180 on the same line, hence 100m.
  expect(nearest.data.items[0]).toMatchObject({ shop_id: '8', juli_label: '100m' })
  // The position must be null here; leaving it out does not count as having none, as the table
  // above shows.
  expect(await ask('client/waimai/shop/shoplist', {}, { position: null })).toMatchObject({ error: '110' })
})

test('a large store is served and searched like any other', async () => {
  const shop_id = largeStore(1000).id
  // Counted through a set, so that repeated ids would fail the test.
  expect(new Set(all((await detail(shop_id)).items[0].products, 'product_id')).size).toBe(1000)
  const search = async (page: number) =>
    (await ask('client/waimai/shop/shop_so', { shop_id, keyword: '00号', page })).data.items
  // Of the numbers 1 to 1000 ten end in 00, which fills page 1 exactly.
  expect([(await search(1)).length, (await search(2)).length]).toEqual([10, 0])
})
