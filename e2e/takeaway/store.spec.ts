import type { Locator } from '@playwright/test'
import { members } from '../../demo/members'
import { largeStore } from '../../demo/stores/large'
import { favouritesOf } from '../../demo/stores/favourites'
import { findStore } from '../../demo/stores/stores'
import { counterOn, dish } from '../setup/store'
import { expect, test, type App } from '../setup/test'

const DETAIL = 'client/waimai/shop/detail'
const GOODS = 'client/waimai/shop/loadproduct'
const REVIEWS = 'client/waimai/shop/comments'

const scroller = (app: App) => app.top.locator('.scroller')
const scrollTo = (app: App, top: number) => scroller(app).evaluate((area, top) => area.scrollTo(0, top), top)
const scrolled = (app: App) => scroller(app).evaluate(area => area.scrollTop)

/** The px from the header's lower edge down to the element. */
const depthOf = (element: Locator) =>
  element.evaluate(
    one => one.getBoundingClientRect().top - one.closest('.scroller')!.getBoundingClientRect().top,
  )

/** Around the point where it pins, a bar moves exactly with the page, and from there on not at all. */
async function expectToPin(app: App, bar: Locator, at: number) {
  await scrollTo(app, 0)
  const start = await depthOf(bar)
  for (const beyond of [-20, -2, 0, 2, 20, 60]) {
    await scrollTo(app, start - at + beyond)
    expect(Math.abs((await depthOf(bar)) - at - Math.max(0, -beyond))).toBeLessThan(1)
  }
}

async function leaveForSearch(app: App) {
  for (const name of ['更多', '搜索']) await app.top.getByRole('button', { name }).dispatchEvent('click')
  await expect(app.top.getByRole('searchbox')).toBeVisible()
}

for (const screen of [
  { width: 375, height: 667 },
  { width: 430, height: 932 },
]) {
  test.describe(`at ${screen.width} px`, () => {
    test.use({ viewport: screen, screen })

    test('bars pin without a jump, also after coming back', async ({ page, app }) => {
      const { enter, button, tab, category, names, bar } = counterOn(page, app)
      const rail = app.top.getByRole('navigation')
      findStore(2).products.forEach(product => (product.sectionIds = [201, 202]))
      findStore(2).reviews = findStore(1).reviews

      async function expectMenuToPin() {
        await expectToPin(app, app.top.getByRole('tablist'), 0)
        await expectToPin(app, app.top.getByRole('group', { name: '子分类' }), 49)
        await expectToPin(app, rail, 49)
        const { y, height } = (await rail.boundingBox())!
        expect(y + height).toBeCloseTo((await bar.boundingBox())!.y, 0)
      }
      await enter(2)
      await expectMenuToPin()

      const offset = await scrolled(app)
      await leaveForSearch(app)
      dish('奶油草莓 300g').title = '新草莓'
      await button('返回').click()
      await expect(names.first()).toHaveText('新草莓')
      expect(await scrolled(app)).toBe(offset)
      await expectMenuToPin()

      // Even an empty category leaves the rail where it is.
      await category('休闲零食').click()
      await expect(app.top).toContainText('暂无商品')
      expect(Math.abs((await depthOf(rail)) - 49)).toBeLessThan(1)

      await tab('评价').click()
      await expect(app.top.getByRole('article').first()).toBeVisible()
      expect(await scrolled(app)).toBe(0)
      await expectToPin(app, app.top.getByRole('group', { name: '评价筛选' }), 49)
    })

    test('the offers unfold to the bottom edge, and fold up again after coming back', async ({
      page,
      app,
    }) => {
      const { enter, button, bar } = counterOn(page, app)
      await enter(1)
      await scrollTo(app, 40)
      await app.top.getByRole('button', { name: '4个活动' }).click()
      await expect(app.top.getByRole('region', { name: '商家详情' })).toContainText('配送时间：00:00-23:59')
      await expect(bar).toBeHidden()
      await leaveForSearch(app)
      await button('返回').click()
      const foot = () => button('收起').evaluate(one => Math.round(one.getBoundingClientRect().bottom))
      await expect.poll(foot).toBe(screen.height)
      await button('收起').click()
      await expect(button('收起')).toBeHidden()
      await expectToPin(app, app.top.getByRole('tablist'), 0)
    })
  })
}

