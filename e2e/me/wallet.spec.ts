import { subscribe, unsubscribe } from 'node:diagnostics_channel'
import type { IncomingMessage, ServerResponse } from 'node:http'
import type { Page } from '@playwright/test'
import { members } from '../../demo/members'
import { dateText } from '../../demo/orders/times'
import { now } from '../../demo/protocol/state'
import { entriesOf } from '../../demo/wallet/ledger'
import { rewardOf } from '../../demo/wallet/rewards'
import { tapWith } from '../setup/buttons'
import { cardsOn } from '../setup/cards'
import { checkOutDinner } from '../setup/dinner'
import { answerQuestion, charged, inPaymentApp, MAYBE_SENT } from '../setup/payment'
import { expect, test, type App } from '../setup/test'

const CENTRE = '/pages/minecenter/minecenter'
const WITHDRAWAL = 'client/member/money/apply'
const rows = (app: App) => app.top.getByRole('article')

const scrollToEnd = (app: App, line: string) =>
  cardsOn(app).scrollUntil(() => expect(app.top.getByText(line)).toBeVisible({ timeout: 100 }))

async function backToCentre(page: Page, steps = 1) {
  await page.evaluate(steps => history.go(-steps), steps)
  await expect(page).toHaveURL(/minecenter$/)
}

test.beforeEach(({ app }) => app.signIn())

test('recharge, code, reward, withdrawal and an order: the log lists each and adds up to the balance', async ({
  page,
  app,
}) => {
  test.slow()
  await app.open(CENTRE)
  await tapWith(app, '20.00 余额')
  await tapWith(app, '显示余额')
  await tapWith(app, '充值')
  await app.top.getByRole('radio', { name: '100 送8元余额' }).tap()
  await tapWith(app, '立即充值')
  await inPaymentApp(page, '支付成功')
  await expect.poll(charged).toEqual([10000])
  await page.goBack()
  await expect(app.top.getByLabel('当前可用余额')).toHaveText('128.00')
  await expect(rows(app).first()).toContainText('充值赠送')
  await backToCentre(page)

  await tapWith(app, '兑换红包')
  await app.top.getByRole('textbox').fill('LUMETRA ')
  await tapWith(app, '兑换')
  await expect.poll(() => app.sent('client/member/hongbao/exchange')).toEqual([{ sn: 'LUMETRA ' }])
  await expect(app.toast).toHaveText('兑换码不存在或已被使用')
  await app.top.getByRole('textbox').fill('LUMETRA')
  await tapWith(app, '兑换')
  await expect(app.top.getByRole('button', { name: '兑换' })).toBeDisabled()
  await backToCentre(page)

  await tapWith(app, '我的赏金')
  await expect(app.top).toContainText('当前18.00元')
  await tapWith(app, '我要提现')
  await app.top.getByLabel('提现金额').fill('12。5元')
  await tapWith(app, '立即提现')
  await expect(app.top).toContainText('当前5.50元')
  await expect(app.top.getByRole('dialog')).toHaveCount(0)
  await tapWith(app, '提现记录')
  await expect(rows(app).first()).toContainText('赏金提现12.50提现到余额')
  await backToCentre(page, 2)

  await tapWith(app, '余额提现')
  await app.top.getByLabel('收款账号').fill('6222 0001')
  const amount = app.top.getByPlaceholder('可提现金额140.5元')
  await amount.fill('140.51')
  await expect(app.top).toContainText('金额不能超过可提现金额')
  await expect(app.top.getByRole('button', { name: '确认提现' })).toBeDisabled()
  await amount.fill('9.9')
  await tapWith(app, '确认提现')
  await expect(app.top).toContainText('提现申请已提交')
  await page.goBack()
  await expect(app.top.getByPlaceholder('可提现金额130.6元')).toHaveValue('')

  await checkOutDinner(page, app, '25.00', async () => {
    await tapWith(app, /^红包/)
    await app.top.getByRole('radio', { name: '见面礼红包' }).tap()
    await app.top.getByRole('dialog').getByRole('button', { name: '确认' }).tap()
  })
  await tapWith(app, '确认支付')
  await expect(app.top.getByRole('heading', { level: 1 })).toHaveText('商家已接单')

  await app.open(CENTRE)
  await tapWith(app, '105.60 余额')
  await expect(app.top.getByLabel('当前可用余额')).toHaveText('105.60')
  await scrollToEnd(app, '没有更多了～')
  const figures = await rows(app).locator('b').allTextContents()
  expect(figures.slice(0, 5)).toEqual(['-25', '-9.9', '+12.5', '+8', '+100'])
  expect(figures.reduce((sum, figure) => sum + Math.round(Number(figure) * 100), 0)).toBe(10560)

  members()[0].balance += 100
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await expect(app.top.getByLabel('当前可用余额')).toHaveText('106.60')
  await expect(rows(app)).toHaveCount(figures.length)
})

