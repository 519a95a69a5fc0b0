/*
 * Walks the ways in which a customer finds a takeaway store, through the store list, a channel
 * with its categories, and the search, and checks both the cards drawn and the calls sent. Each
 * test takes its card helpers from cardsOn(app) and reads the calls from app.sent, which lists
 * them in order from the start of the test, so the expected counts depend on every earlier step.
 * Dropped, held and made-up answers are set up on app before the step that sends the call.
 */
import { findStore } from '../../demo/stores/stores'
import { cardsOn } from '../setup/cards'
import { expect, test } from '../setup/test'
import { drag } from '../setup/touch'

const LIST = 'client/waimai/shop/shoplist'
const SEARCH = 'client/waimai/shop/search'
const STORE_LIST = '/waimai/pages/shopList/shopList'

/**
 * Fields without a choice are sent as empty strings. Spread this first, so that the fields written
 * after it take their place.
 */
const UNFILTERED = { pei_filter: '', youhui_filter: '', feature_filter: '', order: '', micropage_id: '' }
const position = { lng: expect.any(Number), lat: expect.any(Number) }

test('the store list pages to its end, and starts again on the way back from a store', async ({
  app,
  page,
}) => {
  const { cards, tap, scrollUntil } = cardsOn(app)
  await app.open(STORE_LIST)
  await scrollUntil(() => expect(app.sent(LIST)).toHaveLength(4))
  await expect(cards).toHaveCount(16)
  // Six cards a page give 6 + 6 + 4 = 16, and the empty fourth page ends the list. The position
  // goes with the first page alone.
  expect(app.sent(LIST)).toEqual([
    { page: 1, ...UNFILTERED, ...position },
    ...[2, 3, 4].map(page => ({ page, ...UNFILTERED })),
  ])

  await tap('4个活动')
  await expect(cards.first().getByText('起换购')).toBeVisible()
  await expect(cards.filter({ hasText: '阿澜' })).not.toContainText('个活动')
  await tap('锦绣家常菜')
  await expect(page).toHaveURL(/shop\/shop\?shop_id=16$/)
  await page.goBack()
  await expect(cards).toHaveCount(6)
  expect(app.sent('client/waimai/shop/cate')).toHaveLength(2)

  // The list has shrunk under the user, who is at its end without having scrolled there.
  await drag(page, { x: 180, y: 500 }, { x: 0, y: -200 })
  // The first four calls belong to the first visit, so the slice begins with the restart.
  await expect.poll(() => app.sent(LIST).slice(4, 6)).toMatchObject([{ page: 1 }, { page: 2 }])
})

test('a channel leads to a category, which is sorted and filtered; chips count only from 确定 on', async ({
  app,
  page,
}) => {
  const { cards, button, panel, tap } = cardsOn(app)
  await app.open('/pages/index/allchannel?id=11')
  await tap('火锅烧烤')
  await expect(cards).toHaveText([/阿澜/, /虾兵蟹将/, /老街口/])
  await tap('美食')
  await expect(button('火锅烧烤')).toHaveAttribute('aria-pressed', 'true')
  // 清空 wipes the three choices before it, so the request below carries 平台送 alone, as roof_pei.
  await tap('筛选', '商家送', '自提', '满减优惠', '清空', '平台送')
  await page.mouse.click(200, 640)
  await expect(panel).toBeVisible()
  expect(app.sent(LIST)).toHaveLength(1)
  await tap('确定')
  await expect(cards).toHaveText([/阿澜/, /虾兵蟹将/])
  expect(app.sent(LIST).at(-1)).toEqual({
    ...UNFILTERED,
    ...position,
    page: 1,
    cate_id: '13',
    pei_filter: 'roof_pei',
    order: 'defaulr',
  })

  // The answer to an earlier choice comes last, and is dropped.
  const release = await app.holdNext(LIST)
  await tap('排序', '距离最近')
  // The old cards go at once, but an answer that is still out must not be shown as an empty
  // result.
  await expect(cards).toHaveCount(0)
  await expect(app.top.getByText('暂无数据~')).toBeHidden()
  await expect(panel).toBeHidden()
  await tap('美食', '甜品饮品')
  await expect(cards).toHaveText([/云朵烘焙/, /慢半拍/])
  // Listening starts before the release, and finished() waits for the whole body, so the late
  // answer has really arrived when the cards are compared again.
  const late = page.waitForResponse(/shoplist/)
  release()
  await (await late).finished()
  await tap('距离最近')
  await expect(panel).toBeVisible()
  await expect(cards).toHaveText([/云朵烘焙/, /慢半拍/])
})

