import type { Locator, Page } from '@playwright/test'
import { changeModules, HOMES, recommendManyStores } from '../../demo/home/pages'
import { CHANNELS } from '../../demo/home/channels'
import { orders } from '../../demo/orders/orders'
import { blemishesOn } from '../city/blemishes'
import { button } from '../setup/buttons'
import { expect, test } from '../setup/test'

const channel = (id: number) => `/pages/index/allchannel?id=${id}`

async function swipeLeft(page: Page, element: Locator) {
  const { x, y } = (await element.boundingBox())!
  await page.mouse.move(x + 50, y + 20)
  await page.mouse.down()
  await page.mouse.move(x - 60, y + 20, { steps: 4 })
  await page.mouse.up()
}

/** Stops the page's time once its timers have started. */
const stopClock = async (page: Page) => page.clock.pauseAt((await page.evaluate(() => Date.now())) + 1000)

test('the home page shows the place, and hands searches, the notice and other tabs to the host', async ({
  app,
}) => {
  const told = await app.installHost()
  await app.open()
  await expect(button(app, '选择位置 青澜广场')).toBeVisible()
  await expect(app.top.getByText('23°')).toBeVisible()
  for (const name of [/^搜索/, '小龙虾', /新店开张，/, '首页', '订单']) await button(app, name).tap()
  expect((await told()).filter(([operation]) => operation !== 'appLnglat')).toEqual([
    ['appSearch', 'waimai'],
    ['appSearchkey', { type: 'waimai', key: '小龙虾' }],
    ['toLinkurl', expect.stringContaining('life/waimai/pages/shop/shop?shop_id=8')],
    ['footClick', 'order'],
  ])
  expect(app.sent('client/index/index')).toEqual([{}])
})

test('the university quarter has a home page of its own', async ({ app, context }) => {
  await context.setGeolocation({ longitude: 120.171, latitude: 30.284 })
  await app.open()
  await expect(button(app, '搜索 下课吃什么')).toBeVisible()
})

test('a swipe turns the categories without opening one, and a tap opens a channel that can be shared', async ({
  app,
  page,
}) => {
  const told = await app.installHost()
  await app.open()
  await button(app, '美食').tap()
  await expect(app.top.getByRole('heading', { level: 1 })).toHaveText('美食')
  await button(app, '分享').tap()
  await button(app, '微信').tap()
  expect((await told()).at(-1)![2]).toEqual([
    undefined,
    expect.stringContaining('id=11'),
    '青澜市 · 美食',
    expect.any(String),
    'WXSceneSession',
  ])
  await button(app, '返回').tap()

  await swipeLeft(page, button(app, '同城生活'))
  await expect(button(app, '收货地址')).toBeInViewport({ ratio: 1 })
  await expect(button(app, '美食')).toHaveCount(0)
  expect(app.sent('client/index/micropage')).toEqual([{ micropage_id: '11' }])
})

test('the banner turns round and round; under another page it rests, and the ticker asks for nothing', async ({
  app,
  page,
}) => {
  await page.clock.install()
  await app.open()
  await expect(button(app, '美食')).toBeVisible()
  await stopClock(page)
  const titles = ['今晚吃点好的', '当季鲜果到家', '下午茶时间']
  const shown = async () =>
    titles.indexOf((await button(app, new RegExp(titles.join('|'))).getAttribute('aria-label'))!)
  const first = await shown()
  for (const turns of [1, 2, 3]) {
    await page.clock.runFor(2000)
    expect(await shown()).toBe((first + turns) % 3)
  }
  await button(app, '美食').tap()
  await expect(button(app, '返回')).toBeVisible()
  await page.clock.runFor(64_000)
  await button(app, '返回').tap()
  expect(await shown()).toBe(first)
  expect(app.sent('client/index/getBarrage'), 'by the channel, which was on top').toHaveLength(1)
})

test('a channel’s ticker starts without lines, brings new orders, and ends with its page', async ({
  app,
  page,
}) => {
  await page.clock.install()
  const config = [
    { module: 'barrage', open: 2 },
    { module: 'headerother', back: { button: 1 } },
  ]
  await app.answerNext('client/index/micropage', { error: 0, data: { config, barrage: [] } })
  await app.open(channel(CHANNELS.food))
  await expect(button(app, '返回')).toBeVisible()
  await stopClock(page)
  orders().push({ ...orders()[0]!, order_id: 2001 })
  await page.clock.runFor(60_000)
  await expect(async () => {
    await page.clock.runFor(2000)
    expect(await button(app, /^林\*\*.*下了单$/).count()).toBe(1)
  }).toPass({ intervals: [200] })

  await app.answerNext('client/index/index', { error: 0, data: {} })
  await button(app, '返回').tap()
  const polls = app.sent('client/index/getBarrage').length
  await page.clock.runFor(120_000)
  expect(app.sent('client/index/getBarrage')).toHaveLength(polls)
})

test('a failed or refused home page can be loaded again', async ({ app }) => {
  await app.dropNext('client/index/index')
  await app.open()
  await expect(button(app, '重新加载')).toBeVisible()
  await app.answerNext('client/index/index', { error: 1, message: '系统维护中' })
  await button(app, '重新加载').tap()
  await expect(app.toast).toHaveText('系统维护中')
  await expect(app.toast).toBeHidden()
  await button(app, '重新加载').tap()
  await expect(button(app, '美食')).toBeVisible()
})

test('a refused channel that is the only page gives way to the home page', async ({ app }) => {
  await app.open(channel(999))
  await expect(app.toast).toHaveText('页面不存在或已下线')
  await expect(button(app, '美食')).toBeVisible()
})

