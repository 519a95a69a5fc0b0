import { expect, test } from 'vitest'
import type { ShopContext } from '../store/records'
import { linesOf } from './counts'
import { cartFigures } from './figures'
import { cartOf, discounted, product, spice, type Filling } from './samples'
import { resetSpecData } from './variant'

const tiers = (...pairs: [number, number][]) => ({
  manjian: pairs.map(([order, coupon]) => ({ order_amount: String(order), coupon_amount: String(coupon) })),
})
const shop: ShopContext = {
  shop_id: '1',
  title: '小厨',
  min_amount: '0',
  have_must: '0',
  ...tiers([20, 3], [30, 5]),
}
const first = (first_youhui: number, first_share: string | number | boolean) => ({
  is_first: 1,
  first_youhui,
  support: { first_share },
})

const one = (price: number): Filling => [[product(1, price), 1]]
/** Two at 10, with 1 each for packing. */
const twoBoxed: Filling = [[product(1, 10, { package_price: '1' }), 2]]
const onOffer: Filling = [[discounted(2, 21, 25), 1]]

// The estimate, after it the old total where the bar strikes one through, and the tip line.
// prettier-ignore
test.each<[string, Filling, Partial<ShopContext>, string, string]>([
  ['empty', [], {}, '0.01', '满20元减3元,满30元减5元'],
  ['empty, the first order wins', [], first(4, '0'), '0.01 0.00', ''],
  ['no tiers', one(12), tiers(), '12.00', ''],
  ['below the minimum', one(12.5), { min_amount: '20' }, '12.50', '还差[7.50]元起送,[去凑单]'],
  ['below the first tier', one(12), {}, '12.00', '满20元减3元,还差[8.00]元,[去凑单]'],
  ['between tiers', twoBoxed, {}, '19.00 22.00', '已减3元,再买[8.00]元减5元,[去凑单]'],
  ['exactly on the last tier', one(30), {}, '25.00 30.00', '已减5元'],
  ['packing counts towards a tier', [[product(1, 19, { package_price: 1 }), 1]], tiers([20, 3]), '17.00 20.00', '已减3元'],
  ['a sum that floats miss', [[product(1, 0.1), 1], [product(2, 0.7), 1]], tiers([0.8, 0.3]), '0.50 0.80', '已减0.3元'],
  ['tiers out of order', one(45), tiers([20, 3], [40, 9], [30, 5]), '36.00 45.00', '已减9元'],
  ['tiers are numbers, not texts', one(120), tiers([100, 20], [50, 8]), '100.00 120.00', '已减20元'],
  ['a discount rules tiers out', [...onOffer, ...one(10)], {}, '31.00 35.00', '已减4.00元'],
  ['but not the first order', onOffer, first(5, '0'), '16.00 25.00', '已减9.00元'],
  ['and the minimum comes before it', onOffer, { min_amount: 26 }, '21.00 25.00', '还差[1.00]元起送,[去凑单]'],
  ['the first order beats the tier', twoBoxed, first(4, '0'), '18.00 22.00', '已减4.00元'],
  ['and wins a tie', twoBoxed, first(3, '0'), '19.00 22.00', '已减3.00元'],
  ['the tier beats the first order', one(30), first(4, '0'), '25.00 30.00', '已减5元'],
  ['they are weighed without packing', [[product(1, 29, { package_price: 1 }), 1]], first(4, '0'), '26.00 30.00', '已减4.00元'],
  ['combined, the tier is judged on the rest', twoBoxed, first(4, '1'), '18.00 22.00', '已减3元,再买[8.00]元减5元,[去凑单]'],
  ['the number 0 keeps them apart too', one(40), first(4, 0), '35.00 40.00', '已减5元'],
  ['and so does false', one(40), first(4, false), '35.00 40.00', '已减5元'],
  ['nothing said lets them combine', one(40), first(4, ''), '31.00 40.00', '已减5元'],
  ['the amount counts without the flag', one(40), { ...first(4, '0'), is_first: 0 }, '31.00 40.00', '已减5元'],
  ['never less than a cent', one(3), first(8, '0'), '0.01 3.00', '已减8.00元'],
  ['a market with nothing to fill up', one(12), { tmpl_type: 'market' }, '12.00', '满20元减3元,还差[8.00]元'],
])('%s', (_, filling, terms, amounts, line) => {
  const figures = cartFigures(cartOf(filling), { ...shop, ...terms })
  const tips = figures.footTipArr.map(({ text, accent, after = '' }) => (accent ? `${text}[${accent}]${after}` : text))
  expect(figures.cart_amount + (figures.have_youhui ? ` ${figures.cart_oldamount}` : '')).toBe(amounts)
  expect(tips.join()).toBe(line)
})

