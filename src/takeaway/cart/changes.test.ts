import { expect, test } from 'vitest'
import type { CartCheck } from '../store/records'
import { add, dropOverStock, stepLine } from './changes'
import { linesOf, pcate_num, product_num, rowCount } from './counts'
import { getOrderCart, rebuild } from './orderCart'
import type { Variant } from './records'
import { cartOf, discounted, noodles, product, spice, type Filling } from './samples'
import { resetSpecData } from './variant'

const rice = product(12, 2)
const fish = product(13, 40, { sale_type: 1, sale_sku: '3' })
const mild = resetSpecData(noodles, 1)
const hot = resetSpecData(noodles, 1, [1])
const SHORT = '商品库存不足'

// prettier-ignore
test.each<[string, Filling, Variant, number, string, string?]>([
  ['a first unit', [], rice, 1, '12:0:1&'],
  ['a line keeps its place', [[mild, 1], [rice, 1]], mild, 1, '15:7:2&-辣度_微辣,12:0:1&'],
  ['another flavour is another line', [[mild, 1]], hot, 1, '15:7:1&-辣度_微辣,15:7:1&-辣度_特辣'],
  ['the last unit takes the line along', [[rice, 1], [fish, 1]], rice, -1, '13:0:1&'],
  ['minus on nothing', [], rice, -1, ''],
  ['99 is the most, silently', [[rice, 99]], rice, 1, '12:0:99&'],
  ['up to the stock', [[fish, 2]], fish, 1, '13:0:3&'],
  ['beyond the stock', [[fish, 3]], fish, 1, '13:0:3&', SHORT],
  ['stock that fell cuts a plain line', [[fish, 3]], { ...fish, sale_sku: 1 }, -1, '13:0:1&', SHORT],
  ['stock that does not limit', [[rice, 2]], { ...rice, sale_sku: 2 }, 1, '12:0:3&'],
  ['flavours share the stock', [[mild, 2], [hot, 1]], hot, 1, '15:7:2&-辣度_微辣,15:7:1&-辣度_特辣', SHORT],
  ['and so does a line without one', [[mild, 2]], { ...mild, attr_obj: {} }, 2, '15:7:2&-辣度_微辣,15:7:1&', SHORT],
  ['a sold-out spec', [], resetSpecData(noodles), 1, '', SHORT],
  ['minus works above the stock', [[mild, 3]], { ...mild, sale_sku: 1 }, -1, '15:7:2&-辣度_微辣'],
])('%s', (_, filling, goods, delta, order, notice) => {
  const before = cartOf(filling)
  const change = add(before, goods, delta)
  expect([getOrderCart(change.cart), change.notice]).toEqual([order, notice])
  expect(before).toEqual(cartOf(filling))
})

test('choosing a spec leaves the listed product alone', () => {
  const listed = structuredClone(noodles)
  expect(resetSpecData(listed)).toMatchObject({ sku_id: '15-6', sale_sku: 0 })
  expect(listed).toEqual(noodles)
})

test('an empty column of a spec leaves the dish its picture', () => {
  const specs = noodles.specs!.map(spec => ({ ...spec, photo: '' }))
  expect(resetSpecData({ ...noodles, specs }).photo).toBe(noodles.photo)
})

test('a line of the cart list can be stepped, even just after it has gone', () => {
  const cart = cartOf([[hot, 1]])
  const [line] = linesOf(cart)
  expect(stepLine(cart, line!, 1).cart).toEqual(cartOf([[hot, 2]]))
  expect(stepLine(stepLine(cart, line!, -1).cart, line!, 1).cart).toEqual(cart)
})

test('the quota is mentioned once, when it is passed', () => {
  const leg = discounted(1, 9, 15)
  const second = add(cartOf([[leg, 1]], 2), leg, 1)
  const third = add(second.cart, leg, 1)
  const fourth = add(third.cart, leg, 1)
  expect([second, third, fourth].map(change => change.notice)).toEqual([
    undefined,
    '折扣商品限购2份，超出按原价计算',
    undefined,
  ])
})

test('rows, variants and categories find their counts', () => {
  const tofu = product(20, 8, { specification: spice, cate_str: '4,44' })
  // prettier-ignore
  const cart = cartOf([[mild, 2], [hot, 1], [rice, 5], [resetSpecData(tofu), 4]])
  expect([noodles, rice, fish, tofu].map(row => rowCount(cart, row))).toEqual([3, 5, 0, 0])
  expect([mild, hot, resetSpecData(tofu)].map(variant => product_num(cart, variant))).toEqual([2, 1, 4])
  expect(['hot', 3, '4', 44, 'must'].map(id => pcate_num(cart, id))).toEqual([3, 5, 7, 4, 0])
})

