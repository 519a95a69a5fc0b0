import { changeModules, HOMES, micropages } from '../../demo/home/pages'
import { SHOPPING } from '../../demo/home/shopping'
import { cardsOn } from '../setup/cards'
import { expect, test, type App } from '../setup/test'
import { drag } from '../setup/touch'

const channel = (id: number) => `/pages/index/allchannel?id=${id}`

const STORES = 'client/waimai/shop/shoplist'
const PRODUCTS = 'mall/product/index'
const MALL = 'mall/shop/items'

/** Where the filter bar sticks: a channel has a bar of its own above it. */
const expectStuckAt = (app: App, top: number) =>
  expect.poll(async () => (await cardsOn(app).bar.boundingBox())?.y).toBe(top)

test('the home page ends in the stores: they page on, their bar sticks, and the host opens them', async ({
  app,
  page,
}) => {
  const { cards, tap, scrollUntil } = cardsOn(app)
  const told = await app.installHost()
  await page.addInitScript(() => (localStorage.WmECart = '{"9":{"a":{"num":5},"b":{"num":1}}}'))
  await app.open()
  await scrollUntil(() => expect(app.top.getByText('加载完毕啦~')).toBeVisible({ timeout: 100 }))
  expect(app.sent(STORES).map(({ page }) => page)).toEqual([2, 3, 4])
  await expectStuckAt(app, 0)
  await expect(cards.last()).toContainText(/^已打烊老街口炭火烧烤/)
  await expect(cards.filter({ hasText: '老周' })).toContainText(/^2老周牛肉面.*已售420单.*配送费￥1/)
  await tap('锦绣家常菜')
  expect((await told()).at(-1)).toEqual(['toWmdetail', '16'])
})

test('a tab brings the bar up before its panel opens; a tap beside it or the way up closes it', async ({
  app,
  page,
}) => {
  const { cards, button, panel, tap } = cardsOn(app)
  await app.open(channel(SHOPPING.waimai))
  await tap('全部分类', '汉堡披萨')
  await expectStuckAt(app, 44)
  await expect(cards).toHaveText([/胡子船长/, /咔滋炸鸡/])
  await expect(button('美食')).toHaveAttribute('aria-current', 'true')
  expect(app.sent(STORES)[0]).toMatchObject({ page: 1, cate_id: '14', order: 'defaulr' })

  await tap('排序')
  await expect(panel).toBeVisible()
  await page.mouse.click(200, 640)
  await expect(panel).toBeHidden()
  await tap('筛选')
  await expect(panel).toBeVisible()
  await app.top.locator('.scroll-area').evaluate(area => (area.scrollTop = 0))
  await expect(panel).toBeHidden()
})

test('a finger that slips on a tab or an option leaves the panel open', async ({ app, page }) => {
  const { cards, panel, tap } = cardsOn(app)
  await app.open(channel(SHOPPING.waimai))
  // As in older web views, where a list too short to scroll passes every drag on to the page.
  await page.addStyleTag({ content: '.filter * { overscroll-behavior: auto !important }' })
  await tap('排序')
  await panel.tap({ trial: true, scroll: 'none' })
  for (const y of [66, 150]) await drag(page, { x: 60, y }, { x: 0, y: 60 })
  await tap('销量最高')
  await expect(cards.first()).toContainText('慢半拍')
  await expectStuckAt(app, 44)

  await expect(panel).toBeHidden()
  await drag(page, { x: 180, y: 200 }, { x: 0, y: 300 })
  await expect.poll(() => app.top.locator('.scroll-area').evaluate(area => area.scrollTop)).toBe(0)
})

test('a rising bar reaches the top though the page above it grows, and a second tap opens no store', async ({
  app,
  page,
}) => {
  const { button, cards, panel } = cardsOn(app)
  const told = await app.installHost()
  await page.clock.install()
  await app.open(channel(SHOPPING.waimai))
  await expect(cards.nth(1)).toBeVisible()
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 5000)
  await button('排序').tap({ trial: true })
  const { x, y } = (await button('排序').boundingBox())!
  await page.touchscreen.tap(x + 5, y + 5)
  await page.clock.runFor(100)
  await page.addStyleTag({ content: '.page > :not(.apart) > section:first-child { padding-top: 100px }' })
  await page.clock.runFor(300)
  await page.touchscreen.tap(x + 5, y + 5)
  await page.clock.resume()
  await expect(panel).toBeVisible()
  await expectStuckAt(app, 44)
  expect((await told()).flat()).not.toContain('toWmdetail')
})

test('the mall’s stores page on, and their nearest-first takes the place of an order', async ({ app }) => {
  const { cards, button, tap, scrollUntil } = cardsOn(app)
  const told = await app.installHost()
  await app.open(channel(SHOPPING.mall))
  await scrollUntil(() => expect(cards).toHaveCount(10, { timeout: 100 }))
  await expectStuckAt(app, 44)
  await tap('全部分类', '休闲服务', '排序', '按星级')
  await expect(cards).toHaveText([/湖畔游泳馆/, /青丝造型/])
  await tap('附近商家')
  await expect(button('排序')).toHaveAttribute('aria-current', 'false')
  await expect.poll(() => app.sent(MALL)).toContainEqual({ page: 1, mall_cate_id: '3', groupby: 'juli' })
  await tap('青丝造型')
  expect((await told()).at(-1)).toEqual(['toShopdetail', '104'])
})

