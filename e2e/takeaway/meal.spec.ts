// The whole road, as a guest walks it: from the home page to the page of the paid order.
import type { Page } from '@playwright/test'
import { members } from '../../demo/members'
import { orders } from '../../demo/orders/orders'
import { tapWith } from '../setup/buttons'
import { answerQuestion, charged, inPaymentApp, MAYBE_SENT } from '../setup/payment'
import { counterOn } from '../setup/store'
import { expect, test, type App } from '../setup/test'
import { lookFirst } from '../setup/touch'

const total = (app: App) => app.top.getByLabel('应付金额')
const newOrders = () => orders().filter(order => order.order_id > 10_000)

async function inSheet(
  app: App,
  row: string | RegExp,
  act: (sheet: App['top']) => Promise<void>,
  close: string,
) {
  const sheet = app.top.getByRole('dialog')
  await tapWith(app, row)
  await act(sheet)
  await sheet.getByRole('button', { name: close, exact: true }).tap()
  await expect(sheet).toHaveCount(0)
}

/** Two dishes, 46.00 and 2.00 packing, less 5.00; then 3.00 delivery. The guest signs in on the way. */
async function toCheckout(page: Page, app: App) {
  const counter = counterOn(page, app)
  await app.open()
  await tapWith(app, '招牌家常菜')
  await counter.tap('添加秘制酱大骨', '番茄炒蛋选规格')
  await expect(counter.dialog('选规格')).toContainText('¥14.00')
  await counter.tap('添加番茄炒蛋', '关闭')
  await expect(counter.bar).toContainText('￥43.00')
  await tapWith(app, '去结算')
  await expect(page.getByLabel('密码')).not.toBeEmpty()
  await page.getByRole('button', { name: '登录' }).tap()
  await expect(total(app)).toHaveText('¥46.00')
}

test('a meal with every extra, to a new address, paid by balance and a payment app', async ({
  page,
  app,
}) => {
  await toCheckout(page, app)
  await inSheet(app, /^红包/, sheet => sheet.getByRole('radio', { name: '新人专享红包' }).tap(), '确认')
  await expect(total(app)).toHaveText('¥41.00')
  await inSheet(app, /^优惠券/, sheet => sheet.getByRole('radio', { name: '进店有礼' }).tap(), '确认')
  await expect(total(app)).toHaveText('¥38.00')
  await tapWith(app, '换购冰镇酸梅汤')
  await expect(total(app)).toHaveText('¥40.90')
  await inSheet(app, '口味、偏好等要求', sheet => sheet.getByRole('textbox').fill('少盐 & 不要葱'), '完成')

  await tapWith(app, '林小满')
  await tapWith(app, '新增')
  await app.top.getByLabel('收货人').fill('许一诺')
  await app.top.getByLabel('手机号').fill('13900000009')
  await app.top.getByLabel('楼号-门牌号').fill('三楼阅览室')
  await tapWith(app, '所在地址')
  await page.getByRole('radio', { name: '市图书馆' }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await tapWith(app, '保存')
  await tapWith(app, /三楼阅览室.*许一诺/)
  await expect(total(app)).toHaveText('¥40.90')
  await tapWith(app, '立即下单')

  await expect(app.top.getByText('40.90', { exact: true })).toBeVisible()
  await expect(app.top.getByRole('checkbox', { name: '余额支付（抵扣¥20）' })).toBeChecked()
  await expect(app.top.getByRole('radio', { name: '支付宝支付（还需支付¥20.90）' })).toBeChecked()
  await tapWith(app, '确认支付')
  await inPaymentApp(page, '支付成功')

  await expect(app.top.getByRole('heading', { level: 1 })).toHaveText('商家已接单')
  for (const shown of [/合计:\s*￥40\.9/, '文澜路12号市图书馆三楼阅览室', '少盐 & 不要葱', '冰镇酸梅汤'])
    await expect(app.top).toContainText(shown)
  expect(newOrders()).toMatchObject([
    { paid: true, bill: { total: 4090 }, fromBalance: 2000, address: { contact: '许一诺' } },
  ])
  expect([charged(), members()[0].balance]).toEqual([[2090], 0])
  expect(await page.evaluate(() => localStorage.WmECart)).toBe('{"1":{}}')
})

test('the same road on a bad day still ends with one order and one charge', async ({ page, app }) => {
  await toCheckout(page, app)

  await app.dropNext('client/waimai/order/preinfo')
  await tapWith(app, '换购冰镇酸梅汤')
  await expect(app.toast).toHaveText('网络请求错误')
  await expect(app.toast).toBeHidden()
  await app.dropNext('client/waimai/order/create')
  await tapWith(app, '立即下单')
  await expect(app.toast).toHaveText('网络请求错误')
  await tapWith(app, '立即下单')
  await answerQuestion(page, MAYBE_SENT, '确认')

  await expect(app.top.getByText('46.00', { exact: true })).toBeVisible()
  await tapWith(app, '确认支付')
  await inPaymentApp(page, '取消')
  await expect(app.toast).toHaveText('支付已取消')
  // The order holds the balance by now, and the cashier asks only for the rest.
  await expect(app.top.getByText('26.00', { exact: true })).toBeVisible()

  await lookFirst(page)
  const release = await app.holdNext('client/payment/order')
  await tapWith(app, '确认支付')
  await tapWith(app, '确认支付')
  release()
  await inPaymentApp(page, '支付成功')

  await expect(app.top.getByRole('heading', { level: 1 })).toHaveText('商家已接单')
  expect(app.sent('client/payment/order')).toHaveLength(2)
  expect(newOrders()).toMatchObject([{ paid: true, bill: { total: 4600 }, addOns: [] }])
  expect([charged(), members()[0].balance]).toEqual([[2600], 0])
})