test('a store list that failed can be loaded again, and bare records are drawn', async ({ app }) => {
  const { cards, tap } = cardsOn(app)
  await app.answerNext('client/waimai/shop/cate', { error: 0, data: {} })
  await app.dropNext(LIST)
  await app.open(STORE_LIST)
  await expect(app.toast).toHaveText('网络请求错误')
  // Records with next to no fields: what is missing must be left out of the card and not drawn as
  // undefined or NaN.
  await app.answerNext(LIST, { error: 0, data: { items: [{ youhui: 1 }, { youhui: 2, huodong: '' }] } })
  await tap('加载失败，点击重新加载')
  await expect(cards).toHaveCount(2)
  await expect(app.top).not.toContainText(/undefined|NaN|全部分类/)
})

test('all stores come by themselves once a silent phone knows where it is', async ({ app, page }) => {
  const { cards, button } = cardsOn(app)
  // The clock is replaced before the page opens, so that its timers obey runFor and five seconds
  // pass at once.
  await page.clock.install()
  const find = await app.silencePhone()
  await app.open(STORE_LIST)
  await expect(page.getByText('获取位置信息中')).toBeVisible()
  await page.clock.runFor(5000)
  await expect(button('加载失败，点击重新加载')).toBeVisible()
  await find()
  await expect(cards).toHaveCount(6)
})

test('a hot word of the home page leads to results, and a product to its store', async ({ app, page }) => {
  const { cards, tap } = cardsOn(app)
  await app.open()
  await tap('小龙虾')
  await expect(app.top.getByRole('searchbox')).toHaveValue('小龙虾')
  await expect(cards).toHaveText([/巷口小厨.* \| .*十三香小龙虾已售532 赞\d+¥48.00/, /虾兵蟹将/])
  await tap(/^蒜蓉小龙虾/)
  await expect(page).toHaveURL(/shop\/shop\?shop_id=13$/)
  await page.goBack()
  await expect(cards).toHaveCount(2)
  // One call in all: coming back from a store keeps the results, whereas the store list asks
  // again.
  expect(app.sent(SEARCH)).toEqual([{ page: 1, title: '小龙虾' }])

  // A link searches too, but only a tapped or typed word is remembered.
  await app.open('/waimai/pages/search/home?title=汉堡')
  await expect(cards.first()).toContainText('汉堡')
  expect(await page.evaluate('localStorage.search_history')).toBe('小龙虾')
})

test('the search keeps its history, pages on with the words that it began with, and a tap empties it', async ({
  app,
  page,
}) => {
  const { cards, button, tap, scrollUntil } = cardsOn(app)
  const input = app.top.getByRole('searchbox')
  const history = app.top.getByRole('region', { name: '历史搜索' }).getByRole('button', { name: /^[^清]/ })
  // Runs before the page's own scripts, so the history is there when the app first reads it.
  await page.addInitScript(() => (localStorage.search_history = '饭,汉堡'))
  await app.open()
  await tap(/^搜索/)
  await input.press('Enter')
  await expect(app.toast).toHaveText('请输入关键词')

  await tap('饭')
  const claypot = cards.filter({ hasText: '桂花巷' })
  await expect(claypot.getByText('已售')).toHaveCount(3)
  await tap('展开')
  await expect(claypot.getByText('已售')).toHaveCount(4)
  await expect(button('收起')).toBeVisible()
  // Typed but not entered, so the further pages must still ask for 饭.
  await input.fill('别的')
  await scrollUntil(() => expect(app.sent(SEARCH)).toHaveLength(3))
  expect(app.sent(SEARCH)).toEqual([1, 2, 3].map(page => ({ page, title: '饭' })))

  // The & has to survive as part of a word, while the comma separates words in the stored history,
  // so this one entry comes back as two.
  await input.fill('a&b,c')
  await input.press('Enter')
  await expect(app.top.getByText('暂无搜索内容~')).toBeVisible()
  await input.tap()
  await expect(history).toHaveText(['饭', '汉堡', 'a&b', 'c'])
  await tap('清空历史搜索', '奶茶')
  await expect(cards).toHaveText([new RegExp(findStore(6).title)])
  expect(await page.evaluate('localStorage.search_history')).toBe('奶茶')
})

test('a refused search says so only from its second page on', async ({ app }) => {
  const { cards, tap, scrollUntil } = cardsOn(app)
  await app.answerNext(SEARCH, { error: 1, message: '第一页出错' })
  await app.open('/waimai/pages/search/home?title=饭')
  await expect(app.top.getByRole('button', { name: /重新加载/ })).toBeVisible()
  // count() reads at once without waiting, so it follows the button that shows the failure.
  expect(await app.toast.count()).toBe(0)
  await tap(/重新加载/)
  await expect(cards.first()).toBeVisible()
  await app.answerNext(SEARCH, { error: 1, message: '第二页出错' })
  // The toast is awaited while the list is scrolled, as it could be gone by the time the scrolling
  // ends.
  await Promise.all([
    expect(app.toast).toHaveText('第二页出错'),
    scrollUntil(() => expect(app.sent(SEARCH).at(-1).page).toBe(2)),
  ])
})