test('the products page on; the tab’s mark and the order’s tick go their own ways', async ({ app }) => {
  const { cards, button, panel, tap, scrollUntil } = cardsOn(app)
  const told = await app.installHost()
  const choices = () => app.sent(PRODUCTS).filter(({ page }) => page === 1)
  await app.open(channel(SHOPPING.product))
  await scrollUntil(() => expect(button('城市地标拼图')).toBeAttached({ timeout: 100 }))
  await expectStuckAt(app, 44)
  await tap('综合评分', '价格升序', '销量', '综合评分')
  await expect(panel.getByRole('button', { pressed: true })).toHaveText('价格升序')

  await tap('筛选', '鲜花礼品', '清空', '代金券', '需预约')
  expect(choices()).toHaveLength(2)
  await tap('确定')
  await expect(cards.last()).toHaveText(/砍价亲子游泳体验课.*¥\?¥99购买/)
  expect(choices().at(-1)).toMatchObject({ order: 'sales', cate_id: '', type: 2, need_yuyue: 2 })
  await cards.last().tap({ position: { x: 150, y: 240 } })
  expect((await told()).at(-1)).toEqual(['toShopcommodity', { huodong_type: '2', product_id: '9' }])
})

for (const [list, endpoint, taps, asked, first] of [
  [{ module: 'shop', from: 'waimai' }, STORES, ['排序', '销量最高'], { order: 'sales' }, '慢半拍'],
  [{ module: 'shop', from: 'all' }, MALL, ['排序', '按人气'], { groupby: 'views' }, '文澜书店'],
  [{ module: 'product', default: 'one' }, PRODUCTS, ['销量'], { order: 'sales' }, '游泳单次票'],
] as const) {
  test(`a sale’s end loads the home page again, and the choice in ${endpoint} holds`, async ({
    app,
    page,
  }) => {
    const { bar, cards, tap } = cardsOn(app)
    const end = Math.floor(Date.now() / 1000) + 3600
    const items = [{ product_id: 1, title: '旧场次', huodong_ltime: end }]
    const above = [{ module: 'gonggao', open: 1, gonggao: { title: '今日有雨' } }]
    micropages().set(HOMES.city, () => [...above, { module: 'qiang', default: 'small', items }, list])
    const firstPages = () => app.sent(endpoint).filter(({ page }) => page === 1)
    await page.clock.install()
    await app.open()
    await tap(...taps)
    await expect.poll(firstPages).toMatchObject([asked])
    await page.clock.runFor(300) // The bar glides to the top.

    // The server sends the ended sale again, beside a new one, and the notice no more.
    above.pop()
    items.push({ product_id: 2, title: '新场次', huodong_ltime: end + 3 * 86_400 })
    await app.top.getByRole('timer').first().scrollIntoViewIfNeeded()
    await page.clock.fastForward(3_601_000)
    await expect(app.top.getByRole('timer')).toHaveText([/^00: ?00: ?00: ?00后结束/, /^71: ?5\d/])
    await expect.poll(firstPages).toMatchObject([asked, asked])
    await expect(cards.nth(2)).toContainText(first)
    await expect(bar.locator('[aria-current=true]')).toHaveText(taps.at(-1)!)
    await page.clock.runFor(1000)
    expect(app.sent('client/index/index')).toHaveLength(2)
  })
}

test('a sale’s clock changes nothing but its digits, and rests under another page', async ({ app, page }) => {
  const { tap } = cardsOn(app)
  await page.clock.install()
  await app.open(channel(SHOPPING.product))
  await expect(app.top.getByRole('timer')).toHaveCount(2)
  const block = (await app.top.locator('section', { has: page.getByRole('timer') }).elementHandle())!
  async function changedInASecond() {
    const changed = await block.evaluateHandle(section => {
      const places = new Set<string>()
      new MutationObserver(changes => changes.forEach(({ target }) => places.add(target.nodeName))).observe(
        section,
        { subtree: true, childList: true, attributes: true, characterData: true },
      )
      return places
    })
    await page.clock.runFor(1000)
    return changed.evaluate(places => [...places])
  }
  expect(await changedInASecond()).toEqual(['B'])
  await tap('更多限时抢购')
  await expect(app.top.getByRole('heading', { level: 1 })).toHaveText('限时抢购')
  expect(await changedInASecond()).toEqual([])
  await tap('返回')
  // The browser says only after a frame that the block is in sight again.
  await expect.poll(changedInASecond).toEqual(['B'])
})

test('every promotion has a page in three layouts, and odd records leave it standing', async ({ app }) => {
  const { cards, tap } = cardsOn(app)
  await app.open(channel(SHOPPING.product))
  for (const [title, words] of Object.entries({
    限时抢购: /抢购向日葵花束2884浏览.*后结束 ?剩余24件 ?¥40.8¥68立即购买/,
    超值拼团: /拼团郁金香 10枝1652浏览\s奖励2元¥66.8¥89去开团/,
    好友砍价: /砍价实木靠背椅609浏览¥\?¥239马上砍/,
    好物推荐: /抢购向日葵花束2884浏览¥40.8¥68查看详情/,
  })) {
    await tap(title)
    await expect(app.top.getByRole('heading', { level: 1 })).toHaveText(title)
    await expect(cards.first()).toHaveText(words)
    await expect(cards.nth(4)).toBeAttached()
    await tap('返回')
  }
  for (const kind of ['qiang', 'pintuan'])
    changeModules(`${SHOPPING.product}`, kind, () => ({
      title: null,
      new: '',
      items: [null, { member: 'x' }],
    }))
  await app.open(`${channel(SHOPPING.product)}&again`)
  await expect(app.top.getByRole('timer')).toHaveCount(1)
  await expect(app.top).not.toContainText(/undefined|NaN|null/)
})
