import type { Page, Route } from '@playwright/test'
import { addresses } from '../../demo/addresses'
import { members, openSession } from '../../demo/members'
import { buttonWith } from '../setup/buttons'
import { expect, test, type App } from '../setup/test'

const POSITION = '/pages/addr/selectReceive'
const REGEO = '**/geocode/regeo?*'
const TIPS = '**/assistant/inputtips?*'

const section = (app: App, title: string) => app.top.locator('section').filter({ hasText: title })
const stored = (page: Page) => page.evaluate(() => JSON.parse(localStorage.UxLocationPois ?? 'null'))

/** Before `open`. Gives a way to read the positions that the host has been told. */
async function listenAsHost(app: App) {
  const told = await app.installHost()
  return async () => (await told()).filter(([name]) => name === 'appLnglat').map(([, position]) => position)
}

/** One more trip to the server, by whose end the page has dealt with an answer. */
const letSettle = (page: Page) => page.evaluate(() => fetch('./').then(response => response.text()))

/** Does `ask`, and holds back the map request that it makes. The function that comes back lets the answer in. */
async function holdMap(page: Page, address: string, ask: () => Promise<unknown>) {
  let hold!: (route: Route) => void
  const held = new Promise<Route>(resolve => (hold = resolve))
  // A route that stays: once the page's last one is used up, the browser lets every held request go.
  await page.route(address, route => route.continue())
  await page.route(address, hold, { times: 1 })
  await ask()
  const route = await held
  return async () => {
    await route.continue()
    await (await route.request().response())!.finished()
    await letSettle(page)
  }
}

async function search(app: App, keyword: string) {
  await app.top.getByRole('searchbox').fill(keyword)
  await app.top.getByRole('searchbox').press('Enter')
}

async function expectHomeAt(page: Page, app: App, place: string) {
  await expect(buttonWith(app, '选择位置')).toHaveText(place)
  await expect(page).toHaveURL('#/pages/index/index')
  await expect(page.locator('main')).toHaveCount(1)
}

test('the first visit locates, a later one shows the stored places, and a pick leads home', async ({
  page,
  app,
}) => {
  const told = await listenAsHost(app)
  await app.open(POSITION)
  await expect(section(app, '当前定位地址')).toContainText('青澜广场')
  await expect(section(app, '附近地址').getByRole('button')).toHaveCount(8)
  expect(await told()).toEqual([
    { lng: expect.closeTo(120.16, 3), lat: expect.closeTo(30.27, 3) },
    { lng: '120.16', lat: '30.27' },
  ])
  expect(app.sent('client/member/addr/index')).toEqual([])

  await page.reload()
  await buttonWith(app, '市图书馆').tap()
  await expectHomeAt(page, app, '市图书馆')
  expect(await told()).toEqual([{ lng: '120.15844', lat: '30.268112' }])
  expect((await stored(page))[0]).toEqual({
    name: '青澜广场',
    addr: '中山路1号',
    lng: '120.16',
    lat: '30.27',
  })
})

test('the member’s addresses are fetched at every show, and one is the position until sign-out', async ({
  page,
  app,
}) => {
  await app.signIn()
  await app.answerNext('client/index/getTjHongbao', { error: '0' }) // No red packet over the home page.
  await app.open()
  await buttonWith(app, '选择位置 青澜广场').tap()
  await expect(section(app, '我的收获地址').getByRole('button')).toHaveCount(3)
  await page.reload()
  await expect(section(app, '我的收获地址').getByRole('button')).toHaveCount(3)

  await buttonWith(app, '管理').tap()
  await expect(app.top.getByRole('listitem')).toHaveCount(3)
  addresses()[1]!.house = '顶楼'
  await page.goBack()
  await buttonWith(app, '云杉大厦-顶楼').tap()
  await expectHomeAt(page, app, '青澜市湖滨区中山路88号云杉大厦')

  await app.open('/pages/minecenter/userinfo')
  await buttonWith(app, '退出当前帐号').tap()
  await expect(page).toHaveURL(/mine\/login$/)
  await page.goBack()
  await expectHomeAt(page, app, '青澜广场')
})

