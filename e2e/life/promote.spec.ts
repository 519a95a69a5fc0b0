// What an author can buy for a post that is already there: a red packet and days at the top.
import { findPost } from '../../demo/life/posts'
import { members } from '../../demo/members'
import { now } from '../../demo/protocol/state'
import { button } from '../setup/buttons'
import { answerQuestion, charged, inPaymentApp, MAYBE_PAID, MAYBE_SENT } from '../setup/payment'
import { expect, test, type App } from '../setup/test'
import { drag, lookFirst } from '../setup/touch'

const PACKET = '/lifes/pages/posttie/redbao?life_id=20&from=life'
const PINNING = '/lifes/pages/posttie/zhiding?life_id=20&xu=true'

const radio = (app: App, name: string | RegExp) => app.top.getByRole('radio', { name })

async function stuff(app: App, amount: string, number: string) {
  await app.top.getByPlaceholder('输入金额').last().fill(amount)
  await app.top.getByPlaceholder('输入红包个数').fill(number)
  await button(app, '塞钱进红包').tap()
}

test.beforeEach(({ app }) => app.signIn())

test('a packet is created once, then edited, and paid with exactly the balance', async ({ app, page }) => {
  members()[0].balance = 30
  await app.open(PACKET)
  await button(app, '塞钱进红包').tap()
  await expect(app.toast).toHaveText('请输入红包金额')

  const release = await app.holdNext('life/hongbao/create')
  await stuff(app, '10', '5')
  // What is typed now could not be in the packet that is paid.
  const amount = app.top.getByLabel('红包总金额')
  await amount.tap({ force: true })
  await page.keyboard.type('9')
  await button(app, '塞钱进红包').tap()
  await expect(amount).toHaveValue('10')
  release()
  await expect(radio(app, '支付宝支付（¥10 ）')).toBeChecked()
  await lookFirst(page)
  await radio(app, '余额支付').tap()
  await expect(app.toast).toHaveText('余额不足支付')
  await button(app, '关闭').tap()

  await button(app, '改为普通红包').tap()
  await app.top.getByRole('switch', { name: '需评论后可领取' }).tap()
  await app.top.getByRole('switch', { name: '是否开启口令' }).tap()
  await app.top.getByPlaceholder('请输入红包口令').fill('芝麻')
  await stuff(app, '0.1', '3')
  await expect(page.getByRole('dialog')).toContainText('应支付金额¥0.3')
  await lookFirst(page)
  await radio(app, '余额支付').tap()
  // On a phone that lies on its side, the sheet is higher than the page.
  await page.setViewportSize({ width: 667, height: 375 })
  await drag(page, { x: 333, y: 300 }, { x: 0, y: -150 })
  await expect(button(app, '确认支付')).toBeInViewport({ ratio: 1 })
  await button(app, '确认支付').tap()
  await expect(page).not.toHaveURL(/redbao/)

  expect([app.sent('life/hongbao/create').length, members()[0].balance]).toEqual([2, 0])
  expect(app.sent('life/hongbao/edit')).toEqual([
    {
      life_id: '20',
      hongbao_id: '520',
      amount: 0.1,
      type: '0',
      number: 3,
      title: '恭喜发财，大吉大利！！！',
      need_comment: '1',
      need_password: '1',
      password: '芝麻',
    },
  ])
  expect(findPost(20).packet).toMatchObject({ isPaid: true, total: 30 })
})

