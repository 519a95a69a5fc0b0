// With a host whose own screens cover the page.
import type { Page, Route } from '@playwright/test'
import { members, openSession, sessions } from '../../demo/members'
import { order, payInApp } from '../../demo/orders/shopper'
import { routeTo } from '../../src/kit/navigation/route'
import { button } from '../setup/buttons'
import { description, openComposer } from '../setup/compose'
import { coveringHost } from '../setup/host'
import { answerQuestion, MAYBE_SENT } from '../setup/payment'
import { expect, test, type App } from '../setup/test'

const MEMBERS_PAGES = [
  '/waimai/pages/order/orderdetails?order_id=1001',
  '/lifes/pages/message/message',
  '/lifes/pages/message/CommentReply',
  '/lifes/pages/message/Praise',
  '/lifes/pages/message/Chat?uid=2',
  '/pages/minepack/balance',
  '/pages/integralactivity/luckydraw',
  '/pages/payment/pay?order_id=1001',
  '/pages/order/orderlist',
]

for (const route of MEMBERS_PAGES) {
  test(`a declined sign-in does not come back by itself: ${route}`, async ({ page, app }) => {
    await page.clock.install()
    await page.addInitScript(() => (localStorage.cuntoken ??= 'ended'))
    const host = await coveringHost(page)
    await app.open(route)
    await page.clock.runFor(5000)
    const { id } = await host.opens('AppLogin')
    await host.close()
    await host.answer(id, 'error', '登录已取消')
    await expect(app.toast).toHaveText('登录已取消')
    await page.clock.runFor(130_000)
    expect(host.times('AppLogin')).toBe(1)
    expect(await page.evaluate('localStorage.cuntoken')).toBeUndefined()
  })
}

test('a sign-in that ends without an answer leaves the button alive', async ({ page, app }) => {
  const host = await coveringHost(page)
  await app.open('/pages/minepack/balance')
  await host.opens('AppLogin')
  await host.close()
  await expect(app.toast).toHaveText('登录已取消')
  await button(app, '重新加载').tap()
  const { id } = await host.opens('AppLogin', 2)
  await host.answer(id, 'success', openSession(members()[0]))
  await host.close()
  await expect(app.top).toContainText('支付订单(1004)')
})

test.describe('paying an order', () => {
  const ORDER_PAGE = '/waimai/pages/order/orderdetails'

  /** Hands a fresh order of 31.00 to the payment app. */
  async function payWithHost(page: Page, app: App) {
    const host = await coveringHost(page)
    const placed = await order()
    placed.member.balance = 0
    await app.signIn()
    const { order_id } = placed
    const cashier = routeTo('/pages/payment/pay', { order_id, rebackurl: routeTo(ORDER_PAGE, { order_id }) })
    await app.open(cashier)
    await button(app, '确认支付').tap()
    const { id, values } = await host.opens('onPayment')
    return { host, id, placed, tellServer: () => payInApp({ data: values[0] }) }
  }

  test('an answer that is lost leads on all the same once the server knows', async ({ page, app }) => {
    const { host, tellServer } = await payWithHost(page, app)
    await tellServer()
    await host.close()
    await expect(app.toast).toHaveText('订单已支付')
    await expect(page).toHaveURL(/#\/waimai.*orderdetails/)
    await page.goBack()
    await expect(page).toHaveURL(/index\/index/)
  })

  test('an answer leads to the order once, however late the code of its page comes', async ({
    page,
    app,
  }) => {
    const late = async (route: Route) => {
      await new Promise(resolve => setTimeout(resolve, 4000))
      await route.continue()
    }
    await page.route('**/OrderPage*.js', late, { times: 1 })
    const { host, id, tellServer } = await payWithHost(page, app)
    await tellServer()
    await host.answer(id, 'success', 'success')
    await host.close()
    await expect(app.top).toContainText('商家已接单')
    await expect(page).toHaveURL(/#\/waimai.*orderdetails/)
  })

  test('a late answer is told, and takes nobody away from what they are writing', async ({ page, app }) => {
    const { host, id } = await payWithHost(page, app)
    await host.close()
    await page.goBack()
    await openComposer(app, '随手拍')
    await description(app).fill('写了很久的话')
    await host.answer(id, 'success', 'success')
    await expect(app.toast).toHaveText('支付成功')
    await page.waitForTimeout(2000)
    await expect(description(app)).toHaveValue('写了很久的话')
  })

  test('an answer leads on from a cashier that was opened again meanwhile', async ({ page, app }) => {
    const { host, id, placed } = await payWithHost(page, app)
    await host.close()
    await app.open(routeTo(ORDER_PAGE, { order_id: placed.order_id }))
    await button(app, '去支付').tap()
    await expect(app.top).toContainText('31.00')
    await page.goBack()
    await page.goForward()
    await expect(app.top).toContainText('31.00')
    await host.answer(id, 'success', 'success')
    await expect(page).toHaveURL(/#\/waimai.*orderdetails/)
  })

  test('after a restart behind the payment app nothing is paid again unasked, and its answer is nobody’s', async ({
    page,
    app,
  }) => {
    const { host, id } = await payWithHost(page, app)
    await page.reload()
    await expect(app.top).toContainText('31.00')
    sessions().clear()
    await button(app, '确认支付').tap()
    await answerQuestion(page, MAYBE_SENT, '确认')
    await host.opens('AppLogin')
    await host.answer(id, 'success', 'success')
    await host.close()
    await expect(app.toast).toHaveText('登录已取消')
    expect(await page.evaluate('localStorage.cuntoken')).toBeUndefined()
  })
})
