/*
 * Runs checkouts through the calls themselves and checks prices, refusals, proposals and delivery
 * times. The price table compares a basket's total in the preview, at the cashier and as the sum
 * of the order page's rows, and the three have to agree to the cent. The refusal cases also make
 * sure that no order is left behind. Orders use up cards and first-order discounts, so the city is
 * reset before each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { now, resetCity } from '../protocol/state'
import { orders } from './orders'
import { askAs, DINNER, order } from './shopper'

beforeEach(resetCity)
// One test below sets the date; putting it back after every test keeps it from the others even
// when that test fails.
afterEach(() => void vi.useRealTimers())

/**
 * The preview reads is_ziti and the creation pei_type, so both go along to make the same choice in
 * either call.
 */
const PICK_UP = { is_ziti: 1, pei_type: 3 }
/**
 * Turns yuan text into cents, rounding each amount before adding: '1.10' times 100 is
 * 110.00000000000001 in floating point. A missing amount counts as nothing.
 */
const cents = (...amounts: (string | undefined)[]) =>
  amounts.reduce((sum, amount = '0') => sum + Math.round(Number(amount) * 100), 0)

// prettier-ignore
test.each<[string, object, number, number?]>([
  ['a tier: 32 + 1 - 5 + 3', {}, 31_00],
  ['packing counts towards a tier: 29 + 2 - 5 + 3', { products: '10009:0:1&,10012:0:1&' }, 29_00],
  ['the highest tier only: 96 + 3 - 18 + 3', { products: '10001:0:3&' }, 84_00],
  ['the quota goes to the larger saving, and no tier: 20 + 2 × 9 + 15 + 4 + 3', { products: '10008:0:1&,10006:0:3&' }, 60_00],
  ['packet and coupon: 31 - 5 - 3', { hongbao_id: 1, coupon_id: 1 }, 23_00],
  ['add-ons reach no tier: 24 + 2 + 3, and 2 × 4 + 2', { products: '10009:0:1&,10013:0:1&', hg_products: '10018:2,10020:0' }, 39_00],
  ['a card bought along, no more off than the fee: 31 + 25 - 3', { pcard_id: 2 }, 53_00],
  ['a package bought along: 31 + 12 - 5', { hongbao_package_id: 1 }, 38_00],
  ['a held card: 31 - 2', { addr_id: 4, peicard_id: 1 }, 29_00, 2],
  ['a held and a bought card do not add up: 31 + 10 - 2', { addr_id: 4, peicard_id: 1, pcard_id: 1 }, 39_00, 2],
  ['pick-up has no fee, minimum or card: 2 + 0.50', { ...PICK_UP, products: '10017:0:1&', pcard_id: 1, addr_id: 3 }, 2_50],
  ['goods cost a cent at least: 0.01 + 12', { ...PICK_UP, products: '10017:0:1&', hongbao_package_id: 1 }, 12_01],
  ['cash takes no packet, coupon or package', { online_pay: 0, hongbao_id: 1, coupon_id: 1, hongbao_package_id: 1 }, 31_00],
  ['first order, then the tier: 45 - 3 - 4 + 2', { shop_id: 6, products: '60002:0:3&', addr_id: 4 }, 40_00, 2],
  ['a sample order there was the first: 45 - 4 + 2', { shop_id: 6, products: '60002:0:3&' }, 43_00],
  ['first order beats the tier: 52 + 2 - 8 + 5', { shop_id: 7, products: '70001:0:2&' }, 51_00],
  ['the tier beats first order: 78 + 3 - 15 + 5', { shop_id: 7, products: '70001:0:3&' }, 71_00],
])('%s', async (_, choices, total, uid = 1) => {
  const info = (await askAs(uid, 'client/waimai/order/preinfo', { ...DINNER, ...choices })).data
  expect(cents(info.amount, info.huangou_amount)).toBe(total)

  const { order_id } = await order(choices, uid)
  const cashier = (await askAs(uid, 'client/payment/orderinfo', { order_id })).data
  expect(cents(cashier.order.amount)).toBe(total)

  // Whoever adds up the rows of the order's page arrives at the same figure.
  const { detail } = (await askAs(uid, 'client/waimai/order/detail', { order_id })).data
  const rows: { product_prices: string }[] = detail.products.flatMap((basket: { product: [] }) => basket.product)
  const off = cents(...detail.youhui.map((row: { amount: string }) => row.amount))
  // Goods are listed at their price before discounts, so the savings still have to come off: in
  // the first case 32 + 3 + 1 - 5 = 31.
  expect(cents(...rows.map(row => row.product_prices), detail.freight, detail.package_price) - off).toBe(total)
  expect(off).toBe(cents(info.total_youhui))
})

