// A release in a plain browser: nobody can pay in an app or share there, and nobody plays it.
import { order } from '../../demo/orders/shopper'
import { routeTo } from '../../src/kit/navigation/route'
import { button } from '../setup/buttons'
import { expect, test } from '../setup/test'

test.use({ build: 'release' })

test('the balance pays an order whole or not at all', async ({ page, app }) => {
  const placed = await order()
  placed.member.balance = 2000
  await app.signIn()
  await app.open(routeTo('/pages/payment/pay', { order_id: placed.order_id }))
  await expect(app.top).toContainText('支付宝支付（还需支付¥11.00）')
  await button(app, '确认支付').tap()
  await expect(app.toast).toHaveText('请在客户端中使用此功能')
  expect([app.sent('client/payment/order'), placed.member.balance]).toEqual([[], 2000])

  placed.member.balance = 5000
  await page.reload()
  await button(app, '确认支付').tap()
  await expect(app.toast).toHaveText('余额支付成功')
  expect([placed.paid, placed.member.balance]).toEqual([true, 1900])
})

for (const [route, name, endpoint] of [
  ['/pages/minepack/charge', '立即充值', 'client/payment/money'],
  ['/lifes/pages/postdetails/postdetails?life_id=1', 'QQ', undefined],
] as const) {
  test(`"${name}" says that it needs the client`, async ({ page, app }) => {
    await app.signIn()
    await app.open(route)
    await button(app, name).tap()
    await expect(app.toast).toHaveText('请在客户端中使用此功能')
    await expect(page.getByRole('dialog')).toBeHidden()
    if (endpoint) expect(app.sent(endpoint)).toEqual([])
  })
}