test('the channels draw every layout of banners and tiles; a still banner has a link too', async ({
  app,
  page,
}) => {
  for (const id of Object.values(CHANNELS)) {
    await app.open(channel(id))
    await expect(button(app, '分享')).toBeVisible()
    await expect.poll(() => blemishesOn(page), `channel ${id}`).toEqual([])
  }
  await button(app, '明早吃饺子').tap()
  await expect(page).toHaveURL(/shop\/shop\?shop_id=5$/)
})

test('modules with missing or odd records leave the others standing', async ({ app }) => {
  const odd = {
    content: 'none',
    title: null,
    weather: '',
    gonggao: null,
    items: [null, {}, { shop: {}, huodong: '' }],
  }
  for (const kind of [
    'header',
    'keyword',
    'banner',
    'gonggao',
    'activity',
    'newstuijian',
    'waimai_product',
    'waimai_shop',
    'footer',
  ])
    changeModules(HOMES.city, kind, () => odd)
  changeModules(HOMES.city, 'shop', () => ({ youhui: 'short' })) // Its stores would count their offers too.
  await app.open()
  await expect(button(app, '美食')).toBeVisible()
  await expect(button(app, '0个活动')).toHaveCount(2)
  await expect(app.top).not.toContainText(/undefined|NaN|null/)
})

test('dishes and stores lead to their store; one store at most shows all its offers', async ({
  app,
  page,
}) => {
  await app.open()
  const toggles = button(app, /个活动$/)
  const expanded = app.top.getByRole('button', { expanded: true })
  await toggles.nth(0).tap()
  await expect(expanded).toHaveCount(1)
  await toggles.nth(1).tap()
  await expect(expanded).toHaveCount(0)

  await app.top
    .getByRole('article')
    .filter({ hasText: '起送' })
    .nth(1)
    .tap({ position: { x: 40, y: 40 } })
  await expect(page).toHaveURL(/shop\/shop\?shop_id=7$/)
  await page.goBack()
  await button(app, '来一份').first().tap()
  await expect(page).toHaveURL(/shop\/shop\?shop_id=1$/)
})

test('of a thousand stores, only those near the screen are drawn', async ({ app }) => {
  recommendManyStores(1000)
  await app.open()
  const rows = button(app, /号店/)
  await expect(rows.first()).toBeAttached()
  expect(await rows.count()).toBeLessThan(30)
  await expect(async () => {
    await rows.last().scrollIntoViewIfNeeded()
    expect(await rows.count()).toBeGreaterThan(60)
  }).toPass({ intervals: [100] })
})

test('a member is shown new red packets once', async ({ app, page }) => {
  await app.signIn()
  await app.open()
  const card = page.getByRole('dialog')
  await expect(card).toContainText(/￥5.00新人专享红包满20.00元可用有效期至\d{4}-\d\d-\d\d/)
  await button(app, '立即领取').tap()
  await expect(card).toBeHidden()
  const answered = page.waitForResponse(/getTjHongbao/)
  await page.reload()
  expect((await (await answered).json()).data.hongbao.items).toEqual([])
  await page.waitForLoadState('networkidle') // A card would have had its code by now.
  await expect(card).toBeHidden()
})

test('a guest claims packets by signing in, and may try again', async ({ app, page }) => {
  const told = await app.installHost()
  await app.answerNext('client/index/getTjHongbao', {
    error: 0,
    data: { hongbao: { items: [{ amount: 3 }] } },
  })
  await app.open()
  async function claim(...outcome: string[]) {
    await button(app, '立即领取').tap()
    const [, id] = (await told()).filter(([operation]) => operation === 'AppLogin').at(-1)!
    await page.evaluate(`plugintest.answer(...${JSON.stringify([id, ...outcome])})`)
  }
  await claim('error', '登录已取消')
  await expect(app.toast).toHaveText('登录已取消')
  await claim('success', 'T1')
  await expect(page.getByRole('dialog')).toBeHidden()
  expect(await page.evaluate('localStorage.cuntoken')).toBe('T1')
})

test('the life shell opens from the headlines, with its publish button and tabs', async ({ app }) => {
  await app.answerNext('life/message/index', { error: '0' })
  await app.open()
  await button(app, '更多资讯').tap()
  await expect(button(app, '发布')).toBeVisible()
  await expect(button(app, '首页')).toHaveAttribute('aria-current', 'true')
  await button(app, '消息').tap()
  await expect(button(app, '消息')).toHaveAttribute('aria-current', 'true')
  await expect(app.top.getByRole('heading', { level: 1 })).toHaveText('消息')
  expect(app.sent('client/index/micropage')).toEqual([{ micropage_id: '126' }, { micropage_id: '126' }])
  expect(app.sent('life/cate/from')).toEqual([{}])
})

test('a third red packet peeps out, and the last can be scrolled to', async ({ app, page }) => {
  const items = [1, 2, 3, 4].map(amount => ({ amount }))
  await app.answerNext('client/index/getTjHongbao', { error: 0, data: { hongbao: { items } } })
  // The city tells of them only once, so their card may not stay away with its code.
  await page.route('**/GiftCard-*.js', route => route.abort(), { times: 2 })
  await app.open()
  const packets = page.getByRole('dialog').getByRole('listitem')
  await expect(packets.nth(2)).toBeInViewport({ ratio: 0.05 })
  await packets.first().hover()
  await page.mouse.wheel(0, 500)
  await expect(packets.last()).toBeInViewport({ ratio: 0.95 })
})

test('without a header the hot words are whole', async ({ app }) => {
  changeModules(HOMES.city, 'header', () => ({ module: 'unknown' }))
  await app.open()
  await expect(button(app, '小龙虾')).toBeInViewport({ ratio: 1 })
})
