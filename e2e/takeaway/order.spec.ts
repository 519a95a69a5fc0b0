import type { Page } from '@playwright/test'
import { detailRecord } from '../../demo/orders/detail'
import { close, finish, settle } from '../../demo/orders/lifecycle'
import { orders } from '../../demo/orders/orders'
import { SAMPLE_ORDERS } from '../../demo/orders/samples'
import { order } from '../../demo/orders/shopper'
import { tap } from '../setup/buttons'
import { expect, test, type App } from '../setup/test'
import { lookFirst } from '../setup/touch'

const DETAIL = 'client/waimai/order/detail'
const STATUS = 'client/waimai/order/status'
const REFUSAL = { error: '1', message: '服务器正忙' }

type Kind = keyof typeof SAMPLE_ORDERS
const sample = (kind: Kind) => orders().find(({ order_id }) => order_id === SAMPLE_ORDERS[kind])!

const card = (app: App, name: string) => app.top.getByRole('region', { name })
const status = (app: App) => card(app, '订单状态')
const buttons = (app: App) => status(app).getByRole('group').getByRole('button')
const map = (app: App) => app.top.getByRole('img', { name: '地图' })
const backdrop = (app: App) => app.top.locator('.backdrop')
const tapBackdrop = (page: Page) => page.touchscreen.tap(180, 60)

const go = (app: App, id: number | string) => app.open(`/waimai/pages/order/orderdetails?order_id=${id}`)

async function open(app: App, kind: Kind) {
  await go(app, SAMPLE_ORDERS[kind])
  await expect(status(app)).toBeVisible()
}

/** Opens the unpaid order so many seconds before its deadline, on a phone whose clock stands still. */
async function openUnpaid(page: Page, app: App, secondsLeft: number) {
  const moment = (sample('unpaid').deadline! - secondsLeft) * 1000
  await page.clock.install({ time: moment - 60_000 })
  await page.clock.pauseAt(moment)
  await open(app, 'unpaid')
}

test.beforeEach(({ app }) => app.signIn())

for (const [kind, title, shown, icons] of [
  ['unpaid', '等待支付', ['取消订单', '去支付'], ['电话']],
  ['delivering', '骑手正在配送', ['催单', '申请退款', '确认送达'], ['红包', '电话', '投诉']],
  ['pickUp', '商家已接单', ['催单', '申请退款', '确认自提'], ['自提码', '红包', '电话', '投诉']],
  ['finished', '订单已完成', ['去评价', '再来一单'], ['红包', '电话', '投诉']],
  ['refundRefused', '商家拒绝退款', ['催单', '退款详情', '确认送达'], ['红包', '电话', '投诉']],
] as const) {
  test(`the ${kind} order shows its status, buttons, map and the city's own figures`, async ({ app }) => {
    const { bill, rider, store } = sample(kind)
    await open(app, kind)
    await expect(status(app).getByRole('heading')).toHaveText(title)
    await expect(buttons(app)).toHaveText([...shown])
    await expect(app.top.getByRole('navigation').getByRole('button')).toHaveText([...icons])
    await expect(card(app, '骑手')).toHaveCount(rider ? 1 : 0)

    const saved = Object.values(bill.off).reduce((sum, off) => sum + off)
    await expect(app.top.locator('footer p')).toHaveText([
      `已优惠:￥${saved / 100}`,
      `合计:￥${bill.total / 100}`,
    ])

    const { lng, lat } = rider?.lng ? rider : store.position
    const asked = new URLSearchParams((await map(app).getAttribute('src'))!)
    expect([asked.get('size'), asked.get('markers')]).toEqual(['375*450', `mid,0xFF0000,A:${lng},${lat}`])
    expect(app.sent('client/waimai/order/order_map')).toHaveLength(kind === 'delivering' ? 1 : 0)
  })
}

test('the panel scrolls only while its handle has raised it', async ({ page, app }) => {
  await open(app, 'finished')
  const lastCard = card(app, '订单信息')
  const reachForIt = () => lastCard.evaluate(element => element.scrollIntoView())
  await reachForIt()
  await expect(lastCard).not.toBeInViewport()

  await tap(page, '展开订单')
  await reachForIt()
  await expect(lastCard).toBeInViewport({ ratio: 1 })
  await tap(page, '收起订单')
  for (const size of [
    { width: 375, height: 667 },
    { width: 667, height: 375 },
  ]) {
    await page.setViewportSize(size)
    await expect(map(app)).toBeInViewport({ ratio: 1 })
    await expect(status(app)).toBeInViewport({ ratio: 1 })
  }
})

test('one basket shows photos, two show their titles instead', async ({ app }) => {
  const goods = card(app, '商品和费用')
  await open(app, 'unpaid')
  await expect(goods.locator('img')).toHaveCount(2)
  await go(app, (await order({ pcard_id: 1 })).order_id)
  await expect(goods.getByRole('heading', { level: 3 })).toHaveText(['商品', '随单购买'])
  await expect(goods.locator('img')).toHaveCount(0)
})

