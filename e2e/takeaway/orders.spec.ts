import { errands } from '../../demo/orders/errands'
import { finish, settle } from '../../demo/orders/lifecycle'
import { orders } from '../../demo/orders/orders'
import { SAMPLE_ORDERS } from '../../demo/orders/samples'
import { button } from '../setup/buttons'
import { expect, test, type App } from '../setup/test'
import { drag, layUnderTheFinger, scrollToMiddle } from '../setup/touch'

const LIST = 'client/order/index'
const REFUSAL = { error: '1', message: '服务器正忙' }

const cards = (app: App) => app.top.getByRole('article')
const card = (app: App, hasText: string) => cards(app).filter({ hasText })
const pagesAsked = (app: App) => app.sent(LIST).map(({ page }) => page)
const listOf = (...items: object[]) => ({ error: '0', data: { items } })
const open = (app: App) => app.open('/pages/order/orderlist')

const sample = (kind: keyof typeof SAMPLE_ORDERS) =>
  orders().find(({ order_id }) => order_id === SAMPLE_ORDERS[kind])!

const scroller = (app: App) => app.top.locator('.scroll-area')
const scrollToEnd = (app: App) => scroller(app).evaluate(area => area.scrollTo(0, area.scrollHeight))

test.beforeEach(({ app }) => app.signIn())

test('the order tab lists all three kinds page by page, and coming back shows them as they are now', async ({
  page,
  app,
}) => {
  await app.open('/pages/minecenter/minecenter')
  await button(app.top, '订单').tap()
  await expect(cards(app)).toHaveCount(10)
  await expect(card(app, '帮我买')).toContainText(/感冒灵 体温计 口罩.*跑腿费:￥8.00/)
  await expect(card(app, '向日葵花束')).toContainText('实付款:￥68.00')
  await scrollToEnd(app)
  await expect(cards(app)).toHaveCount(12)
  await scrollToEnd(app)
  await expect(app.top).toContainText('没有更多啦~')

  // The last one, on the second page.
  const place = await scroller(app).evaluate(area => area.scrollTop)
  await button(card(app, '订单已取消'), '外卖').tap()
  await expect(page).toHaveURL(/orderdetails\?order_id=1007$/)
  sample('cancelled').stage = 'refunded'
  await page.goBack()
  await expect(cards(app).last()).toContainText('已退款')
  await expect(cards(app)).toHaveCount(12)
  await expect(scroller(app)).toHaveJSProperty('scrollTop', place)
  expect(pagesAsked(app)).toEqual([1, 2, 3, 1, 2])
})

test('a refusal loads the list, which then offers what can be done', async ({ page, app }) => {
  await open(app)
  await expect(cards(app)).toHaveCount(10)
  finish(sample('pickUp'))
  await (await scrollToMiddle(button(app.top, '确认自提'))).tap()
  await button(page, '确认').tap()
  await expect(app.toast).toHaveText('当前订单不能确认收货')
  await expect(button(app.top, '确认自提')).toHaveCount(0)
})

test('an order is paid and ordered again from its card, and one that has been paid asks for no more money', async ({
  page,
  app,
}) => {
  await open(app)
  await button(card(app, '等待支付'), /^去支付/).tap()
  await expect(page).toHaveURL(/payment\/pay\?order_id=1001&rebackurl=/)
  settle(sample('unpaid'))
  await page.goBack()
  await expect(button(cards(app).first(), '催单')).toBeVisible()
  await expect(app.top).not.toContainText('去支付')

  await (await scrollToMiddle(button(app.top, '再来一单').first())).tap()
  await expect(page).toHaveURL(/shop\/shop\?shop_id=\d+$/)
})

test('a double tap reminds or confirms once, and other orders stay free', async ({ page, app }) => {
  await page.clock.install()
  await open(app)
  await expect(cards(app)).toHaveCount(10)
  await page.clock.pauseAt(Date.now() + 60_000)
  for (const [order, name, said] of [
    ['骑手正在配送', '催单', '催单成功'],
    ['帮我买', '确认订单', '订单已确认'],
    ['商家已接单', '催单', '催单成功'],
  ] as const) {
    await (await scrollToMiddle(button(card(app, order), name))).tap()
    await expect(app.toast).toHaveText(said)
    await button(card(app, order), name).tap()
  }
  await page.clock.runFor(1500)
  await expect(card(app, '帮我买')).toContainText('待评价')
  expect(app.sent('client/waimai/order/remind')).toEqual([{ order_id: '1002' }, { order_id: '1003' }])
  expect(app.sent('client/paotui/order/confirm')).toHaveLength(1)
  expect(pagesAsked(app)).toEqual([1, 1])
})