test.each([
  [{ products: '' }, '请先选择商品'],
  [{ products: '10001:0:-1&' }, '商品参数错误'],
  [{ products: '10013:0:1&' }, '还差9.00元起送'],
  [{ products: '10004:0:4&' }, '清蒸鲈鱼仅剩3份'],
  [{ shop_id: 3, products: '30002:0:1&' }, '商家已打烊，暂不接单'],
  [{ shop_id: 4, products: '40004:0:2&' }, '请先选择必点商品'],
  [{ shop_id: 5, products: '50004:0:1&', ...PICK_UP }, '商家不支持到店自提'],
  [{ shop_id: 7, products: '70001:0:1&', online_pay: 0 }, '商家不支持货到付款'],
  [{ addr_id: 0 }, '请选择一个配送地址'],
  [{ addr_id: 3 }, '该地址不在配送范围'],
  [{ addr_id: 4 }, '地址不存在或已删除'],
  [{ hongbao_id: 3 }, '未达到红包的使用金额'],
  [{ hongbao_id: 4 }, '红包不可用'],
  [{ hongbao_id: 5 }, '红包不可用'],
  [{ coupon_id: 2 }, '未达到优惠券的使用金额'],
  [{ shop_id: 7, products: '70001:0:2&', coupon_id: 1 }, '优惠券不可用'],
  [{ peicard_id: 1 }, '配送会员卡不可用'],
  [{ hg_products: '10018:-1' }, '换购参数错误'],
  [{ hg_products: '10018:6' }, '每种换购商品限购5份'],
  [{ hg_products: '10001:1' }, '换购商品不存在'],
  [{ pei_time: now() - 60 }, '所选时间已不可用，请重新选择'],
])('%o makes no order', async (choices, message) => {
  // Counted first because the city has sample orders of its own.
  const before = orders().length
  await expect(order(choices)).rejects.toThrow(message)
  expect(orders()).toHaveLength(before)
})

const open = async (uid: number, cart = {}) =>
  (await askAs(uid, 'client/waimai/order/order', { shop_id: 1, products: DINNER.products, ...cart })).data

test('the opening proposes an address in range and marks what can be used', async () => {
  // The request names no address, so the one in the answer is the checkout's own proposal. The
  // third packet is listed although this cart cannot use it.
  expect(await open(1)).toMatchObject({
    m_addr: { addr_id: '1' },
    hongbao_list: [{ is_canuse: 1 }, { is_canuse: 1 }, { is_canuse: 0 }],
    coupons: [{ coupon_id: '1' }],
    have_peicard: 0,
  })
  // Nobody lives in this store's range, and the cart is only enough for pick-up.
  expect(await open(1, { shop_id: 8, products: '80003:0:1&' })).toMatchObject({ m_addr: { addr_id: 0 } })
})

test('a card helps so many times a day, and a cancelled order does not count', async () => {
  const withCard = () => order({ addr_id: 4, peicard_id: 1 }, 2)
  const first = await withCard()
  await withCard()
  const third = await withCard()
  // The card takes 2.00 off twice a day. The third order still names it and goes through, but at
  // the full 31.00.
  expect([first.bill.total, third.bill.total]).toEqual([29_00, 31_00])
  // Cancelling gives one of the two uses back, so the next opening proposes the card again.
  await askAs(2, 'client/waimai/order/chargeback', { order_id: first.order_id })
  expect(await open(2)).toMatchObject({ peicard_id: '1', peicard_amount: '2.00', amount: '29.00' })
})

test('the first-order discount is given once, unless that order is cancelled', async () => {
  const burgers = { shop_id: 7, products: '70001:0:1&' }
  const { order_id } = await order(burgers)
  // The order above used up the 8.00 discount, 32.00 against 24.00; cancelling it brings the
  // discount back.
  expect((await open(1, burgers)).amount).toBe('32.00')
  await askAs(1, 'client/waimai/order/chargeback', { order_id })
  expect((await open(1, burgers)).amount).toBe('24.00')
})

test.each([
  ['22:10', [0, '23:00', '23:30']],
  ['23:50', [0]],
])('the times on offer at %s', async (clock, set_time) => {
  // The last day of January makes the three dates on offer cross into the next month.
  vi.setSystemTime(new Date(`2025-01-31T${clock}`))
  const { day_dates, set_time_date } = await open(1)
  expect(day_dates).toMatchObject([{ date: '2025-01-31' }, { date: '2025-02-01' }, { date: '2025-02-02' }])
  // At 22:10 the half hour at 22:30 is not offered any more and 23:00 comes first; at 23:50
  // nothing but the 0 is left for today.
  expect(set_time_date).toEqual({ set_time, nomal_time: expect.arrayContaining(['11:30']) })
})