test('a long menu is drawn as it is reached, and a category begins at its first row', async ({
  page,
  app,
}) => {
  const { enter, category, rows, names } = counterOn(page, app)
  const large = largeStore(150)
  large.products.slice(100).forEach(product => (product.hot = true))
  await enter(large.id)
  await category('全部菜品').click()
  await expect(names.first()).toHaveText('1号牛肉面')
  expect(await rows.count()).toBeLessThan(40)

  await expect
    .poll(() => scrollTo(app, 1e6).then(() => rows.count()), { intervals: [50], timeout: 30_000 })
    .toBe(150)
  await category('热销').click()
  await expect(names.first()).toHaveText('101号牛肉面')
  expect(Math.abs((await depthOf(rows.first())) - 49)).toBeLessThan(1)
})

test('a market: sub-categories and orders', async ({ page, app }) => {
  const { enter, tap, category, names } = counterOn(page, app)
  await enter(2)
  for (const [control, first] of [
    ['价格', '巨峰葡萄'],
    ['价格', '车厘子'],
    ['价格', '奶油草莓'],
    ['销量', '麒麟西瓜'],
  ] as const) {
    await tap(control)
    await expect(names.first()).toContainText(first)
  }
  await scrollTo(app, 0)
  await tap('全部子分类', '奇异果莓果')
  await expect(names).toHaveText([/猕猴桃/, /蓝莓/])

  await category('休闲零食').click()
  await expect(names).toHaveText([/巧克力/, /曲奇/, /爆米花/])
  await expect(app.top.getByRole('group', { name: '子分类' })).toBeHidden()
  await category('新鲜水果').click()
  await category('休闲零食').click()
  await expect(names).toHaveCount(3)
  expect(app.sent(GOODS)).toHaveLength(1)
})

test('a market whose record brings no goods is asked for them', async ({ page, app }) => {
  const { enter, names } = counterOn(page, app)
  const items = [{ cate_id: '201', title: '新鲜水果' }]
  const detail = { tmpl_type: 'market', yy_status: 1, yysj_status: 1, items }
  await app.answerNext(DETAIL, { error: 0, data: { detail } })
  await enter(2)
  await expect(names.first()).toContainText('草莓')
})

test("a market on a bad network never shows another category's goods", async ({ page, app }) => {
  const { enter, tap, button, tab, category, names } = counterOn(page, app)
  await enter(2)
  await app.dropNext(GOODS)
  await tap('日用百货', '重新加载')
  await expect(names).toHaveText([/卷纸/])

  const release = await app.holdNext(GOODS)
  await category('蔬菜蛋品').click()
  await expect(names).toHaveCount(0)
  await category('乳品烘焙').click()
  await tap('面包')
  const late = page.waitForResponse(/loadproduct/)
  release()
  await late
  await tab('商家').click()
  await tab('菜单').click()
  await expect(names).toHaveText([/吐司/, /牛角包/])

  await leaveForSearch(app)
  dish('原味吐司 400g').title = '全麦面包'
  await button('返回').click()
  await expect(names).toHaveText([/全麦面包/, /牛角包/])
})

test('a failed load can be tried again, and a market without categories is just empty', async ({
  page,
  app,
}) => {
  findStore(2).sections = []
  await app.dropNext(DETAIL)
  await app.open('/waimai/pages/shop/shop?shop_id=2')
  await counterOn(page, app).tap('重新加载')
  await expect(app.top).toContainText('暂无商品')
})

test('a closed store says so at every show, a far one that it is far', async ({ page, app }) => {
  const { enter, tap, button, bar } = counterOn(page, app)
  const notice = app.top.getByRole('alertdialog')
  await enter(3)
  await expect(notice).toHaveText('非营业时间，商户休息中')
  await tap('关闭', '添加蒜蓉生蚝 6只')
  await expect(bar).toContainText('去结算')
  await leaveForSearch(app)
  await button('返回').click()
  await expect(notice).toHaveText('非营业时间，商户休息中')

  await app.answerNext(DETAIL, {
    error: 0,
    data: { detail: { yy_status: 1, yysj_status: 1, is_distance: 1 } },
  })
  await enter(8)
  await expect(notice).toHaveText('已超出配送范围')
  await expect(app.top).not.toContainText(/undefined|NaN/)
})