test('the balance is masked until the member shows it, and stays shown', async ({ page, app }) => {
  await app.open('/pages/minepack/balance')
  await expect(rows(app)).toHaveCount(10)
  await expect(app.top.getByLabel('当前可用余额')).toHaveText('****')
  await tapWith(app, '显示余额')
  await page.reload()
  await expect(app.top.getByLabel('当前可用余额')).toHaveText('20.00')
})

test('a month narrows the log; cancelling keeps the wheels, and a late page of all months is dropped', async ({
  page,
  app,
}) => {
  const year = new Date().getFullYear()
  await page.clock.setFixedTime(new Date(year, 4, 15))
  await app.open('/pages/minepack/jifen')
  await expect(rows(app)).toHaveCount(10)
  const release = await app.holdNext('client/member/jifen/log')
  await cardsOn(app).scrollUntil(() => expect(app.sent('client/member/jifen/log')).toHaveLength(2))

  const sheet = app.top.getByRole('dialog', { name: '选择月份' })
  await tapWith(app, '全部明细')
  await sheet.locator('.drums').getByText('06月').tap()
  await tapWith(app, '取消')
  await expect(sheet).toHaveCount(0)
  await tapWith(app, '全部明细')
  await expect(sheet.locator('.drums').getByText('06月')).toBeVisible()
  await app.answerNext('client/member/jifen/log', { error: 0, data: { items: [], jifen: 7 } })
  await tapWith(app, '确定')
  await expect(app.top).toContainText(`7商城 >${year}年06月暂无数据～`)
  expect(app.sent('client/member/jifen/log')).toEqual([
    { page: 1, time: '' },
    { page: 2, time: '' },
    { page: 1, time: `${year}-06` },
  ])
  const late = page.waitForResponse(/jifen.+log/)
  release()
  await (await late).finished()
  await page.evaluate(() => new Promise(drawn => requestAnimationFrame(() => requestAnimationFrame(drawn))))
  await expect(rows(app)).toHaveCount(0)
})

test('confirming the untouched picker lists this month', async ({ app }) => {
  const thisMonth = dateText(now()).slice(0, 7)
  const entries = entriesOf(members()[0], 'balance').filter(one =>
    dateText(one.dateline).startsWith(thisMonth),
  )
  await app.open('/pages/minepack/balance')
  await tapWith(app, '全部明细')
  await tapWith(app, '确定')
  await expect(app.top.getByRole('button', { name: `${thisMonth.replace('-', '年')}月` })).toBeVisible()
  await expect(rows(app)).toHaveCount(entries.length)
})

test('red packets and coupons, and their stamped histories', async ({ page, app }) => {
  await app.open('/pages/minepack/coupon')
  await expect(rows(app).first()).toHaveText(/¥3.00满¥20.00可用进店有礼有效期至：\d{4}-\d\d-\d\d$/)
  await tapWith(app, '查看历史优惠券')
  await expect(rows(app)).toHaveText([/下午茶券.*已过期/, /回头客券.*已使用/])
  expect(app.sent('client/member/coupon/index')).toEqual([
    { page: 1, status: 1 },
    { page: 1, status: 0 },
  ])

  await app.dropNext('client/member/hongbao/index')
  await app.open('/pages/minepack/hongbao')
  await tapWith(app, '重新加载')
  await expect(rows(app).last()).toHaveText(/（新人礼包）新人专享红包有效期至：[\d-]{10} 00:00-23:59可用$/)
  const items = Array.from({ length: 10 }, () => ({ order_id: 0 }))
  await app.answerNext('client/member/hongbao/history', { error: '0', data: { items } })
  await tapWith(app, '查看历史红包')
  await expect(page).toHaveURL(/historyhongbao$/)
  await scrollToEnd(app, '已加载全部～')
  await expect(app.top).not.toContainText(/undefined|NaN/)
  expect(app.sent('client/member/hongbao/history')).toEqual([{ page: 1 }, { page: 2, status: 0 }])
})

