import type { Page } from '@playwright/test'
import { members } from '../../demo/members'
import { riggedDraws } from '../../demo/points/lottery'
import { cardsOf } from '../../demo/wallet/cards'
import { book, entriesOf } from '../../demo/wallet/ledger'
import { checkOutDinner } from '../setup/dinner'
import { answerQuestion, MAYBE_SENT } from '../setup/payment'
import { expect, test, type App } from '../setup/test'
import { hammer } from '../setup/touch'

const LOTTERY = '/pages/integralactivity/luckydraw'
const PACKETS = '/pages/integralactivity/hongbao'
const CHECK_IN = '/pages/hbtaocan/qiandao'
const DRAW = 'client/member/jifen/draw'
const CHANGE = 'client/member/jifen/change'

const button = (app: App, name: string) => app.top.getByRole('button', { name, exact: name === '兑换' })
const tap = (app: App, name: string) => button(app, name).first().tap()
const banner = (app: App) => app.top.getByRole('status')
const result = (app: App) => app.top.getByRole('dialog', { name: '抽奖结果' })
const litCell = (app: App) => app.top.locator('figure[aria-current=true]')

/** Once the page shows these words, time moves only when the test says so. */
async function openAndStopTime(page: Page, app: App, route: string, words: string) {
  await page.clock.install()
  await app.open(route)
  await expect(app.top).toContainText(words)
  await page.clock.pauseAt(Date.now() + 60_000)
}

test.beforeEach(({ app }) => app.signIn())

test('points are earned, drawn with and exchanged for a packet that lowers an order', async ({
  page,
  app,
}) => {
  test.slow()
  await app.open('/pages/minecenter/minecenter')
  await tap(app, '签到')
  await expect(app.top).toContainText('已经签到3天，再签4天必得红包')
  await app.loseNext('client/member/signin/doSignin')
  await tap(app, '立即签到')
  await expect(app.toast).toHaveText('网络请求错误')
  await tap(app, '立即签到')
  await expect(app.toast).toHaveText('今天已经签到过了')
  await expect(button(app, '今日已签到')).toBeDisabled()
  await expect(app.top).toContainText('已经签到4天，再签3天必得红包')
  await page.goBack()

  riggedDraws().push('毛绒小熊')
  await tap(app, '积分抽奖')
  await expect(app.top).toContainText('我的积分875')
  await tap(app, '-20积分')
  await expect(result(app)).toContainText('恭喜你,中得毛绒小熊', { timeout: 15_000 })
  await tap(app, '立即查看')
  await expect(app.top.getByRole('article')).toHaveText([
    /毛绒小熊领取码：\d{8}\s*待领取/,
    /待领取/,
    /电影票领取时间:.*已领取/,
  ])
  await page.goBack()

  await tap(app, '红包限量兑换')
  await tap(app, '兑换')
  await expect.poll(() => members()[0].points).toBe(705)
  await page.goBack()
  await expect(app.top).toContainText('我的积分705')
  await tap(app, '红包限量兑换')
  await tap(app, '兑换记录')
  await expect(app.top.getByRole('article').first()).toHaveText(/兑换3元通用红包兑换时间:.*-150积分/)

  await checkOutDinner(page, app, '28.00', async () => {
    await app.top.getByRole('button', { name: /^红包/ }).tap()
    await app.top.getByRole('radio', { name: '3元通用红包' }).tap()
    await app.top.getByRole('dialog').getByRole('button', { name: '确认' }).tap()
  })

  await app.open('/pages/minepack/jifen')
  await expect(app.top).toContainText(/705.*兑换3元通用红包.*-150.*积分抽奖.*-20.*签到奖励.*15/s)
  const log = entriesOf(members()[0], 'points').map(entry => entry.change)
  expect(log.reduce((sum, change) => sum + change)).toBe(705)
})

test('the light stops on the prize that was drawn, and taps until then cost nothing', async ({
  page,
  app,
}) => {
  await openAndStopTime(page, app, LOTTERY, '我的积分860')
  await expect(litCell(app)).toHaveText('2元红包')

  for (const [prize, words, points] of [
    ['蓝牙耳机', '恭喜你,中得蓝牙耳机', 840],
    ['谢谢参与', '很遗憾,未中奖', 820],
    ['电影票', '恭喜你,中得电影票', 800],
  ] as const) {
    riggedDraws().push(prize)
    const release = await app.holdNext(DRAW)
    await tap(app, '-20积分')
    await tap(app, '-20积分')
    release()
    await expect(app.top).toContainText(`我的积分${points}`)
    await page.clock.runFor(3071)
    await tap(app, '-20积分')
    await expect(litCell(app)).toHaveText(prize)
    await expect(result(app)).toBeHidden()
    await page.clock.runFor(1)
    await expect(result(app)).toContainText(words)
    await button(app, '-20积分').dispatchEvent('click')
    await tap(app, '关闭')
  }
  expect(app.sent(DRAW)).toEqual(Array(3).fill({ lottery_id: '1' }))
  expect(members()[0].points).toBe(800)
})

