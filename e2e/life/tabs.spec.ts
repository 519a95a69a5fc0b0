// The life shell's tabs of own posts and of collections, and a member's page.
import type { Page } from '@playwright/test'
import { findPost, posts } from '../../demo/life/posts'
import { isTied, setTie, tiesOf } from '../../demo/life/ties'
import { findMember, members } from '../../demo/members'
import { now } from '../../demo/protocol/state'
import { button } from '../setup/buttons'
import { expect, test, type App } from '../setup/test'
import { drag } from '../setup/touch'
import { card, cards, tab } from './lists'

const SHELL = '/lifes/pages/index/index'
const MEMBER = '/lifes/pages/userhome/userhome'
const [OWN, COLLECTS] = ['life/life/myItems', 'life/collect/getCollects'] as const

const footer = (app: App, name: string) => button(app.top.getByRole('navigation'), name).tap()
const menu = (app: App) => app.top.getByRole('menuitem')
const answer = (page: Page, name: string) => button(page.getByRole('alertdialog'), name).tap()

async function operate(app: App, text: string, operation: string) {
  await button(card(app, text), '帖子操作').tap()
  await menu(app).filter({ hasText: operation }).tap()
}

test.beforeEach(({ app }) => app.signIn())

test('an own post is revoked, with its packet paid back, and then deleted', async ({ page, app }) => {
  const [me] = members()
  Object.assign(findPost(20), { dateline: now(), packet: { ...findPost(31).packet!, id: 999 } })
  const { balance } = me
  await page.clock.install()
  await app.open(SHELL)
  await tab(app, '看帖').tap() // A list that has been asked for is kept.
  await expect(card(app, '刚搬来梧桐里')).toBeVisible()
  await page.clock.runFor(3000)
  await footer(app, '帖子')
  await button(card(app, '刚搬来梧桐里'), '帖子操作').tap()
  await expect(menu(app)).toHaveText(['置顶帖子', '撤销帖子'])
  await menu(app).last().tap()
  await expect(page.getByRole('alertdialog')).toContainText('剩余发帖红包会退回到您的余额')
  await answer(page, '取消')
  await menu(app).last().tap()
  await answer(page, '确认')
  await expect(card(app, '刚搬来梧桐里')).toHaveCount(0)
  expect(me.balance).toBe(balance + 1800)
  await footer(app, '首页')
  await expect(card(app, '小店开张三周年')).toBeVisible()
  await expect(card(app, '刚搬来梧桐里')).toHaveCount(0)
  await footer(app, '帖子')

  await tab(app, '已失效').tap()
  await operate(app, '刚搬来梧桐里', '删除帖子')
  await answer(page, '确认')
  await expect.poll(() => app.sent(OWN).filter(({ status }) => status === 3).length).toBe(2)
  await expect(cards(app)).toHaveText([/车厘子/, /蓝牙小音箱/])
  expect(app.sent('life/life/delete')).toEqual([2, 1].map(status => ({ life_id: '20', status })))
  expect(posts().some(({ id }) => id === 20)).toBe(false)

  await app.loseNext('life/life/delete')
  await button(card(app, '车厘子'), '帖子操作').tap()
  for (const words of ['网络请求错误', '帖子不存在或已删除']) {
    await menu(app).tap()
    await answer(page, '确认')
    await expect(app.toast).toHaveText(words)
  }
  await expect(cards(app)).toHaveText([/蓝牙小音箱/])
})

test('the menu of the lowest card comes into sight', async ({ app }) => {
  await app.open(SHELL)
  await footer(app, '帖子')
  await button(cards(app).nth(4), '帖子操作').tap()
  await expect(menu(app).last()).toBeInViewport({ ratio: 1 })
})

test('a tap beside an open menu only closes it, and markup in a post runs nothing', async ({ page, app }) => {
  findPost(6).content =
    '<b>加粗</b><img src="/none.png" onerror="window.ran = 1"><script>window.ran = 1</script>'
  await app.open(SHELL)
  await footer(app, '帖子')
  await expect(card(app, '加粗').locator('b')).toBeVisible()
  await button(cards(app).first(), '帖子操作').tap()
  await button(cards(app).nth(2), '帖子操作').tap({ force: true })
  await expect(app.top.getByRole('menu')).toHaveCount(0)
  expect(await page.evaluate('window.ran')).toBeUndefined()
})