test('a recharge is sent once, a typed amount beats the package, and a refusal is told', async ({
  page,
  app,
}) => {
  await app.open('/pages/minepack/charge')
  await expect(app.top.getByRole('radio', { name: '50 送2元' })).toBeChecked()
  await app.top.getByRole('radio', { name: '微信支付' }).tap()
  await app.top.getByRole('textbox').fill('1,5')
  await tapWith(app, '立即充值')
  await expect(app.toast).toHaveText('请输入充值金额')
  await app.top.getByRole('textbox').fill('-5')
  await tapWith(app, '立即充值')
  await expect(app.toast).toHaveText('金额不能小于0')
  await app.top.getByRole('textbox').fill('0.001')
  await tapWith(app, '立即充值')
  await expect(app.toast).toHaveText('金额格式不正确')

  await app.top.getByRole('textbox').fill('6.6')
  const release = await app.holdNext('client/payment/money')
  await tapWith(app, '立即充值')
  await tapWith(app, '立即充值')
  release()
  await inPaymentApp(page, '支付成功')
  await expect.poll(() => members()[0].balance).toBe(2660)
  expect(app.sent('client/payment/money').slice(1)).toEqual([{ code: 'wxpay', amount: '6.6' }])
})

test('a recharge takes no tap as its page comes up, nor straight after a quick answer', async ({
  page,
  app,
}) => {
  await page.clock.install()
  await app.open(CENTRE)
  await expect(app.top.getByRole('button', { name: '余额充值' })).toBeVisible()
  await page.clock.pauseAt(Date.now() + 60_000)
  await tapWith(app, '余额充值')
  await expect(app.top.getByRole('radio', { name: '50 送2元' })).toBeChecked()
  const button = app.top.getByRole('button', { name: '立即充值' })
  await button.dispatchEvent('click')
  await expect(button).toHaveAttribute('aria-busy', 'false')

  await page.clock.runFor(700)
  await app.answerNext('client/payment/money', { error: '0' })
  const answered = page.waitForResponse(/payment.+money/)
  await button.tap()
  await answered
  await expect(button).toHaveAttribute('aria-busy', 'false')
  await button.dispatchEvent('click')
  await page.clock.resume()
  await expect(button).toHaveAttribute('aria-busy', 'false')
  expect(app.sent('client/payment/money')).toEqual([{ code: 'alipay', amount: '50' }])
})

test('a reward withdrawal asks after a lost answer, and takes no tap until its sheet has closed', async ({
  page,
  app,
}) => {
  await app.open('/pages/minecenter/moneyreward')
  await scrollToEnd(app, '没有更多啦~')
  await tapWith(app, '我要提现')
  await tapWith(app, '立即提现')
  await expect(app.toast).toHaveText('请输入提现金额')

  await app.top.getByRole('radio', { name: '提现到微信钱包 (已绑定)' }).tap()
  await app.top.getByLabel('提现金额').fill('2')
  await app.dropNext('client/member/reward/deposit')
  await tapWith(app, '立即提现')
  await expect(app.toast).toHaveText('网络请求错误')
  await tapWith(app, '立即提现')
  // The page's clock stands still from the answer on, so the second tap falls within the wait.
  const release = await app.holdNext('client/member/reward/deposit')
  await answerQuestion(page, MAYBE_SENT, '确认')
  await expect.poll(() => rewardOf(members()[0])).toBe(1600)
  await page.clock.install()
  await page.clock.pauseAt(Date.now() + 60_000)
  release()
  await expect(app.toast).toHaveText('提现成功')
  await app.top.getByRole('button', { name: '立即提现' }).dispatchEvent('click')
  await page.clock.resume()

  await expect(app.top).toContainText('当前16.00元')
  await expect(rows(app)).toHaveCount(12)
  expect(app.sent('client/member/reward/deposit')).toEqual(Array(2).fill({ money: 2, type: 'wxpay' }))
  expect(members()[0].balance).toBe(2000)
})