test('after a lost answer, the lottery shows the points that are left and asks before it draws again', async ({
  page,
  app,
}) => {
  book(members()[0], 'points', -830, '')
  riggedDraws().push('谢谢参与')
  await app.open(LOTTERY)
  await app.loseNext(DRAW)
  await tap(app, '-20积分')
  await expect(app.top).toContainText('我的积分10')
  await hammer(page, button(app, '-20积分'))
  await answerQuestion(page, MAYBE_SENT, '取消')
  expect(app.sent(DRAW)).toHaveLength(1)
  await tap(app, '-20积分')
  await answerQuestion(page, MAYBE_SENT, '确认')
  await expect(app.toast).toHaveText('积分不足')
  await expect(app.top).toContainText('我的积分10')
})

test('four taps in a row exchange once', async ({ page, app }) => {
  await openAndStopTime(page, app, `${PACKETS}?id=1`, '150积分兑换')
  await tap(app, '兑换')
  await expect(banner(app)).toHaveText('兑换成功')
  for (let taps = 1; taps < 4; taps++) {
    await page.clock.runFor(350)
    await tap(app, '兑换')
  }
  await page.clock.runFor(699)
  expect(app.sent(CHANGE)).toHaveLength(1)
  await page.clock.runFor(1)
  await tap(app, '兑换')
  await expect.poll(() => members()[0].points).toBe(560)
})

test('a double tap exchanges once, and the banner goes however late the answer', async ({ page, app }) => {
  await openAndStopTime(page, app, `${PACKETS}?id=1`, '150积分兑换')
  await tap(app, '兑换')
  await expect(banner(app)).toHaveText('兑换成功')
  await tap(app, '兑换')
  await page.clock.runFor(2000)
  await expect(banner(app)).toBeHidden()
  expect(app.sent(CHANGE)).toEqual([{ huodong_id: '1', integral: 150, amount: '3.00' }])

  book(members()[0], 'points', -700, '')
  const release = await app.holdNext(CHANGE)
  await tap(app, '兑换')
  await page.clock.runFor(1950)
  await tap(app, '兑换')
  release()
  await expect(banner(app)).toHaveText('积分不足')
  await page.clock.runFor(1999)
  await expect(banner(app)).toBeVisible()
  await page.clock.runFor(1)
  await expect(banner(app)).toBeHidden()
  expect(app.sent(CHANGE)).toHaveLength(2)
})

for (const [route, name, load, spend] of [
  [LOTTERY, '-20积分', 'client/member/jifen/lottery', DRAW],
  [`${PACKETS}?id=1`, '兑换', 'client/member/jifen/exchange', CHANGE],
] as const) {
  test(`"${name}" takes no tap just after it has come up`, async ({ page, app }) => {
    await app.dropNext(load)
    await openAndStopTime(page, app, route, '重新加载')
    await tap(app, '重新加载')
    await button(app, name).first().tap({ force: true })
    await page.clock.runFor(700)
    expect(app.sent(spend)).toEqual([])
    await tap(app, name)
    await expect.poll(() => app.sent(spend)).toHaveLength(1)
  })
}

for (const [route, name, spend, words] of [
  [LOTTERY, '-20积分', DRAW, '很遗憾,未中奖'],
  [`${PACKETS}?id=1`, '兑换', CHANGE, '兑换成功'],
] as const) {
  test(`whoever leaves before "${name}" is answered is told how it went`, async ({ page, app }) => {
    riggedDraws().push('谢谢参与')
    await app.open(route)
    const release = await app.holdNext(spend)
    await tap(app, name)
    await expect.poll(() => app.sent(spend)).toHaveLength(1)
    await page.goBack()
    await expect(page).toHaveURL(/index\/index$/)
    release()
    await expect(app.toast).toHaveText(words)
  })
}