test('own posts come back from the cache without the revoked one, and reload when the shell is shown', async ({
  page,
  app,
}) => {
  await page.clock.install()
  await app.open(SHELL)
  await footer(app, '帖子')
  await tab(app, '审核中').tap()
  await expect(card(app, '雨后的梧桐街')).toBeVisible()
  await page.clock.runFor(300)
  const asked = app.sent(OWN).length
  await footer(app, '首页')
  await footer(app, '帖子')
  await expect(tab(app, '审核中')).toHaveAttribute('aria-selected', 'true')
  await expect(card(app, '雨后的梧桐街')).toBeVisible()
  expect(app.sent(OWN)).toHaveLength(asked)

  await operate(app, '雨后的梧桐街', '置顶帖子')
  await expect(page).toHaveURL(/zhiding\?life_id=71&xu=true$/)
  await page.goBack()
  await expect.poll(() => app.sent(OWN).slice(asked)).toEqual([{ status: 2, page: 1 }])
  await expect(card(app, '雨后的梧桐街')).toBeVisible()
  await page.clock.runFor(300)

  await operate(app, '雨后的梧桐街', '撤销帖子')
  await expect(page.getByRole('alertdialog')).toContainText('确定撤销审核吗？')
  await answer(page, '确认')
  await expect(card(app, '雨后的梧桐街')).toHaveCount(0)
  await footer(app, '首页')
  await footer(app, '帖子')
  await expect(tab(app, '审核中')).toHaveAttribute('aria-selected', 'true')
  await expect(app.top.getByText('这里没有帖子哦~')).toBeVisible()
})

test('a collected post is dropped by a swipe and a tap, and stays away after a footer switch', async ({
  page,
  app,
}) => {
  await page.clock.install()
  await app.open(SHELL)
  await footer(app, '我的')
  await expect(app.top.getByText('加载到底拉~')).toBeAttached()
  await page.clock.runFor(300)
  const { y } = (await card(app, '便民服务日').boundingBox())!
  const drop = button(app.top, '取消收藏').nth(1)
  const swipe = () => drag(page, { x: 300, y: y + 40 }, { x: -160, y: 0 }, 0)

  await swipe()
  await expect(drop).toBeInViewport({ ratio: 0.99 })
  await page.touchscreen.tap(120, y + 40)
  await expect(drop).not.toBeInViewport({ ratio: 0.1 })
  expect(app.sent('life/collect/collect')).toEqual([])

  await swipe()
  await expect(drop).toBeInViewport({ ratio: 0.99 })
  await drop.tap()
  await expect(cards(app)).toHaveCount(4)
  expect(isTied(members()[0], 'collects post', 9)).toBe(false)
  await footer(app, '首页')
  await footer(app, '我的')
  await expect(cards(app)).toHaveCount(4)
  expect(app.sent(COLLECTS)).toEqual([1, 2].map(page => ({ type: 'life', page })))

  // On its own page it can be taken out too, and collected again.
  for (const [taps, left] of [
    [['取消收藏成功', '收藏成功'], 4],
    [['取消收藏成功'], 3],
  ] as const) {
    await button(card(app, '番茄炒蛋'), /^教大家/).tap()
    for (const done of taps) {
      await button(app.top, '收藏').tap()
      await expect(app.toast).toHaveText(done)
    }
    await page.goBack()
    await expect(cards(app)).toHaveCount(left)
  }
  await footer(app, '首页')
  await footer(app, '我的')
  await expect(cards(app)).toHaveCount(3)
})

test('a followed member is let go after a question, and a pull-down reloads the list', async ({
  page,
  app,
}) => {
  await app.open('/lifes/pages/mine/mines')
  await tab(app, '关注').tap()
  const row = card(app, '种花的苏奶奶')
  await button(row, '已关注').tap()
  await expect(page.getByRole('alertdialog')).toContainText('确定取消关注吗？')
  await answer(page, '确认')
  await expect(button(row, '+关注')).toBeVisible()
  await expect(page.getByRole('alertdialog')).toHaveCount(0)

  await drag(page, { x: 180, y: 200 }, { x: 0, y: 240 })
  await expect(cards(app)).toHaveText([/图书馆常客/, /老何/])
  await expect(app.top.getByRole('progressbar')).toBeHidden()
})