test('reviews: no page is skipped, no filter is mixed, and the filter outlives the tab', async ({
  page,
  app,
}) => {
  const { enter, tap, button, tab } = counterOn(page, app)
  const reviews = app.top.getByRole('article')
  await enter(1)
  await tab('评价').click()
  await expect(reviews).toHaveCount(10)
  await expect(app.top).toContainText('好评率 86%')
  await app.dropNext(REVIEWS)
  await scrollTo(app, 1e6)
  await expect(button('加载失败，点击重新加载')).toBeAttached()
  await scrollTo(app, 1e6)
  await expect(reviews).toHaveCount(14)

  const release = await app.holdNext(REVIEWS)
  await tap('有图 6', '不满意 2')
  await expect(reviews).toHaveCount(2)
  const late = page.waitForResponse(/comments/)
  release()
  await late
  await app.top.getByRole('checkbox').click()
  await expect(reviews).toHaveText([/下雨天.*商家回复：实在抱歉/, /牛腩小份/])

  await tab('商家').click()
  await expect(app.top).toContainText('营业时间：00:00至23:59配送服务：平台配送')
  await tab('评价').click()
  await expect(reviews).toHaveCount(2)
  expect(app.sent(REVIEWS).at(-1)).toEqual({ shop_id: '1', page: 1, type: 2, is_null: 1 })
})

test('a dish in full, a favourite, and the way to self pick-up', async ({ page, app }) => {
  const { enter, tap, button, dialog, bar } = counterOn(page, app)
  await app.signIn()
  await enter(1)
  await tap('更多', '收藏')
  await expect(app.toast).toHaveText('收藏成功')
  expect([...favouritesOf(members()[0])]).toContain(findStore(1))
  await tap('更多', '收藏')
  await expect(app.toast).toHaveText('已取消收藏')

  await tap('查看秘制酱大骨', '添加秘制酱大骨')
  await expect(dialog('商品详情')).toHaveText(/￥32\.001.*164人已做评价\s*好评率98\.17%/)
  await tap('关闭')
  await expect(bar).toContainText('￥28.00')
  await button('去自提').click()
  await expect(page).toHaveURL(/order\/tjorder\?shop_id=1&is_ziti=1$/)
})

test('an advert follows its link, but never runs a script', async ({ page, app }) => {
  const advs = [{ type: '0', photo: '', link: 'javascript:document.title="ran"' }]
  await app.answerNext(DETAIL, { error: 0, data: { detail: { yy_status: 1, yysj_status: 1, advs } } })
  const { enter, tap } = counterOn(page, app)
  await enter(1)
  await tap('商家活动')
  await expect(page).toHaveURL(/webview\?link=javascript/)
  await expect(page.locator('iframe[src^="javascript"]')).toHaveCount(0)
})

test('reviews: the chosen filter asks nothing more, and a refused one keeps the rows', async ({
  page,
  app,
}) => {
  const { enter, tap, tab } = counterOn(page, app)
  const reviews = app.top.getByRole('article')
  await enter(1)
  await tab('评价').click()
  await tap('有图 6')
  await expect(reviews).toHaveCount(6)
  await tap('有图 6')
  await app.answerNext(REVIEWS, { error: '1', message: '服务器正忙' })
  await tap('不满意 2')
  await expect(app.toast).toHaveText('服务器正忙')
  await expect(reviews).toHaveCount(6)
  await tap('不满意 2')
  await expect(reviews).toHaveCount(2)
  expect(app.sent(REVIEWS).filter(asked => asked.page === 1)).toHaveLength(4)
})

test('the card has its labels at once, plus closes the bubble, and the drawn arrow goes back', async ({
  page,
  app,
}) => {
  const { enter, tap, button, bar } = counterOn(page, app)
  await enter(2)
  const release = await app.holdNext(DETAIL)
  await app.open('/waimai/pages/shop/shop?shop_id=1')
  await expect(app.top).toContainText('公告：起送￥ | 分钟送达 | 配送￥')
  release()
  await expect(bar).toBeVisible()
  await tap('更多')
  await expect(button('收藏')).toBeVisible()
  await tap('添加秘制酱大骨')
  await expect(button('收藏')).toHaveCount(0)
  await button('返回').click()
  await expect(page).toHaveURL(/shop_id=2$/)
})