test('a list with less stock than the cart holds drops those lines', () => {
  // prettier-ignore
  const cart = cartOf([[rice, 3], [{ ...mild, attr_obj: {} }, 2], [hot, 1]])
  const fewer = { ...noodles, specs: [{ ...noodles.specs![1]!, sale_sku: 1 }] }
  const after = (...products: Variant[]) => {
    const change = dropOverStock(cart, products)
    return [getOrderCart(change.cart), change.notice]
  }
  expect(after(fewer)).toEqual(['12:0:3&', '面(大碗)库存发生变化'])
  expect(after(fewer, { ...rice, sale_type: 1, sale_sku: 2 })).toEqual(['', '菜12库存发生变化'])
  const enough = [{ sale_sku: 2 }, { sale_type: 1, sale_sku: 3 }, { sale_type: 1, sale_sku: undefined }]
  expect(dropOverStock(cart, [noodles, ...enough.map(stock => ({ ...rice, ...stock }))]).cart).toBe(cart)
})

test.each(['15:7&-辣度_特辣', 'x-15:7&-辣度_特辣', '15:7:9&-辣度_特辣'])(
  'the check rebuilds the line %s',
  cartkey => {
    // prettier-ignore
    const sent = cartOf([[fish, 3], [mild, 3], [rice, 1]])
    const items = [
      { ...noodles, ...noodles.specs![1], price: '15.00', prices: '30.00', num: '2', cartkey },
      { ...rice, num: 1, cartkey: '12:0' },
    ]
    const { cart, notice } = rebuild(sent, { errmsgs: ['鱼已售罄', '面仅剩2份'], items })
    expect([getOrderCart(cart), notice]).toEqual(['15:7:2&-辣度_特辣,12:0:1&', '鱼已售罄,面仅剩2份'])
    expect(cart.shop_cart['15-7:辣度:特辣']).toMatchObject({
      title: '面(大碗)',
      prices: '30.00',
      packages: '3.00',
      subtitle: '+特辣',
      attr_obj: { 1: { val: '特辣' } },
    })
    expect(product_num(add(cart, hot, 1).cart, hot)).toBe(3)
  },
)

test('a check that also passes the quota still tells what has gone', () => {
  const leg = { ...discounted(1, 9, 15), num: 3, cartkey: '1:0' }
  expect(rebuild(cartOf([], 2), { errmsgs: ['鱼已售罄'], items: [leg] }).notice).toBe(
    '鱼已售罄,折扣商品限购2份，超出按原价计算',
  )
})

test('a dish becomes a line of its own though its record carries a field of one', () => {
  const dish = { ...rice, package_price: '1', prices: '2.00' }
  expect(linesOf(cartOf([[dish, 2]]))).toMatchObject([{ sku_id: '12-0', packages: '2.00' }])
})

// The server's empty list may be null, or missing beside a message.
test.each<[CartCheck, string]>([
  [{}, '12:0:1&'],
  [{ errmsgs: [] }, '12:0:1&'],
  [{ items: [] }, ''],
  [{ items: null }, ''],
  [{ errmsgs: ['部分商品已下架'] }, ''],
  [{ items: { 1: { ...rice, num: 2, cartkey: '12:0' } } }, '12:0:2&'],
])('the check %j leaves "%s" in the cart', (check, left) => {
  expect(getOrderCart(rebuild(cartOf([[rice, 1]]), check).cart)).toBe(left)
})

test.each(['2-3人份', '大_小', '酸&辣'])('the check gives back the value %s as it was sent', portion => {
  const pot = product(16, 60, { specification: [{ key: '份量', val: [portion] }, ...spice] })
  const sent = cartOf([[resetSpecData(pot), 2]])
  const order = `16:0:2&-份量_${portion}-辣度_微辣`
  const cartkey = order.replace(':2&', '&')
  const { cart } = rebuild(sent, { items: [{ ...pot, photo: '', num: 2, cartkey }] })
  expect(getOrderCart(cart)).toBe(order)
  expect(linesOf(cart)).toMatchObject([{ subtitle: `+${portion}+微辣`, photo: pot.photo }])
})
