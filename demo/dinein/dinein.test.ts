/*
 * Takes table orders through the calls that the app uses, and checks refusals, ownership and what
 * happens to the balance. Orders, stock and balances are shared state, hence the reset before each
 * test.
 */
import { beforeEach, expect, test } from 'vitest'
import { members } from '../members'
import { askAs, payInApp } from '../orders/shopper'
import { resetCity } from '../protocol/state'
import { entriesOf } from '../wallet/ledger'

beforeEach(resetCity)

/** One dish at 32.00. Member 1 holds 20.00. */
const MEAL = { shop_id: 1, desk_id: 101, products: '10001:0:1&', people_number: 2, intro: '' }

const create = (changes = {}, uid = 1) => askAs(uid, 'client/dinein/order/create', { ...MEAL, ...changes })

// Each row spoils one order. Desk 401 exists, but belongs to store 4, so store 1 does not know it.
test.each([
  [{ people_number: 0 }, '请填写正确的用餐人数'],
  [{ people_number: '' }, '请填写正确的用餐人数'],
  [{ desk_id: 401 }, '桌号不存在'],
  [{ products: '10004:0:4&' }, '清蒸鲈鱼仅剩3份'],
  [{ shop_id: 4, desk_id: 401, products: '40004:0:1&' }, '请先选择必点商品'],
])('%j is refused', async (changes, message) => {
  expect((await create(changes)).message).toBe(message)
})

test('a cancelled order gives back a part payment, and the payment app then takes nothing', async () => {
  const { data: order } = await create()
  const trade = await askAs(1, 'client/payment/order', { ...order, code: 'alipay', use_money: true })
  // The meal costs 32.00 and the balance holds 20.00, so all of it is taken and 12.00 is left for
  // the payment app.
  expect(members()[0].balance).toBe(0)
  await askAs(1, 'client/dinein/order/cancel', order)
  expect(members()[0].balance).toBe(2000)
  expect((await payInApp(trade)).message).toBe('订单已取消')
})

test('an order is charged once, cannot be cancelled then, and is nobody else’s', async () => {
  const { data: order } = await create({}, 2)
  const pay = async (uid: number) =>
    (await askAs(uid, 'client/payment/order', { ...order, code: 'money' })).message
  // The three payments run one after another, so the last one meets an order that is already paid.
  expect([await pay(1), await pay(2), await pay(2)]).toEqual(['订单不存在', '余额支付成功', '订单已支付'])
  expect((await askAs(2, 'client/dinein/order/cancel', order)).message).toBe('订单当前状态不可取消')
  expect(entriesOf(members()[1], 'balance')[0]).toMatchObject({
    change: -3200,
    note: `支付订单(${order.order_id})`,
  })
})