test('an unpaid packet is taken up again, and paid in a payment app at the second try', async ({
  app,
  page,
}) => {
  const terms = { title: '谢谢', total: 1000, shares: 4, isRandom: false, needsComment: true, password: '' }
  findPost(20).packet = { id: 520, ...terms, isPaid: false, wait: 0, grabs: [] }
  await app.open('/lifes/pages/posttie/redbao?hongbao_id=520&life_id=20')
  await expect(app.top.getByLabel('单个红包金额')).toHaveValue('2.50')
  await expect(app.top.getByRole('switch', { name: '需评论后可领取' })).toBeHidden()
  await app.top.getByLabel('单个红包金额').fill('3')
  const loaded = page.waitForEvent('requestfinished', request => request.url().includes('hongbao'))
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await loaded
  await expect(page.getByRole('status')).toBeHidden()
  for (const outcome of ['支付失败', '支付成功']) {
    await button(app, '塞钱进红包').tap()
    await radio(app, '支付宝支付').tap()
    await button(app, '确认支付').tap()
    await inPaymentApp(page, outcome)
  }
  await expect(page).not.toHaveURL(/redbao/)
  expect(charged()).toEqual([1200])
  expect(findPost(20).packet).toMatchObject({ ...terms, total: 1200, isPaid: true })
})

test('the host gets Alipay’s data as it came, and while it has that, a second payment asks first', async ({
  app,
  page,
}) => {
  const told = await app.installHost()
  await app.answerNext('life/hongbao/hongbao', { error: '0', data: { detail: [] } })
  await app.answerNext('client/payment/lifeHongbao', { error: '0', data: 'ready&sign=made' })
  await app.open(PACKET)
  await stuff(app, '5', '2')
  await radio(app, '支付宝支付').tap()
  await button(app, '确认支付').tap()
  await expect.poll(told).toContainEqual(['onPayment', expect.any(String), 'ready&sign=made', 'alipay'])
  await button(app, '塞钱进红包').tap()
  await button(app, '确认支付').tap()
  await answerQuestion(page, MAYBE_PAID, '取消')
  expect(app.sent('client/payment/lifeHongbao')).toHaveLength(1)
})

test('pinning adds to the time left, and is not bought twice unasked', async ({ app, page }) => {
  const until = (findPost(20).pinnedUntil = now() + 91_800)
  await app.open(PINNING)
  await expect(app.top.getByText('置顶剩余01天01小时')).toBeVisible()
  await radio(app, /3 天/).tap()
  await app.dropNext('life/life/restick')
  await button(app, '置顶').tap()
  await expect(app.toast).toHaveText('网络请求错误')
  await button(app, '置顶').tap()
  await answerQuestion(page, MAYBE_SENT, '确认')
  await expect(button(app, '置顶')).toBeDisabled()
  await expect(page).not.toHaveURL(/zhiding/)
  expect([findPost(20).pinnedUntil - until, members()[0].gold]).toEqual([3 * 86_400, 100])
})

test('another pinning can be chosen as soon as one is refused', async ({ app }) => {
  await app.answerNext('life/life/restick', { error: '1', message: '系统繁忙' })
  await app.open(PINNING)
  await radio(app, /7 天/).tap()
  await button(app, '置顶').tap()
  await expect(app.toast).toHaveText('系统繁忙')
  // A plain tap would wait until it counts.
  await radio(app, /1 天/).tap({ force: true })
  await expect(radio(app, /1 天/)).toBeChecked()
})

test('too little gold for a pinning leads to the top-up, also by an encoded address', async ({
  app,
  page,
  baseURL,
}) => {
  members()[0].gold = 3
  const address = `${baseURL}demo/gold?from=post&ticket=a%20b`
  const items = [{ stick_id: 1, stick_day: 1, stick_gold: 8 }]
  await app.answerNext('life/life/stick', {
    error: 0,
    data: { items, gold: 3, charge_url: encodeURIComponent(address) },
  })
  await app.open(PINNING)
  await radio(app, /1 天/).tap()
  await button(app, '置顶').tap()
  await expect(page.getByRole('alertdialog')).toContainText(
    '您的账户剩余3金币，无法购买该套餐，是否确认充值进行购买',
  )
  await page.getByRole('button', { name: '充值' }).tap()
  await expect(page.locator('iframe')).toHaveAttribute('src', address)
  await button(app, '返回').tap()
  await expect(radio(app, /3 天/)).toBeVisible()
  await expect(radio(app, /1 天/)).toBeChecked()
})