test('an exchange that is answered behind another app is told once its member is back', async ({
  page,
  app,
}) => {
  const cover = (isCovered: boolean) =>
    page.evaluate(isCovered => {
      Object.defineProperty(document, 'hidden', { value: isCovered, configurable: true })
      document.dispatchEvent(new Event('visibilitychange'))
    }, isCovered)
  await openAndStopTime(page, app, `${PACKETS}?id=1`, '150积分兑换')
  const release = await app.holdNext(CHANGE)
  await tap(app, '兑换')
  await cover(true)
  release()
  await expect(banner(app)).toHaveText('兑换成功')
  await page.clock.runFor(5000)
  await cover(false)
  await expect(banner(app)).toHaveText('兑换成功')
  await page.clock.runFor(2000)
  await expect(banner(app)).toBeHidden()
})

test('after a lost answer, an exchange asks before it takes points again', async ({ page, app }) => {
  await app.open(`${PACKETS}?id=1`)
  await app.loseNext(CHANGE)
  await tap(app, '兑换')
  await expect(app.toast).toHaveText('网络请求错误')
  await tap(app, '兑换')
  await answerQuestion(page, MAYBE_SENT, '取消')
  expect(members()[0].points).toBe(710)
  await tap(app, '兑换')
  await answerQuestion(page, MAYBE_SENT, '确认')
  await expect.poll(() => members()[0].points).toBe(560)
})

test('the twin exchange gives a delivery card and leads back', async ({ page, app }) => {
  await app.open(`${PACKETS}?id=1`)
  await tap(app, '配送会员卡限量兑换')
  await expect(app.top).toContainText('积分赢好礼')
  await tap(app, '活动规则')
  await expect(app.top.getByRole('dialog')).toContainText('配送会员卡立即生效')
  await tap(app, '关闭')
  await tap(app, '兑换')
  await expect.poll(() => [cardsOf(members()[0]).length, members()[0].points]).toEqual([1, 360])
  expect(app.sent('client/member/jifen/changeCard')).toEqual([{ huodong_id: '2' }])
  await tap(app, '红包限量兑换')
  await expect(page).toHaveURL(/hongbao\?id=1$/)
})

const card = { items: { type: 'peicard', config: { title: '月卡' } }, otherExchange: { huodong_id: 1 } }
for (const [name, answer, words] of [
  ['the other kind', { error: '0', data: card }, '活动id不正确'],
  ['the other kind, refused', { error: '211', message: '已结束', data: card }, '活动id不正确'],
  ['no activity', { error: '0', data: {} }, '活动id不正确'],
  ['a refusal', { error: '211', message: '已结束', data: [] }, '已结束'],
] as const) {
  test(`an exchange that gets ${name} offers nothing`, async ({ app }) => {
    await app.answerNext('client/member/jifen/exchange', answer)
    await app.open(`${PACKETS}?id=1`)
    await expect(app.toast).toHaveText(words)
    await expect(app.top.getByRole('button')).toHaveText([/重新加载/, '活动规则', '兑换记录', /积分抽奖/])
  })
}

test('checking in is open before any state has come, and done when the state does not say', async ({
  page,
  app,
}) => {
  await app.dropNext('client/member/signin/loadSignin')
  await openAndStopTime(page, app, CHECK_IN, '重新加载')
  await app.answerNext('client/member/signin/loadSignin', { error: '0', data: {} })
  const release = await app.holdNext('client/member/signin/doSignin')
  await tap(app, '立即签到')
  await button(app, '立即签到').tap({ force: true })
  release()
  await expect(banner(app)).toHaveText('签到成功 +15积分')
  await expect(button(app, '今日已签到')).toBeDisabled()
  await expect(app.top).toContainText('已经签到0天，再签0天必得红包')
  await page.clock.runFor(2000)
  await expect(banner(app)).toBeHidden()
  expect(app.sent('client/member/signin/doSignin')).toHaveLength(1)
})

test('nothing covers the reward while the page loads again', async ({ page, app }) => {
  await app.open(CHECK_IN)
  await expect(app.top).toContainText('已经签到3天')
  const release = await app.holdNext('client/member/signin/loadSignin')
  await tap(app, '立即签到')
  await expect(page.getByRole('status')).toHaveText(['签到成功 +15积分'])
  release()
  await expect(button(app, '今日已签到')).toBeVisible()
})

test('the sample of coupons asks the server nothing', async ({ page, app }) => {
  const calls: string[] = []
  page.on('request', request => request.url().includes('API=') && calls.push(request.url()))
  await openAndStopTime(page, app, '/pages/integralactivity/coupon', '50积分兑换')
  await expect(app.top.getByRole('button', { disabled: false })).toHaveCount(1)
  await tap(app, '兑换')
  await expect(banner(app)).toHaveText('兑换成功')
  expect(calls).toEqual([])
})