test('the count-down follows the clock, and at its end the server says how the order stands', async ({
  page,
  app,
}) => {
  await openUnpaid(page, app, 840)
  await expect(status(app)).toContainText('请尽快付款')
  await page.clock.runFor(1000)
  await expect(status(app)).toContainText('请于14分00秒内付款，超时订单自动关闭')
  await page.clock.fastForward(839_000) // Asleep: one tick for all this time.
  await expect(status(app)).toContainText('请于00分01秒内付款')
  close(sample('unpaid'), 'expired')
  await page.clock.runFor(1000)
  await expect(status(app)).toHaveText(/^已关闭\s*支付超时，订单已自动关闭\s*再来一单$/)
  await tap(page, '再来一单')
  await expect(page).toHaveURL(/shop\/shop\?shop_id=1$/)
})

for (const [fast, secondsLeft, asked] of [
  ['16 minutes', -60, 1],
  ['a little', 2, 2],
] as const) {
  test(`on a phone whose clock is ${fast} fast, an order can be paid`, async ({ page, app }) => {
    await openUnpaid(page, app, secondsLeft)
    await page.clock.runFor(3000)
    await expect.poll(() => app.sent(DETAIL)).toHaveLength(asked)
    await expect(status(app)).toHaveText(/^等待支付\s*请尽快付款，超时订单自动关闭\s*取消订单\s*去支付$/)
    await page.clock.runFor(60_000)
    expect(app.sent(DETAIL)).toHaveLength(asked)
  })
}

test('cancelling asks first, reloads, and ends the count-down for good', async ({ page, app }) => {
  await openUnpaid(page, app, 840)
  await tap(page, '取消订单')
  await tapBackdrop(page)
  await expect(page.getByRole('alertdialog')).toContainText('确定取消订单？')
  await tap(page, '取消')
  await tap(page, '取消订单')
  await tap(page, '确定')
  await expect(app.toast).toHaveText('取消成功')
  expect(app.sent('client/waimai/order/chargeback')).toEqual([{ order_id: '1001' }])

  await page.clock.runFor(1500)
  const cancelled = /^订单已取消\s*您已取消订单\s*再来一单$/
  await expect(status(app)).toHaveText(cancelled)
  await page.clock.fastForward(900_000)
  await expect(status(app)).toHaveText(cancelled)
})

test('back from the cashier, an order that has been paid asks for no more money', async ({ page, app }) => {
  await open(app, 'unpaid')
  await tap(page, '去支付')
  await expect(page).toHaveURL(/payment\/pay\?order_id=1001&rebackurl=/)
  settle(sample('unpaid'))
  await page.goBack()
  await expect(buttons(app)).toHaveText(['催单', '申请退款', '确认送达'])
  await expect(status(app)).not.toContainText('付款')
})

test('a refusal shows the server’s words, and then how the order stands', async ({ page, app }) => {
  await open(app, 'pickUp')
  finish(sample('pickUp'))
  await tap(page, '确认自提')
  await tap(page, '确定')
  await expect(app.toast).toHaveText('当前订单不能确认收货')
  await expect(buttons(app)).toHaveText(['去评价', '再来一单'])

  await open(app, 'unpaid')
  close(sample('unpaid'), 'cancelled')
  await tap(page, '去支付')
  await expect(app.toast).toHaveText('订单已取消')
  await expect(page).toHaveURL(/orderdetails\?order_id=1001$/)
  await expect(buttons(app)).toHaveText(['再来一单'])
})

test('a receipt reloads the order, and the map stays where it was', async ({ page, app }) => {
  await page.clock.install()
  await open(app, 'delivering')
  await expect(app.top).toContainText('骑手距您453m')
  const picture = await map(app).getAttribute('src')

  await app.answerNext('client/waimai/order/confirm', REFUSAL)
  await tap(page, '确认送达')
  await expect(page.getByRole('alertdialog')).toContainText('确认收货吗？')
  await tap(page, '确定')
  await expect(app.toast).toHaveText(REFUSAL.message)

  const delivering = sample('delivering')
  delivering.rider = { ...delivering.rider!, lng: 120 }
  await tap(page, '确认送达')
  await tap(page, '确定')
  await expect(app.toast).toHaveText('确认收货成功')
  await expect(buttons(app)).toHaveText(['去评价', '再来一单'])
  expect(app.sent(DETAIL)).toHaveLength(3)
  await expect(map(app)).toHaveAttribute('src', picture!)
  await expect(app.top).not.toContainText('骑手距您')
})