const saves5 = discounted(1, 5, 10)
const saves2 = discounted(2, 8, 10)
const saves1 = discounted(3, 9, 10)
const flavoured = (value: number) => resetSpecData({ ...saves5, specification: spice }, 0, [value])

// prettier-ignore
test.each<[string, number, Filling, string]>([
  ['no limit', 0, [[saves5, 9]], '45.00'],
  ['just within', 2, [[saves5, 2]], '10.00'],
  ['a line is split', 2, [[saves5, 3]], '20.00'],
  ['the largest saving first', 2, [[saves2, 2], [saves5, 1]], '18.00 5.00'],
  ['later lines at the old price', 2, [[saves1, 1], [saves2, 2], [saves5, 3]], '10.00 20.00 20.00'],
  ['equal savings in cart order', 2, [[flavoured(1), 1], [flavoured(0), 2]], '5.00 15.00'],
  ['ordinary goods use none', 1, [[product(4, 3, { oldprice: 30 }), 2], [saves1, 1]], '6.00 9.00'],
  ['a unit taken out frees it', 1, [[saves2, 1], [saves5, 1], [saves5, -1]], '8.00'],
])('quota: %s', (_, quota, filling, prices) => {
  expect(linesOf(cartOf(filling, quota)).map(line => line.prices)).toEqual(prices.split(' '))
})

/** Its one spec costs 12 and names no old price, whatever the dish names. */
const bowl = (oldprice: number, is_discount = 0): Filling => {
  const specs = [{ spec_id: 1, spec_name: '碗', price: '12.00', oldprice: '0.00' }]
  return [[resetSpecData(product(1, 9, { oldprice, is_discount, is_spec: 1, specs })), 1]]
}

// prettier-ignore
test.each<[Filling, Partial<ShopContext>, string, string?]>([
  [[], { min_amount: '20.00', have_must: '1' }, '￥20.00起送'],
  [one(19.9), { min_amount: '20' }, '差￥0.10起送'],
  [twoBoxed, { min_amount: '22' }, '去结算', 'handleOrderCreate'],
  [one(5), { min_amount: '20', have_must: '1' }, '请添加必点商品', 'handleMustProduct'],
  [[[product(1, 5, { is_must: 1 }), 1]], { have_must: '1' }, '去结算', 'handleOrderCreate'],
  [one(5), { have_must: undefined }, '去结算', 'handleOrderCreate'],
  [[[product(1, 180, { oldprice: undefined }), 1]], { min_amount: 20 }, '去结算', 'handleOrderCreate'],
  [[[product(1, 180, { oldprice: '0.00' }), 1]], { min_amount: 20 }, '去结算', 'handleOrderCreate'],
  [bowl(9), { min_amount: 12 }, '去结算', 'handleOrderCreate'],
  [bowl(40), { min_amount: 20 }, '差￥8.00起送'],
  [bowl(20, 1), { min_amount: 20 }, '去结算', 'handleOrderCreate'],
])('the button of cart %#', (filling, terms, label, event) => {
  expect(cartFigures(cartOf(filling), { ...shop, ...terms }).button).toEqual({ label, event })
})

test('the fill-up popup is told the gap and what it leads to', () => {
  const market = { ...shop, min_amount: 15, tmpl_type: 'market' }
  const figures = (filling: Filling) => cartFigures(cartOf(filling), market, [product(9, 1)])
  expect(figures(one(12))).toMatchObject({
    couprice: '3.00',
    coutype: 'min_amount',
    footTipArr: [{}, { type: 'coudan' }],
  })
  expect(figures(twoBoxed)).toMatchObject({
    couprice: '8.00',
    coutype: 'manjian',
    cart_num: 2,
    cart_package_price: '2.00',
  })
  expect(figures(one(30))).toMatchObject({ couprice: '0', coutype: 'min_amount' })
})
