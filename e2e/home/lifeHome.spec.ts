// The life home, as the shell's first tab and as a page of its own.
import type { Page } from '@playwright/test'
import { LIFE_HOMES, toShell } from '../../demo/home/lifeHomes'
import { changeModules } from '../../demo/home/pages'
import { findPost, postRecord } from '../../demo/life/posts'
import { isTied } from '../../demo/life/ties'
import { members } from '../../demo/members'
import { card, cards, tab } from '../life/lists'
import { button } from '../setup/buttons'
import { cardsOn } from '../setup/cards'
import { expect, test, type App } from '../setup/test'
import { drag, lookFirst } from '../setup/touch'

const [PAGE, POSTS] = ['client/index/micropage', 'life/life/items'] as const
const END = '加载完毕啦~'

const footer = (app: App) => app.top.getByRole('navigation')
const toEnd = (app: App) =>
  cardsOn(app).scrollUntil(() => expect(app.top.getByText(END)).toBeVisible({ timeout: 50 }))

async function leaveAndReturn(app: App) {
  await button(footer(app), '帖子').tap()
  await expect(tab(app, '已发布')).toBeVisible()
  await button(footer(app), '首页').tap()
}

/** The home tab leaves the pull-down as the last list left it: this one switches it on. */
async function allowPullDown(app: App) {
  await button(footer(app), '帖子').tap()
  await expect(cards(app).first()).toBeVisible()
  await app.top
    .locator('.scroll-area')
    .last()
    .evaluate(async area => {
      area.setAttribute('style', 'flex: 0 0 200px')
      for (const top of [100, 0]) {
        area.scrollTop = top
        await new Promise(resolve => area.addEventListener('scroll', resolve, { once: true }))
      }
    })
  await button(footer(app), '首页').tap()
}

async function pullDown(app: App, page: Page) {
  await expect(app.top.getByRole('progressbar')).toHaveCount(0)
  await expect(app.top.getByRole('dialog')).toHaveCount(0)
  const answered = page.waitForResponse(/micropage/)
  await drag(page, { x: 180, y: 200 }, { x: 0, y: 240 })
  await answered
}

test('the feed pages under a bar that sticks, and comes back after a footer switch as it was', async ({
  app,
  page,
}) => {
  await page.clock.install()
  await app.signIn()
  await app.open(toShell(LIFE_HOMES.main))
  await expect(app.top.getByText(/^浏览：\d+$/)).toBeVisible()
  await leaveAndReturn(app)
  await expect(tab(app, '看帖')).toBeAttached()
  expect(app.sent(PAGE), 'the footer, the tab, and the tab again: nothing was kept yet').toHaveLength(3)

  await tab(app, '热门').tap()
  await toEnd(app)
  expect(app.sent(POSTS)).toEqual(
    [1, 2, 3, 4].map(page => ({ page, comment_type: 'show', status: 1, from: 'life' })),
  )
  expect((await tab(app, '热门').boundingBox())!.y).toBe(44)

  await page.clock.runFor(3000)
  await leaveAndReturn(app)
  await expect(tab(app, '热门')).toHaveAttribute('aria-selected', 'true')
  await toEnd(app)
  await cardsOn(app).scrollUntil(() => expect(button(app.top, /^点赞/)).toHaveCount(24, { timeout: 50 }))
  expect(app.sent(PAGE)).toHaveLength(3)
  expect(app.sent(POSTS).slice(4)).toMatchObject([{ page: 4, status: 1 }])
})

test('a reload keeps to the chosen categories and doubles nothing; a filtered list is not restored', async ({
  app,
  page,
}) => {
  const { tap } = cardsOn(app)
  await page.clock.install()
  await app.signIn()
  await app.open(toShell(LIFE_HOMES.market))
  await allowPullDown(app)
  await tap('添加分类')
  await app.top.getByRole('checkbox', { name: '家具母婴' }).tap()
  await tap('确定 1/8')
  await expect(cards(app)).toHaveText([/原木餐椅/, /毛绒玩具/])

  findPost(54).title = '毛绒玩具只剩半箱'
  await pullDown(app, page)
  await expect(cards(app)).toHaveText([/原木餐椅/, /只剩半箱/])
  await expect(button(app.top, '家具母婴')).toHaveCount(1)
  expect(app.sent(POSTS)).toMatchObject([1, 1].map(page => ({ page, cate_id: ['14'] })))

  await page.clock.runFor(3000)
  await leaveAndReturn(app)
  await expect(cards(app).first()).toBeVisible()
  await expect(card(app, '通勤自行车')).toBeVisible()
})