test('whoever has signed in since does not find the last member’s addresses', async ({ page, app }) => {
  await app.signIn()
  await app.open(POSITION)
  await expect(section(app, '我的收获地址').getByRole('button')).toHaveCount(3)
  await page.evaluate(token => (localStorage.cuntoken = token), openSession(members()[2]!))
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await expect(section(app, '我的收获地址')).toHaveCount(0)
})

test('a failed lookup says so, and leaves the raw fix and nothing stored', async ({ page, app }) => {
  const told = await listenAsHost(app)
  await app.open(POSITION)
  await expect(buttonWith(app, '市图书馆')).toBeVisible()

  await page.route(REGEO, route => route.abort(), { times: 1 })
  await buttonWith(app, '重新定位').tap()
  await expect(app.toast).toHaveText('定位失败')
  await expect(page.getByRole('status')).toBeHidden()
  await expect(section(app, '当前定位地址')).toHaveText(/定位中\s*重新定位$/)
  await expect(section(app, '附近地址').getByRole('button')).toHaveCount(0)
  expect(await stored(page)).toBeNull()
  expect(await told()).toHaveLength(3)
})

test('the home page loads again for another position, and for no other return', async ({ page, app }) => {
  await app.open()
  for (const loads of [2, 2]) {
    await buttonWith(app, '选择位置 青澜广场').tap()
    await expect(section(app, '附近地址').getByRole('button')).toHaveCount(8)
    await page.goBack()
    // The map's place lies a little beside the phone's own fix.
    await expect.poll(() => app.sent('client/index/index')).toHaveLength(loads)
  }

  const pois = [{ name: '大学城', address: '学苑路1号', location: '120.171,30.284' }]
  await page.route(REGEO, route => route.fulfill({ json: { status: '1', regeocode: { pois } } }), {
    times: 1,
  })
  await buttonWith(app, '选择位置 青澜广场').tap()
  await buttonWith(app, '重新定位').tap()
  await expect(section(app, '当前定位地址')).toContainText('大学城')
  await app.dropNext('client/index/index')
  await page.goBack()
  await expect(app.toast).toHaveText('网络请求错误')
  await buttonWith(app, '选择位置 大学城').tap()
  await expect(section(app, '附近地址')).toContainText('学苑路1号')
  await page.goBack()
  await expect(buttonWith(app, '搜索 下课吃什么')).toBeVisible()
  expect(app.sent('client/index/index')).toHaveLength(4)
})

test('a late answer of the phone lists the places around it, and names the home page’s', async ({
  page,
  app,
}) => {
  const find = await app.silencePhone()
  await page.clock.install()
  await app.open()
  await expect(page.getByText('获取位置信息中')).toBeVisible()
  await page.clock.runFor(5000)
  await buttonWith(app, '选择位置').tap()
  await expect(app.top).toContainText('定位中')
  await page.clock.runFor(10_000)
  await expect(app.toast).toHaveText('定位失败')
  await find()
  await expect(section(app, '附近地址').getByRole('button')).toHaveCount(8)
  await page.goBack()
  await expect(buttonWith(app, '选择位置')).toHaveText('青澜广场')
})

test('a late answer changes the home page only once its reader has come back up', async ({ page, app }) => {
  // At the university, which has a home page of its own.
  const find = await app.silencePhone(120.1703, 30.2837)
  await page.clock.install()
  await app.open()
  await expect(page.getByText('获取位置信息中')).toBeVisible()
  await page.clock.runFor(5000)
  const heading = app.top.getByText('全部分类')
  await heading.scrollIntoViewIfNeeded()
  await page.mouse.wheel(0, 600)
  await find()
  await expect.poll(() => app.sent('client/index/index')).toHaveLength(2)
  await expect(heading).toBeAttached()
  await page.mouse.wheel(0, -9000)
  await expect(heading).not.toBeAttached()
})

