// The README's tour, by taps and the browser's back alone. At its end the areas must agree on what was spent.
import type { Page } from '@playwright/test'
import { members } from '../demo/members'
import { tap, tapWith } from './setup/buttons'
import { charged, inPaymentApp } from './setup/payment'
import { counterOn } from './setup/store'
import { expect, test, type App } from './setup/test'

const POST = '今天湖滨公园的晚霞'

const status = (app: App) => app.top.getByRole('heading', { level: 1 }).last()
const counters = (app: App) => app.top.getByRole('group', { name: '我的钱包' }).getByRole('button')

/** Goes back once for each route, which must be the one that shows then. */
async function backThrough(page: Page, ...routes: string[]) {
  for (const route of routes) {
    await page.goBack()
    await expect(page).toHaveURL(url => url.hash.includes(route))
  }
}

async function readPost(page: Page, app: App) {
  await tap(app, '同城生活')
  await tapWith(app, POST)
  await expect(app.top.getByRole('region', { name: '评论' })).toContainText('周六傍晚一起去看晚霞吧')
  await backThrough(page, '/lifes/pages/index/index', '/pages/index/index')
}

async function fillCart(page: Page, app: App) {
  await tap(app, '招牌家常菜')
  await counterOn(page, app).tap('添加秘制酱大骨', '去结算')
}

async function payOrder(page: Page, app: App, amount: string, payRest?: () => Promise<void>) {
  await expect(app.top.getByLabel('应付金额')).toHaveText(amount)
  await tap(app, '立即下单')
  await tap(app, '确认支付')
  await payRest?.()
  await expect(status(app)).toHaveText('商家已接单')
  await backThrough(page, 'order/tjorder', 'shop/shop', '/pages/index/index')
  await tap(app, '订单')
  await expect(app.top.getByRole('article').first()).toContainText(`秘制酱大骨${amount}`)
}

/** One dish at 32.00. */
async function dine(page: Page, app: App, payRest?: () => Promise<void>) {
  await tap(app, '我的')
  await tapWith(app, '到店点餐')
  await app.top.getByRole('radio', { name: 'B2' }).tap()
  await tap(app, '确认开启')
  await counterOn(page, app).tap('添加秘制酱大骨', '去结算', '确认下单')
  await tap(app, '确认支付')
  await payRest?.()
  await expect(status(app)).toHaveText('已支付')
  await backThrough(page, 'dine/order', 'dine/index', 'minecenter')
}

async function exchangeCode(page: Page, app: App, code: string) {
  await tapWith(app, '兑换红包')
  await app.top.getByRole('textbox').fill(code)
  await tap(app, '兑换')
  await expect(app.top.getByRole('textbox')).toBeEmpty()
  await backThrough(page, 'minecenter')
  await tap(app, '我的')
}

async function readLogAndGoHome(page: Page, app: App, newest: RegExp) {
  await counters(app).first().tap()
  await expect(app.top).toContainText(newest)
  await backThrough(page, 'minecenter')
  await tap(app, '首页')
  await expect(app.top.getByRole('button', { name: '同城生活' })).toBeVisible()
}

test('a guest is asked to sign in at the checkout, and pays what the balance lacks', async ({
  page,
  app,
}) => {
  const payRest = () => inPaymentApp(page, '支付成功')
  await app.open()
  await readPost(page, app)
  await fillCart(page, app)
  await expect(page.getByLabel('密码')).not.toBeEmpty()
  await page.getByRole('button', { name: '登录' }).tap()
  await payOrder(page, app, '¥31.00', payRest)
  await dine(page, app, payRest)
  await exchangeCode(page, app, 'WEEKEND')

  await expect(counters(app)).toHaveText([/^0\.00\s*余额/, /^4\s*红包/, /^2\s*优惠券/, /^860\s*积分/])
  await readLogAndGoHome(page, app, /全部明细\s*支付订单\(10001\)[^支]*-20\s*支付订单\(1004\)/)
  expect(charged()).toEqual([1100, 3200])
})

test('a member with a delivery card pays all from the balance', async ({ page, app }) => {
  await app.signIn(members()[1])
  await app.open()
  await readPost(page, app)
  await fillCart(page, app)
  await payOrder(page, app, '¥29.00')
  await dine(page, app)
  await exchangeCode(page, app, 'LUMETRA')

  await expect(counters(app)).toHaveText([/^439\.00\s*余额/, /^2\s*红包/, /^0\s*优惠券/, /^3200\s*积分/])
  await readLogAndGoHome(page, app, /全部明细\s*支付订单\(900004\)[^支]*-32\s*支付订单\(10001\)[^支]*-29/)
  expect(charged()).toEqual([])
})