test('confirming and cancelling ask first, and a cancelled order counts down no more', async ({
  page,
  app,
}) => {
  await page.clock.install()
  await open(app)
  await button(card(app, '等待支付'), '取消订单').tap()
  await expect(page.getByRole('alertdialog')).toContainText('是否确认取消订单')
  await button(page, '取消').tap()
  await button(card(app, '等待支付'), '取消订单').tap()
  await button(page, '确认').tap()
  await expect(cards(app).first()).toContainText('订单已取消')
  expect(app.sent('client/waimai/order/chargeback')).toEqual([{ order_id: '1001' }])
  await page.clock.fastForward(1_000_000)
  await expect(cards(app).first()).toContainText('订单已取消')

  await (await scrollToMiddle(button(card(app, '阿澜'), '确认送达'))).tap()
  await expect(page.getByRole('alertdialog')).toContainText('确认收货吗？')
  await button(page, '确认').tap()
  await expect(button(card(app, '阿澜'), '去评价')).toBeVisible()

  await (await scrollToMiddle(button(card(app, '云杉大厦'), '取消订单'))).tap()
  await button(page, '确认').tap()
  await expect(card(app, '云杉大厦')).toContainText('已取消')
  expect(errands()[1]!.stage).toBe('cancelled')
})

test('when the time to pay is up, the server says how the order stands; odd entries do no harm', async ({
  page,
  app,
}) => {
  const unpaid = { type: 'waimai', order_id: 1, msg: '等待支付', show_btn: { pay: 1, canel: 1 } }
  const timeless = { ...unpaid, order_id: 2 }
  await page.clock.install()
  await page.clock.pauseAt(Date.now() + 60_000)
  await app.answerNext(
    LIST,
    listOf({ ...unpaid, djs: '5' }, timeless, { type: 'taxi' }, { type: 'paotui' }, { type: 'mall' }),
  )
  await open(app)
  const buttons = cards(app).first().getByRole('group').getByRole('button')
  await expect(buttons).toHaveText(['去支付', '取消订单'])
  await expect(cards(app)).toHaveText([/等待支付/, /等待支付去支付取消订单$/, /帮我送/, /需付款/])
  await expect(app.top).not.toContainText(/NaN|undefined/)
  await page.clock.runFor(5000)
  await expect(buttons).toHaveText(['去支付(00分01秒)', '取消订单'])
  await app.answerNext(LIST, listOf({ ...unpaid, msg: '已关闭', show_btn: { again: 1 } }, timeless))
  await page.clock.runFor(1000)
  await expect(cards(app)).toHaveText([/已关闭再来一单$/, /等待支付去支付取消订单$/])
  await page.clock.runFor(60_000)
  expect(pagesAsked(app)).toEqual([1, 1])
})

test('a refused first page can be asked again, and the static list asks nothing', async ({ app }) => {
  await app.answerNext(LIST, REFUSAL)
  await open(app)
  await expect(app.toast).toHaveText(REFUSAL.message)
  await app.answerNext(LIST, listOf())
  await button(app.top, '重新加载').tap()
  await expect(app.top).toContainText('暂无数据')
  await expect(app.top).not.toContainText('没有更多')

  await app.open('/pages/order/orderlists')
  await expect(app.top).toHaveText('暂无数据')
  expect(pagesAsked(app)).toEqual([1, 1])
})

test('the second half of a double tap neither answers the question nor closes it', async ({ page, app }) => {
  await open(app)
  await expect(cards(app)).toHaveCount(10)
  for (const control of ['[role=alertdialog] button:last-child', '.backdrop']) {
    const style = await layUnderTheFinger(page, control)
    await button(card(app, '等待支付'), '取消订单').dblclick()
    await style.evaluate((tag: Element) => tag.remove())
    await button(page, '取消').tap()
  }
  expect(app.sent('client/waimai/order/chargeback')).toEqual([])
})

test('a pull reloads from page 1, and its indicator does not wait for the answer', async ({ page, app }) => {
  await open(app)
  await expect(cards(app)).toHaveCount(10)
  const release = await app.holdNext(LIST)
  await drag(page, { x: 180, y: 100 }, { x: 0, y: 200 })
  await expect.poll(() => pagesAsked(app)).toEqual([1, 1])
  await expect(app.top.getByRole('progressbar')).toHaveCount(0)
  await expect(cards(app)).toHaveCount(10)
  release()
})