test('a reminder shows in the log, whose older entries are there at once', async ({ page, app }) => {
  const entries = app.top.getByRole('dialog', { name: '订单进度' }).getByRole('listitem')
  await open(app, 'pickUp')
  await tap(page, '商家已接单')
  await expect(entries).toHaveText([/^订单已提交\d\d-\d\d \d\d:\d\d:\d\d$/, /订单已支付/, /商家已接单/])
  await tap(page, '关闭')
  await expect(entries).toHaveCount(0)

  await page.getByRole('button', { name: '催单' }).dblclick({ delay: 100 })
  await expect(app.toast).toHaveText('催单成功')
  const release = await app.holdNext(STATUS)
  await tap(page, '商家已接单')
  await expect(entries).toHaveCount(3)
  await tapBackdrop(page)
  release()
  await expect(entries.nth(3)).toContainText('已催单')
  expect(app.sent('client/waimai/order/remind')).toHaveLength(1)
})

test('a log that is refused, empty, lost or slow never locks the page', async ({ page, app }) => {
  await open(app, 'pickUp')
  for (const arrange of [
    () => app.answerNext(STATUS, REFUSAL),
    () => app.answerNext(STATUS, { error: '0', data: { logs: [] } }),
    () => app.dropNext(STATUS),
  ]) {
    await arrange()
    await tap(page, '商家已接单')
    await expect(backdrop(app)).toHaveCount(0)
  }

  sample('pickUp').log = []
  const release = await app.holdNext(STATUS)
  await tap(page, '商家已接单')
  await expect(backdrop(app)).toBeVisible()
  await tapBackdrop(page)
  await tap(page, '电话')
  release()
  await expect(page.getByRole('status')).toHaveCount(0)
  await expect(app.top.getByRole('button', { name: '联系客服' })).toBeVisible()
})

test('the pick-up code fills the screen, and the back key closes only that', async ({ page, app }) => {
  const screen = page.getByRole('dialog', { name: '自提码' })
  await open(app, 'pickUp')
  await tap(page, '自提码')
  await expect(screen).toContainText(detailRecord(sample('pickUp')).spend_number)
  await expect(screen.getByRole('img')).toHaveJSProperty('naturalWidth', 100)
  await page.goBack()
  await expect(screen).toHaveCount(0)
  await expect(card(app, '自提信息')).toContainText('立即自提')
})

test('a sheet stays until it is cancelled, also under the page that it has opened', async ({ page, app }) => {
  const entries = app.top.getByRole('dialog').getByRole('button')
  await open(app, 'delivering')
  await tap(page, '投诉')
  await tap(page, '投诉配送员')
  await expect(page).toHaveURL(/complaint\?order_id=1002&staff_id=1&phone=13900000011&is_who=1$/)
  await page.goBack()
  await tapBackdrop(page)
  await expect(entries).toHaveText(['投诉商家', '投诉配送员', '取消'])
  await tap(page, '取消')

  await tap(page, '红包')
  await expect(entries).toHaveText(['微信', 'QQ', '朋友圈', '空间', '取消'])
  await tap(page, '取消')
  await expect(entries).toHaveCount(0)
})

test('a refused distance leaves the map empty, and a lost picture is told', async ({ page, app }) => {
  await app.answerNext('client/waimai/order/order_map', REFUSAL)
  await open(app, 'delivering')
  await expect(page.getByRole('status')).toHaveCount(0)
  await expect(card(app, '骑手')).toContainText('赵一帆')
  expect([await map(app).count(), await app.toast.count()]).toEqual([0, 0])

  await page.route(/staticmap/, route => route.abort())
  await go(app, SAMPLE_ORDERS.finished)
  await expect(page.getByRole('alertdialog')).toContainText('地图加载失败')
  await expect(map(app)).toHaveCount(0)
})

test('a failed load can be tried again, and a bare record shows no made-up figure', async ({ page, app }) => {
  await go(app, 'A%26B')
  await expect(app.toast).toHaveText('订单不存在')
  expect(app.sent(DETAIL)).toEqual([{ order_id: 'A&B' }])
  await app.dropNext(DETAIL)
  await tap(page, '重新加载')
  await expect(app.toast).toHaveText('网络请求错误')

  await lookFirst(page)
  await app.answerNext(DETAIL, { error: 0, data: { detail: { order_id: 9, products: [{}] } } })
  await tap(page, '重新加载')
  await expect(card(app, '订单信息')).toContainText('订单号9')
  await expect(app.top).not.toContainText(/NaN|undefined|合计/)
})

test('scrolled to its end, no card lies under the floating icons', async ({ page, app }) => {
  await open(app, 'pickUp')
  await tap(page, '展开订单')
  const roomBetween = async () => {
    await app.top.locator('.isup').evaluate(panel => panel.scrollTo(0, panel.scrollHeight))
    const last = (await app.top.getByRole('region').last().boundingBox())!
    return (await app.top.getByRole('navigation').boundingBox())!.y - last.y - last.height
  }
  await expect.poll(roomBetween).toBeGreaterThanOrEqual(0)
})