test('a reward withdrawal that ends behind a closed sheet still shows in the summary', async ({ app }) => {
  await app.open('/pages/minecenter/moneyreward')
  await tapWith(app, '我要提现')
  await app.top.getByLabel('提现金额').fill('2')
  const release = await app.holdNext('client/member/reward/deposit')
  await tapWith(app, '立即提现')
  await tapWith(app, '取消')
  release()
  await expect(app.top).toContainText('当前16.00元')
})

test('a reward withdrawal on its own page leaves no amount behind', async ({ app }) => {
  await app.open('/pages/minecenter/tc')
  await app.top.getByLabel('提现金额').fill('2')
  await tapWith(app, '立即提现')
  await expect(app.toast).toHaveText('提现成功')
  await expect(app.top.getByLabel('提现金额')).toHaveValue('')
})

test('without a bound wallet a reward can only go to the balance', async ({ app }) => {
  members()[0].wx_openid = ''
  await app.open('/pages/minecenter/moneyreward')
  await tapWith(app, '我要提现')
  await expect(app.top.getByRole('radio', { name: '(未绑定) 立即绑定' })).toBeDisabled()
  await tapWith(app, '全部')
  await expect(app.top.getByLabel('提现金额')).toHaveValue('18.00')
})

test('"全部" withdraws the whole of a reward above a thousand', async ({ app }) => {
  await app.answerNext('client/member/reward/index', { error: '0', data: { money: '1,250.00' } })
  await app.open('/pages/minecenter/moneyreward')
  await tapWith(app, '我要提现')
  await tapWith(app, '全部')
  await tapWith(app, '立即提现')
  await expect.poll(() => app.sent('client/member/reward/deposit')).toEqual([{ money: 1250, type: 'money' }])
})

test('a withdrawal behind an error page is not called a failure; a refused one is', async ({ page, app }) => {
  await app.open('/pages/minepack/withdraw')
  await expect(app.top.getByPlaceholder('可提现金额20元')).toBeVisible()
  await app.top.getByLabel('提现金额').fill('8元')
  await expect(app.top).toContainText('金额格式不正确')
  await app.top.getByLabel('提现金额').fill('8')
  await expect(app.top.getByRole('button', { name: '确认提现' })).toBeDisabled()
  await app.top.getByLabel('收款账号').fill('6222')
  await app.loseNext(WITHDRAWAL, '<h1>Gateway Timeout</h1>')
  await tapWith(app, '确认提现')
  await expect(app.toast).toHaveText('网络请求错误')
  await expect(app.top.getByPlaceholder('可提现金额12元')).toHaveValue('8')

  await app.answerNext(WITHDRAWAL, { error: '211' })
  await tapWith(app, '确认提现')
  await answerQuestion(page, MAYBE_SENT, '确认')
  await expect(app.top).toHaveText('提现失败，请稍后重试')
  expect(app.sent(WITHDRAWAL)).toEqual(Array(2).fill({ money: '8', intro: '6222' }))
})

test('a withdrawal over a connection that breaks is taken once', async ({ page, app }) => {
  // The server carries it out, and ends the connection in place of the answer.
  const breakOff = (message: unknown) => {
    const { request, response } = message as { request: IncomingMessage; response: ServerResponse }
    if (!request.url?.endsWith(WITHDRAWAL)) return
    response.writeHead = () => {
      request.socket.destroy()
      return response
    }
  }
  subscribe('http.server.request.start', breakOff)
  await app.open('/pages/minepack/withdraw')
  await app.top.getByPlaceholder('可提现金额20元').fill('2')
  await app.top.getByLabel('收款账号').fill('6222')
  await tapWith(app, '确认提现')
  await expect(app.toast).toHaveText('网络请求错误')
  unsubscribe('http.server.request.start', breakOff)
  expect(members()[0].balance).toBe(1800)
  await tapWith(app, '确认提现')
  await answerQuestion(page, MAYBE_SENT, '取消')
})

test('a withdrawal whose result page cannot be fetched is still told as taken', async ({ page, app }) => {
  await page.route(/ResultPage/, route => route.abort())
  await app.open('/pages/minepack/withdraw')
  await app.top.getByLabel('收款账号').fill('6222')
  await app.top.getByPlaceholder('可提现金额20元').fill('5')
  await tapWith(app, '确认提现')
  await expect(app.toast).toHaveText('提现申请已提交')
  await expect(page).toHaveURL(/withdraw$/)
  expect(members()[0].balance).toBe(1500)
})
