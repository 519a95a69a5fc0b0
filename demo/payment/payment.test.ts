/*
 * Exercises paying from the member's balance, through payment apps and with both together. A
 * payment has two steps: `pay` asks for it and may open a trade, and `payInApp` later reports that
 * trade as paid, which runs the delivery. Between the two the tests change the order, pay it in
 * another way or end it, then check that money, stock, vouchers and goods move once. Amounts in
 * trades are in cents, those in answers are text such as "11.00".
 */
import { beforeEach, expect, test } from 'vitest'
import { members } from '../members'
import type { Order } from '../orders/records'
import { askAs, order, payInApp } from '../orders/shopper'
import { now, resetCity } from '../protocol/state'
import { trades } from '../trades'
import { cardsOf } from '../wallet/cards'
import { packagePurchases } from '../wallet/packages'
import { packetsOf } from '../wallet/packets'

beforeEach(resetCity)

const pay = ({ member, order_id }: Order, code: string, use_money = false) =>
  askAs(member.uid, 'client/payment/order', { order_id, code, use_money })
/**
 * Asks as member 1, so it suits that member's orders alone.
 */
const cashier = async ({ order_id }: Order) => (await askAs(1, 'client/payment/orderinfo', { order_id })).data
const balance = async (uid = 1) => (await askAs(uid, 'client/member/info')).data.money
/**
 * The amounts that apps really took. A trade whose delivery was refused must not appear here.
 */
const takenByApps = () => [...trades().values()].filter(trade => trade.paid).map(trade => trade.amount)

test('a part payment takes the balance once, and only one of its trades can be paid', async () => {
  const dinner = await order()
  expect((await pay(dinner, 'money')).message).toBe('余额不足')
  // Opened for the full 31.00, before any balance is held. The next call holds the 20.00 and
  // leaves 11.00, so this trade's amount no longer fits.
  const whole = await pay(dinner, 'alipay')
  const first = await pay(dinner, 'alipay', true)
  const second = await pay(dinner, 'wxpay', true)
  expect(await cashier(dinner)).toMatchObject({ order: { amount: '11.00', money: '20.00' }, money: '0.00' })

  expect((await payInApp(whole)).message).toBe('订单金额已变化，请重新支付')
  expect((await payInApp(second)).error).toBe('0')
  // The amount still fits here, but the check for a paid order comes first.
  expect((await payInApp(first)).message).toBe('订单已支付')
  expect(takenByApps()).toEqual([11_00])
  expect(dinner).toMatchObject({ stage: 'preparing', paid: true, fromBalance: 20_00 })
})

test('two taps pay once from the balance, and a trade opened before is void', async () => {
  const dinner = await order({ addr_id: 4 }, 2)
  const trade = await pay(dinner, 'wxpay', true)
  // The balance covers the whole order, so `use_money` holds nothing and the trade is for all of
  // it.
  expect(await balance(2)).toBe('500.00')

  const answers = await Promise.all([pay(dinner, 'money'), pay(dinner, 'money')])
  // Sorted, because either of the two taps may win. One payment of 31.00 turns 500.00 into 469.00.
  expect(answers.map(({ error }) => error).sort()).toEqual(['0', '211'])
  await payInApp(trade)
  expect([await balance(2), takenByApps()]).toEqual(['469.00', []])
})

test.each([
  ['cancelled', ({ order_id }: Order) => askAs(1, 'client/waimai/order/chargeback', { order_id })],
  ['expired', (placed: Order) => (placed.deadline = now())],
])('a %s order gives everything back, once, and takes no more money', async (stage, end) => {
  const choices = { products: '10004:0:3&', hongbao_id: 1, coupon_id: 1, pcard_id: 1 }
  const fish = await order(choices)
  const trade = await pay(fish, 'alipay', true)
  // The first order took the last of the stock and holds its vouchers, so each of these must fail
  // while it is open.
  await expect(order(choices)).rejects.toThrow('已售罄')
  await expect(order({ hongbao_id: 1 })).rejects.toThrow('红包不可用')
  await expect(order({ coupon_id: 1 })).rejects.toThrow('优惠券不可用')

  await end(fish)
  expect((await payInApp(trade)).error).toBe('211')
  // Refused before the balance is held; otherwise the 20.00 would be gone again.
  expect((await pay(fish, 'alipay', true)).error).toBe('211')
  // Ending it a second time must not return anything twice. Doubled stock would show below, where
  // a new order has to bring it back to exactly 0.
  await end(fish)
  expect([fish.stage, await balance(), cardsOf(fish.member)]).toEqual([stage, '20.00', []])
  expect((await order(choices)).lines[0]?.spec.stock).toBe(0)
})

test('the cashier counts down to the deadline', async () => {
  const dinner = await order()
  // A lower bound, since the clock runs on during the test.
  expect((await cashier(dinner)).order.pay_ltime).toBeGreaterThan(895)
  dinner.deadline = now() - 5
  expect((await cashier(dinner)).order.pay_ltime).toBe(0)
})

test('a card and a package bought with an order arrive when it is paid, used once', async () => {
  const dinner = await order({ pcard_id: 1, hongbao_package_id: 1 })
  const { member } = dinner
  const held = () => [
    cardsOf(member).map(card => card.uses.length),
    packetsOf(member).length,
    packagePurchases().length,
  ]
  const trade = await pay(dinner, 'wxpay')
  expect(held()).toEqual([[], 3, 0])
  await payInApp(trade)
  // The package brings four packets and the order uses one of them, so 3 become 6. The new card
  // already has one use, by this same order.
  expect(held()).toEqual([[1], 6, 1])
})

test('cards, packages and coins are handed over only against money', async () => {
  const [member] = members()
  const goldBefore = member.gold
  await askAs(1, 'client/payment/hbPackage', { code: 'money', package_id: '1' })
  // The package costs 12.00 of the 20.00. The 8.00 left cannot pay for the card at 10.00, hence
  // the refusal that follows.
  expect([await balance(), packetsOf(member).length]).toEqual(['8.00', 7])

  expect((await askAs(1, 'client/payment/peicard', { code: 'money', card_id: '1' })).message).toBe('余额不足')
  const card = await askAs(1, 'client/payment/peicard', { code: 'alipay', card_id: '1' })
  const coins = await askAs(1, 'client/payment/lifeGold', { code: 'wxpay', set_id: '1' })
  expect([cardsOf(member).length, member.gold - goldBefore]).toEqual([0, 0])
  await payInApp(card)
  // The coins' answer nests its payment parameters, so they are wrapped here in the shape that
  // `payInApp` takes.
  await payInApp({ data: coins.data.jsApiParameters })
  expect([cardsOf(member).length, member.gold - goldBefore, takenByApps()]).toEqual([1, 60, [10_00, 6_00]])
})