test('a refused permission is explained until it has been given', async ({ app, context }) => {
  await context.clearPermissions()
  await context.grantPermissions([])
  await app.open(POSITION)
  await expect(app.top).toContainText('定位权限未开启')

  await context.grantPermissions(['geolocation'])
  await buttonWith(app, '重新定位').tap()
  await expect(section(app, '当前定位地址')).toHaveText(/青澜广场\s*重新定位$/)
})

test('a lookup that ends after a pick changes nothing', async ({ page, app }) => {
  const told = await listenAsHost(app)
  const letThrough = await holdMap(page, REGEO, () => app.open(POSITION))
  await buttonWith(app, '搜索地点').tap()
  await search(app, '火车站')
  await buttonWith(app, '青澜火车站').tap()

  await letThrough()
  await expectHomeAt(page, app, '青澜火车站')
  expect(await told()).toHaveLength(2)
  expect(await stored(page)).toBeNull()
})

test('a chosen place stays though the phone answers after another look at the places', async ({
  page,
  app,
}) => {
  const find = await app.silencePhone()
  await app.open(POSITION)
  await buttonWith(app, '搜索地点').tap()
  await search(app, '火车站')
  await buttonWith(app, '青澜火车站').tap()
  await expectHomeAt(page, app, '青澜火车站')

  await buttonWith(app, '选择位置').tap()
  await expect(section(app, '当前定位地址')).toContainText('定位中')
  await page.goBack()
  await expect(page.getByRole('status')).toHaveCount(0, { timeout: 3000 })
  const loads = app.sent('client/index/index').length
  await find()
  await letSettle(page)
  await expectHomeAt(page, app, '青澜火车站')
  expect(app.sent('client/index/index')).toHaveLength(loads)
})

test('a newer lookup voids the one before it', async ({ page, app }) => {
  const told = await listenAsHost(app)
  const letThrough = await holdMap(page, REGEO, () => app.open(POSITION))
  const pois = [{ name: '新地点', address: '新路1号', location: '120.2,30.3' }]
  await page.route(REGEO, route => route.fulfill({ json: { status: '1', regeocode: { pois } } }), {
    times: 1,
  })
  await buttonWith(app, '重新定位').tap()
  await expect(buttonWith(app, '新地点')).toBeVisible()

  await letThrough()
  await expect(section(app, '当前定位地址')).toContainText('新地点')
  expect((await told()).at(-1)).toEqual({ lng: '120.2', lat: '30.3' })
})

test('the search shows the newest answer with its keyword marked, and keeps it when nothing is found', async ({
  page,
  app,
}) => {
  const rows = app.top.getByRole('button', { name: '青澜市' })
  await app.open(POSITION)
  await buttonWith(app, '搜索地点').tap()
  await expect(app.top.getByRole('searchbox')).toBeFocused()

  const letThrough = await holdMap(page, TIPS, () => search(app, '青澜'))
  await search(app, '图书')
  await expect(rows).toHaveText(['市图书馆青澜市湖滨区文澜路12号'])
  await letThrough()
  await expect(rows.getByRole('emphasis')).toHaveText(['图书'])

  const nothing = await holdMap(page, TIPS, () => search(app, '月球'))
  await nothing()
  await expect(rows.getByRole('emphasis', { includeHidden: true })).toHaveText([''])

  await buttonWith(app, '取消').tap()
  await expect(page).toHaveTitle('选择收货地址')
})

test('a place without coordinates leads home and leaves the position alone', async ({ page, app }) => {
  const tips = [{ name: '1路公交', district: '青澜市', address: [], location: [] }]
  await page.route(TIPS, route => route.fulfill({ json: { status: '1', tips } }))
  await app.open(POSITION)
  await expect(buttonWith(app, '市图书馆')).toBeVisible()
  await buttonWith(app, '搜索地点').tap()
  await search(app, '公交')
  await buttonWith(app, '1路公交').tap()
  await expectHomeAt(page, app, '青澜广场')
})