test('a page of collections shows what has come since, and its empty list whom one has followed', async ({
  page,
  app,
}) => {
  const [me] = members()
  for (const { to } of tiesOf(me, 'follows')) setTie(me, 'follows', to, false)
  await page.clock.install()
  await app.open(SHELL)
  await footer(app, '我的')
  await expect(cards(app)).toHaveCount(5)
  await expect(app.top.getByText('加载到底拉~')).toBeAttached()
  await page.clock.runFor(300)
  setTie(me, 'collects post', 3, true)
  await app.open('/lifes/pages/mine/mines')
  await expect(cards(app)).toHaveCount(6)

  await tab(app, '关注').tap()
  await button(app.top, '去关注感兴趣的人').tap()
  const row = cards(app).first()
  const name = await row.locator('b').innerText()
  async function letGoOnTheirPage() {
    await button(card(app, name), new RegExp(name)).tap()
    // The list has a button of that name too.
    await expect(app.top.getByRole('heading', { name })).toBeVisible()
    await button(app.top, '已关注').tap()
    await answer(page, '确认')
    await expect(button(app.top, '+ 关注')).toBeVisible()
    await page.goBack()
    await expect(button(card(app, name), '+关注')).toBeVisible()
  }
  await button(row, '+关注').tap()
  await expect(button(row, '已关注')).toBeVisible()
  await letGoOnTheirPage()
  await button(row, '+关注').tap()
  await expect(button(row, '已关注')).toBeVisible()
  await page.goBack()
  await letGoOnTheirPage()
})

test('whom one follows on a card joins the list, and a post liked from the list is liked on its card', async ({
  page,
  app,
}) => {
  setTie(members()[0], 'collects post', 2, true)
  await page.clock.install()
  await app.open(SHELL)
  await footer(app, '我的')
  await tab(app, '关注').tap()
  await expect(app.top.getByText('加载到底拉~')).toBeAttached()
  await page.clock.runFor(300)
  await footer(app, '首页')
  await tab(app, '看帖').tap() // A list that has been asked for is kept.
  await page.clock.runFor(300) // It glides into place.
  await button(card(app, '小店开张三周年'), '+ 关注').tap()
  await expect(app.toast).toHaveText('关注成功')
  await page.clock.runFor(3000)
  await footer(app, '我的')
  await expect(card(app, '陈师傅')).toBeVisible()

  await tab(app, '收藏').tap()
  await button(card(app, '小店开张三周年'), /^小店/).tap()
  await button(app.top, '点赞').tap()
  await expect(app.toast).toHaveText('点赞成功')
  await page.goBack()
  for (const visit of ['the first', 'the second']) {
    await footer(app, '首页')
    const like = button(card(app, '小店开张三周年'), /^点赞/)
    await expect(like, visit).toHaveAttribute('aria-pressed', 'true')
    await footer(app, '我的')
  }
})

test('a member’s bar waits for the member, and one’s own page has none', async ({ app }) => {
  const release = await app.holdNext('life/life/homepage')
  await app.open(`${MEMBER}?uid=19`)
  await button(app.top, '+ 关注').evaluate((follow: HTMLElement) => follow.click())
  release()
  await expect(card(app, '快门三千次')).toBeVisible()
  await expect.poll(() => app.sent('life/life/homepage')).toEqual([1, 2].map(page => ({ uid: '19', page })))
  expect(app.sent('life/collect/collect')).toEqual([])
  await button(app.top, '+ 关注').tap()
  await expect.poll(() => isTied(members()[0], 'follows', 19)).toBe(true)

  await app.open(MEMBER)
  await expect(app.top.getByRole('heading', { name: findMember(1).nickname })).toBeVisible()
  await expect(button(app.top, '聊天')).toHaveCount(0)
})

test('the page of an unknown member says so and closes', async ({ page, app }) => {
  await app.open(`${MEMBER}?uid=404`)
  await expect(app.toast).toHaveText('用户不存在')
  await expect(page).toHaveURL(/pages\/index\/index$/)
})
