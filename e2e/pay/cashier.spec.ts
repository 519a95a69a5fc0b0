import type { Page } from '@playwright/test'
import { members } from '../../demo/members'
import { close, settle } from '../../demo/orders/lifecycle'
import { order, payInApp } from '../../demo/orders/shopper'
import { now } from '../../demo/protocol/state'
import { trades } from '../../demo/trades'
import { cardsOf } from '../../demo/wallet/cards'
import { routeTo } from '../../src/kit/navigation/route'
import { SETTLING } from '../../src/kit/page/timers'
import { answerQuestion, charged, inPaymentApp, MAYBE_PAID, MAYBE_SENT } from '../setup/payment'
import { expect, test, type App } from '../setup/test'
import { hammer, lookFirst } from '../setup/touch'

/** A return route with a query of its own, to a page that calls no server. */
const RETURN = '/pages/payment/friendPay?note=a%26b'
const atReturnPage = (page: Page) => expect(page).toHaveURL(url => url.hash === `#${RETURN}`)
const atHome = (page: Page) => expect(page).toHaveURL(/#\/pages\/index\/index$/)

const button = (app: App) => app.top.getByRole('button', { name: '确认支付' })
const method = (app: App, name: string) => app.top.getByRole('radio', { name })
const comeBack = (page: Page) => page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))

/** The cashier of a fresh order of 31.00, for a member with so many cents. */
async function openOrder(app: App, balance: number, rebackurl = RETURN) {
  const placed = await order()
  placed.member.balance = balance
  await app.signIn()
  await app.open(routeTo('/pages/payment/pay', { order_id: placed.order_id, rebackurl }))
  await expect(app.top.getByText('31.00', { exact: true })).toBeVisible()
  return placed
}