test('the footer makes way for the panel, and is back when its page has gone', async ({ app, page }) => {
  const { tap } = cardsOn(app)
  await app.open(toShell(LIFE_HOMES.main))
  await tap('跳蚤市场', '添加分类')
  await expect(footer(app)).toHaveCount(0)
  await tap('返回')
  await expect(page).toHaveURL(/id=126$/)
  await expect(footer(app)).toBeVisible()
})

test('the footer, loaded anew after the panel, can be asked for again when its answer is lost', async ({
  app,
  page,
}) => {
  const { tap } = cardsOn(app)
  await app.open(toShell(LIFE_HOMES.market))
  await expect(footer(app)).toBeVisible()
  await tap('添加分类')
  await app.dropNext(PAGE)
  await tap('确定 0/8')
  await lookFirst(page)
  await tap('加载失败，点击重新加载')
  await expect(button(footer(app), '首页')).toHaveAttribute('aria-current', 'true')
})

test('a second tap on the closing panel opens nothing', async ({ app, page }) => {
  const { tap, button } = cardsOn(app)
  await page.clock.install()
  await app.open(toShell(LIFE_HOMES.market))
  await tap('添加分类')
  await button('确定 0/8').tap({ trial: true })
  const { x, y, width } = (await button('确定 0/8').boundingBox())!
  await page.clock.pauseAt(Date.now() + 60_000)
  for (let taps = 0; taps < 2; taps++) await page.touchscreen.tap(x + width / 2, y + 20)
  await page.clock.resume()
  await expect(footer(app)).toBeVisible()
  await expect(page).toHaveURL(/id=128$/)
})

test('the bar searches the list’s family, or opens a web page', async ({ app, page }) => {
  await app.open(toShell(LIFE_HOMES.market))
  await button(app.top, '搜索 搜索二手好物').tap()
  await expect(page).toHaveURL(/home\/search\?from=second$/)

  const so_link = 'https://search.example/?a=1&b=2'
  await page.route(so_link, route => route.fulfill({ body: '' }))
  changeModules(LIFE_HOMES.main, 'headerother', () => ({
    search: { box: '1', type: 'web', title: '全站' },
    so_link,
  }))
  await page.goto('about:blank')
  await app.open('/lifes/pages/home/home')
  await button(app.top, '搜索 全站').tap()
  await expect(app.top.locator('iframe')).toHaveAttribute('src', so_link)
  await expect(app.top.getByRole('heading')).toHaveText('Brivano')
})

test('a refused life home stays open and can be loaded again', async ({ app, page }) => {
  await page.clock.install()
  await app.answerNext(PAGE, { error: 1, message: '系统维护中' })
  await app.open('/lifes/pages/home/home')
  await expect(button(app.top, '重新加载')).toBeVisible()
  await page.clock.runFor(2000)
  await button(app.top, '重新加载').tap()
  await expect(button(app.top, '招聘求职')).toBeVisible()
})

test('a recommended post is liked in place; its third picture and its "+ 关注" open it', async ({
  app,
  page,
}) => {
  changeModules(LIFE_HOMES.news, 'lifetuijian', call => ({
    items: [{ ...postRecord(findPost(11), call), is_zan: undefined, zan: '5' }],
  }))
  await app.signIn()
  await app.open(toShell(LIFE_HOMES.news))
  await button(app.top, '点赞 5').tap()
  await expect(button(app.top, '点赞 6')).toHaveAttribute('aria-pressed', 'true')
  expect(isTied(members()[0], 'likes post', 11)).toBe(true)

  for (const control of [button(app.top, '查看全部图片'), app.top.getByText('+ 关注')]) {
    await control.tap()
    await expect(page).toHaveURL(/postdetails\?life_id=11$/)
    await page.goBack()
    await expect(tab(app, '全部')).toBeAttached()
  }
  expect(app.sent('life/collect/collect')).toEqual([])
})

test('every layout draws a post that has nothing but its id', async ({ app }) => {
  const config = ['life', 'job', 'house', 'second', 'community'].flatMap(lifefrom =>
    [1, '2', '3'].map(layout => ({
      module: 'lifetuijian',
      lifefrom,
      default: layout,
      items: [null, { life_id: 1 }],
    })),
  )
  const news = { module: 'news', cate_items: [{}], news_items: [{}] }
  await app.answerNext(PAGE, { error: 0, data: { config: [news, { module: 'tongji' }, ...config] } })
  await app.open('/lifes/pages/home/home')
  await expect(cards(app)).toHaveCount(9)
  await expect(app.top).toContainText(/^\s*浏览：帖子：用户：.*0人看过.*0阅读/s)
  await expect(app.top).not.toContainText(/undefined|NaN|null/)
})