const CARDS_ON_SALE = '/pages/hbtaocan/payvipcard'
const atOwnCards = (page: Page) => expect(page).toHaveURL(/#\/pages\/hbtaocan\/distributionvip$/)

/** The cashier of a delivery card of 10.00, for a member with 20.00. */
async function openPurchase(app: App) {
  await app.signIn()
  await app.open(CARDS_ON_SALE)
  await app.top.getByRole('radio').first().tap()
  await app.top.getByRole('button', { name: '去支付' }).tap()
  await expect(app.top).toContainText('（¥20）')
}

async function openOrderUnseen(app: App) {
  const { member, order_id } = await order()
  member.balance = 5000
  await app.open(routeTo('/pages/payment/pay', { order_id, rebackurl: RETURN }))
}

async function openCardUnseen(app: App) {
  members()[0].balance = 5000
  await app.open(CARDS_ON_SALE)
  await app.top.getByRole('radio').first().tap()
  await app.top.getByRole('button', { name: '去支付' }).tap()
}

test('a balance that just covers the order pays it, and the return page replaces the cashier', async ({
  page,
  app,
}) => {
  const placed = await openOrder(app, 3100)
  await expect(method(app, '余额支付（¥31）')).toBeChecked()
  await expect(app.top).toContainText(/支付剩余14分\d\d秒/)
  await button(app).tap()
  await expect(app.toast).toHaveText('余额支付成功')
  await atReturnPage(page)
  await expect(page.locator('main')).toHaveCount(1)
  expect([placed.paid, placed.member.balance]).toEqual([true, 0])
})

for (const [name, load, pay, open] of [
  ['an order', 'client/payment/orderinfo', 'client/payment/order', openOrderUnseen],
  ['a card', 'client/member/info', 'client/payment/peicard', openCardUnseen],
] as const) {
  test(`until ${name}’s cashier has loaded nothing is paid, and a method chosen meanwhile stands`, async ({
    page,
    app,
  }) => {
    await app.signIn()
    const release = await app.holdNext(load)
    await open(app)
    await page.waitForTimeout(SETTLING)
    await button(app).tap({ force: true })
    await method(app, '微信支付').tap()
    release()
    await expect(app.top).toContainText('（¥50）')
    await expect(method(app, '微信支付')).toBeChecked()
    expect(app.sent(pay)).toEqual([])
    await button(app).tap()
    await expect(page.getByRole('dialog')).toContainText('模拟微信支付')
    expect([app.sent(pay), members()[0].balance]).toEqual([
      [expect.objectContaining({ code: 'wxpay' })],
      5000,
    ])
  })
}

test('whoever goes back while the balance pays finds the order paid', async ({ page, app }) => {
  const { member, order_id } = await order()
  member.balance = 5000
  await app.signIn()
  await app.open(routeTo('/waimai/pages/order/orderdetails', { order_id }))
  const status = app.top.getByRole('heading', { level: 1 })
  await app.top.getByRole('button', { name: '去支付' }).tap()
  await expect(method(app, '余额支付（¥50）')).toBeChecked()

  let arrive!: () => void
  const onItsWay = new Promise<void>(resolve => (arrive = resolve))
  await page.route(/payment.+order$/, route => onItsWay.then(() => route.continue()), { times: 1 })
  await button(app).tap()
  await expect.poll(() => app.sent('client/payment/order')).toHaveLength(1)
  const reloaded = page.waitForResponse(/waimai.+detail/)
  await page.goBack()
  await (await reloaded).finished()
  await expect(status).toHaveText('等待支付')
  arrive()
  await expect(status).toHaveText('商家已接单')
})

test('the balance pays a part, and the app that was sent the rest', async ({ page, app }) => {
  const placed = await openOrder(app, 1250)
  await expect(app.top.getByRole('checkbox', { name: '余额支付（抵扣¥12.5）' })).toBeChecked()
  await expect(method(app, '支付宝支付（还需支付¥18.50）')).toBeChecked()
  await method(app, '微信支付').tap()
  await expect(app.top).toContainText('支付宝支付微信支付（还需支付¥18.50）')

  const release = await app.holdNext('client/payment/order')
  await button(app).tap()
  await method(app, '支付宝支付').tap({ force: true })
  await expect(method(app, '微信支付')).toBeChecked()
  release()
  await expect(page.getByRole('dialog')).toContainText('模拟微信支付')
  await inPaymentApp(page, '支付成功')
  await atReturnPage(page)
  expect([placed.paid, placed.fromBalance, charged()]).toEqual([true, 1250, [1850]])
})

test('the balance is marked as what will pay the rest, once a part has been paid from it', async ({
  page,
  app,
}) => {
  const placed = await openOrder(app, 2000)
  await button(app).tap()
  await inPaymentApp(page, '取消')
  placed.member.balance = 5000
  await comeBack(page)
  await expect(app.top.getByRole('button', { name: '余额支付（抵扣¥20.00）' }).locator('svg')).toHaveCount(2)
  await expect(app.top.getByRole('radio', { checked: true })).toHaveCount(0)
})

test('with the switch off the balance stays whole', async ({ page, app }) => {
  const placed = await openOrder(app, 1250)
  await app.top.getByRole('checkbox').tap()
  await expect(app.top).not.toContainText('还需支付')
  await button(app).tap()
  await inPaymentApp(page, '支付成功')
  await atReturnPage(page)
  expect([placed.member.balance, charged()]).toEqual([1250, [3100]])
})

test('a payment that is cancelled, fails or stays unknown can be tried again', async ({ page, app }) => {
  const placed = await openOrder(app, 2000)
  await button(app).tap()
  await inPaymentApp(page, '取消')
  await expect(app.toast).toHaveText('支付已取消')

  await comeBack(page)
  await expect(app.top.getByRole('button', { name: '余额支付（抵扣¥20.00）' })).toBeDisabled()
  await expect(method(app, '支付宝支付（还需支付¥11.00）')).toBeChecked()

  await lookFirst(page)
  await button(app).tap()
  await inPaymentApp(page, '支付失败')
  await expect(app.toast).toHaveText('支付失败')
  await button(app).tap()
  await inPaymentApp(page, '结果未知')
  await page.getByRole('alertdialog', { name: '支付失败' }).getByRole('button').tap()

  await button(app).tap()
  await answerQuestion(page, MAYBE_PAID, '确认')
  await inPaymentApp(page, '支付失败')
  await expect(app.toast).toHaveText('支付失败')
  await button(app).tap()
  await answerQuestion(page, MAYBE_PAID, '确认')
  await inPaymentApp(page, '支付成功')
  await atReturnPage(page)
  expect([placed.paid, placed.fromBalance, charged()]).toEqual([true, 2000, [1100]])
})

test('back from the payment app, the refused reload does not spoil the host’s success', async ({
  page,
  app,
}) => {
  const told = await app.installHost()
  await openOrder(app, 0)
  const payments = async () => (await told()).filter(([operation]) => operation === 'onPayment')
  await button(app).tap()
  await expect.poll(payments).toHaveLength(1)
  // The host has the payment and may never answer, so the button is live again.
  await page.waitForTimeout(SETTLING)
  await button(app).tap()
  await answerQuestion(page, MAYBE_PAID, '确认')
  await expect.poll(payments).toHaveLength(2)
  const [, id, payload, kind] = (await payments())[1]!
  expect([payload, kind]).toEqual([
    expect.stringMatching(/total_amount=31\.00&sign=demo&sign_type=RSA2$/),
    'alipay',
  ])
  await payInApp({ data: payload })

  await page.clock.install()
  await page.clock.pauseAt(Date.now() + 60_000)
  const release = await app.holdNext('client/payment/orderinfo')
  await comeBack(page)
  await page.evaluate(`plugintest.answer('${id}', 'success', 'success')`)
  const refused = page.waitForResponse(/orderinfo/)
  release()
  await (await refused).finished()
  await button(app).tap()
  await expect(app.toast).toHaveText('支付成功')
  expect(app.sent('client/payment/order')).toHaveLength(2)
  await page.clock.runFor(1500)
  await atReturnPage(page)
})

test('an answer with nothing for the payment app ends the payment only if the server has the order as paid', async ({
  page,
  app,
}) => {
  const placed = await openOrder(app, 0)
  const nothing = { error: '0', message: '', data: [] }
  await app.answerNext('client/payment/order', nothing)
  await button(app).tap()
  await expect(app.toast).toHaveText('支付失败')

  settle(placed)
  await page.waitForTimeout(SETTLING)
  await app.answerNext('client/payment/order', nothing)
  await button(app).tap()
  await expect(app.toast).toHaveText('订单已支付')
  await atReturnPage(page)
})

test('the deadline passes while the phone sleeps', async ({ page, app }) => {
  await page.clock.install()
  const placed = await openOrder(app, 5000)
  await page.clock.fastForward('10:00')
  await expect(app.top).toContainText('支付剩余04分')
  await page.clock.fastForward('05:00')
  await expect(app.top).toContainText('支付已超时')
  await expect(button(app)).toBeDisabled()

  placed.deadline = now()
  await page.reload()
  await expect(app.top).toContainText('支付已超时')
  await expect(button(app)).toBeDisabled()
})

test('a payment never leads on to a web page, which could look like a part of it', async ({ page, app }) => {
  await openOrder(app, 3100, '/pages/webview/webview?title=再次支付&link=https%3A%2F%2Fsite.test%2F')
  await button(app).tap()
  await atHome(page)
})

test('after a network failure or a refusal there is a way on, and at the end home', async ({ page, app }) => {
  await app.dropNext('client/payment/orderinfo')
  await app.signIn()
  const placed = await order()
  placed.member.balance = 5000
  await app.open(routeTo('/pages/payment/pay', { order_id: placed.order_id, rebackurl: '/no/such/page' }))
  await app.top.getByRole('button', { name: '重新加载' }).tap()
  await expect(method(app, '余额支付（¥50）')).toBeChecked()

  await app.answerNext('client/payment/order', { error: '7', message: '系统繁忙' })
  await button(app).tap()
  await expect(app.toast).toHaveText('系统繁忙')
  await app.dropNext('client/payment/order')
  await button(app).tap()
  await expect(app.toast).toHaveText('网络请求错误')
  await button(app).tap()
  await atHome(page)
  const request = { order_id: String(placed.order_id), code: 'money', use_money: false }
  expect(app.sent('client/payment/order')).toEqual([request, request, request])
  expect(placed.member.balance).toBe(1900)
})

test('an order that has been cancelled meanwhile shows why it cannot be paid, and the cashier leads on', async ({
  page,
  app,
}) => {
  const placed = await openOrder(app, 5000)
  close(placed, 'cancelled')
  await button(app).tap()
  await expect(app.toast).toHaveText('订单已取消')
  await atReturnPage(page)
  expect(placed.member.balance).toBe(5000)
})

test('a burst of taps on the way to the cashier buys nothing', async ({ page, app }) => {
  await app.signIn()
  await app.open(CARDS_ON_SALE)
  await app.top.getByRole('radio').first().tap()
  await hammer(page, app.top.getByRole('button', { name: '去支付' }))
  await expect(method(app, '余额支付（¥20）')).toBeChecked()
  expect(app.sent('client/payment/peicard')).toEqual([])
})

test('a card is bought once, however often the button is tapped', async ({ page, app }) => {
  const title = 'A&B #1 100% %26'
  await page.clock.install()
  const items = [{ card_id: '1', amount: '10.00', title }]
  await app.answerNext('client/member/peicard/peicard', { error: '0', data: { items } })
  await openPurchase(app)
  await expect(app.top).toContainText(`10.00${title}`)
  await page.clock.pauseAt(Date.now() + 60_000)

  const release = await app.holdNext('client/payment/peicard')
  await button(app).tap()
  await button(app).tap()
  release()
  await expect(app.toast).toHaveText('余额支付成功')
  await page.clock.runFor(1999)
  await button(app).tap()
  await page.clock.runFor(1)
  await atOwnCards(page)
  expect(app.sent('client/payment/peicard')).toEqual([{ code: 'money', card_id: '1' }])
  expect([cardsOf(members()[0]).length, members()[0].balance]).toEqual([1, 1000])
})

test('a cashier that is opened again while the balance pays buys no second card', async ({ page, app }) => {
  await openPurchase(app)
  const release = await app.holdNext('client/payment/peicard')
  await button(app).tap()
  await expect.poll(() => app.sent('client/payment/peicard')).toHaveLength(1)
  await page.goBack()
  await app.top.getByRole('button', { name: '去支付' }).tap()
  await expect(method(app, '余额支付（¥10）')).toBeChecked()
  await lookFirst(page)
  await button(app).tap()
  await expect(app.toast).toHaveText('上一次提交还没有结果，请稍后再试')
  release()
  await expect(app.toast).toHaveText('上一笔已由余额支付')
  await button(app).tap()
  await atOwnCards(page)
  expect(app.sent('client/payment/peicard')).toHaveLength(1)
})

test('whoever goes back for another card is asked to pay for that one alone', async ({ page, app }) => {
  await openPurchase(app)
  await method(app, '支付宝支付').tap()
  const release = await app.holdNext('client/payment/peicard')
  await button(app).tap()
  await expect.poll(() => app.sent('client/payment/peicard')).toHaveLength(1)
  await page.goBack()
  await app.top.getByRole('radio').nth(1).tap()
  await app.top.getByRole('button', { name: '去支付' }).tap()
  await expect(app.top).toContainText('25.00')
  const answered = page.waitForResponse(/payment.+peicard/)
  release()
  await (await answered).finished()
  await method(app, '微信支付').tap()
  await button(app).tap()
  await inPaymentApp(page, '支付成功')
  await expect.poll(charged).toEqual([2500])
})

test('an address sets no price: after a link or a reload the seller takes the cashier’s place', async ({
  page,
  app,
}) => {
  const sellers = { peicard: '配送月卡', hbpackage: '立即购买 ¥12.00' }
  await app.signIn()
  for (const [from, onSale] of Object.entries(sellers)) {
    const order = JSON.stringify({ from, card_id: 2, package_id: 1, amount: '0.01', title: '红包验证' })
    await app.open(routeTo('/pages/payment/payTwo', { order }))
    await expect(app.top).toContainText(onSale)
    await expect(app.top).not.toContainText('0.01')
  }

  await openPurchase(app)
  await page.reload()
  await expect(page).toHaveURL(url => url.hash === `#${CARDS_ON_SALE}`)
  await expect(app.top).toContainText('配送月卡')
})

test.describe('in the chat app’s browser', () => {
  test.use({ userAgent: 'Mozilla/5.0 (Linux; Android 13) MicroMessenger/8.0' })

  const GOLD = { fromPay: 'outside', code: 'wxpay', set_id: '1', in_weixin: '1' }
  const payNow = (app: App) => app.top.getByRole('button', { name: '立即支付' }).tap()

  async function open(app: App, query: Record<string, string>) {
    await app.signIn()
    await app.open(routeTo('/pages/payment/wxjspay', query))
  }

  /** A bridge that gives these results in turn, and keeps what it was handed in `handed`. */
  const installBridge = (page: Page, ...results: string[]) =>
    page.addInitScript(results => {
      const handed: unknown[] = []
      const wxjspay = (parameters: unknown, done: (result?: string) => void) =>
        done(results[handed.push(parameters) - 1])
      Object.assign(window, { handed, $wchat: { wxjspay }, __CFG: { WX_OPENID: 'o-17' } })
    }, results)

  test('gold coins are paid at the second try, and the opener’s site follows', async ({ page, app }) => {
    await page.route('https://opener.example/**', route => route.fulfill({ body: 'thanks' }))
    await installBridge(page, 'cancel', 'success')
    await open(app, { ...GOLD, rebackurl: 'https://opener.example/done?a=1&b=2' })
    await expect(app.toast).toHaveText('支付失败')
    const [trade_no] = trades().keys()
    await expect(app.top).toContainText(new RegExp(`订单编号：${trade_no}\\s*支付金额：6.00`))
    expect(await page.evaluate('handed')).toMatchObject([{ prepayid: trade_no }])
    await payNow(app)
    await expect(page).toHaveURL('https://opener.example/done?a=1&b=2')
    expect(app.sent('client/payment/lifeGold')).toEqual([
      { code: 'wxpay', set_id: '1', in_weixin: '1', wx_openid: 'o-17' },
    ])
  })

  test('a script in place of the return address leads home', async ({ page, app }) => {
    await installBridge(page, 'success')
    await open(app, { ...GOLD, rebackurl: 'javascript:void(window.ran=1)' })
    await atHome(page)
    expect(await page.evaluate('window.ran')).toBeUndefined()
  })

  test('without the bridge and the hosting page’s record nothing counts as paid', async ({ app }) => {
    await open(app, GOLD)
    await expect(app.toast).toHaveText('支付失败')
    expect(app.sent('client/payment/lifeGold')).toMatchObject([{ wx_openid: '' }])
  })

  test('without the marker nothing is asked, and the return route is a page', async ({ page, app }) => {
    await installBridge(page, 'success')
    await open(app, { ...GOLD, fromPay: 'other', rebackurl: RETURN })
    await payNow(app)
    await atReturnPage(page)
    expect(app.sent('client/payment/lifeGold')).toEqual([])
  })
})

test('after a lost answer a card is bought again only if the member says so', async ({ page, app }) => {
  await openPurchase(app)
  await app.loseNext('client/payment/peicard')
  await button(app).tap()
  await expect(app.toast).toHaveText('网络请求错误')
  await button(app).tap()
  await answerQuestion(page, MAYBE_SENT, '取消')
  expect(cardsOf(members()[0])).toHaveLength(1)
  await button(app).tap()
  await answerQuestion(page, MAYBE_SENT, '确认')
  await expect(app.toast).toHaveText('余额支付成功')
  expect(cardsOf(members()[0])).toHaveLength(2)
})

test('a payment that the host reports while the question stands is not made again', async ({ page, app }) => {
  const told = await app.installHost()
  await openPurchase(app)
  await method(app, '微信支付').tap()
  await button(app).tap()
  const payment = async () => (await told()).find(([operation]) => operation === 'onPayment')
  await expect.poll(payment).toBeDefined()
  await method(app, '余额支付').tap()
  await page.waitForTimeout(SETTLING)
  await button(app).tap()
  const yes = page.getByRole('alertdialog', { name: MAYBE_PAID }).getByRole('button', { name: '确认' })
  await expect(yes).toBeEnabled()
  await page.clock.install()
  await page.clock.pauseAt(Date.now() + 60_000)
  await page.evaluate(`plugintest.answer('${(await payment())![1]}', 'success', 'success')`)
  await yes.tap()
  await page.clock.runFor(1500)
  await atOwnCards(page)
  expect(app.sent('client/payment/peicard')).toHaveLength(1)
})
