// The lists of one family of posts, and the news.
import { LIFE_HOMES, toShell } from '../../demo/home/lifeHomes'
import { LIST_PAGES } from '../../demo/home/listPages'
import { toChannel } from '../../demo/home/modules'
import { changeModules } from '../../demo/home/pages'
import { findPost, posts } from '../../demo/life/posts'
import { card, cards, tab } from '../life/lists'
import { cardsOn } from '../setup/cards'
import { expect, test, type App } from '../setup/test'

const [POSTS, NEWS, TREE] = ['life/life/items', 'news/news/getNews', 'life/cate/items'] as const

const box = (app: App, name: string) => app.top.getByRole('checkbox', { name })
const toEnd = (app: App) =>
  cardsOn(app).scrollUntil(() => expect(app.top.getByText('加载完毕啦~')).toBeVisible({ timeout: 50 }))

function openList(app: App, id: number) {
  changeModules(String(id), 'lifetuijian', () => ({ items: [] }))
  return app.open(toChannel(id))
}

test('jobs page, and are filtered by the chosen categories, by one chip, and from the bar that sticks', async ({
  app,
}) => {
  const { tap, button } = cardsOn(app)
  posts().push(...Array.from({ length: 12 }, (_, index) => ({ ...findPost(31), id: 2001 + index })))
  await openList(app, LIST_PAGES.job)
  await tap('添加分类')
  await box(app, '餐饮服务').tap()
  await tap('专业岗位')
  for (const name of ['教育培训', '技术设计']) await box(app, name).tap()
  // Another category then lies under the finger.
  await button('移除 教育培训').dblclick()
  await expect(box(app, '教育培训')).not.toBeChecked()
  await tap('确定 2/8')

  await toEnd(app)
  await expect(cards(app)).toHaveCount(15)
  expect((await tab(app, '技术设计').boundingBox())!.y).toBe(44)
  expect(app.sent(POSTS)).toEqual(
    [1, 2, 3].map(page => ({ page, comment_type: 'show', from: 'job', cate_id: ['7', '9'] })),
  )

  await tab(app, '技术设计').tap()
  await expect(cards(app)).toHaveText([/平面设计师\s*面议\s*云杉文创\|技术设计/])
  await tap('添加分类')
  await expect(box(app, '技术设计')).toBeChecked()
  await tap('移除 技术设计', '确定 1/8')
  await expect(cards(app).first()).toContainText('5200 /月')
  expect(
    app
      .sent(POSTS)
      .filter(({ page }) => page === 1)
      .map(({ cate_id }) => cate_id),
  ).toEqual([['7', '9'], '9', ['7']])
})

test('the panel survives a lost answer and a tree that has shrunk; closing it keeps the chips unapplied', async ({
  app,
}) => {
  const { tap, button } = cardsOn(app)
  await openList(app, LIST_PAGES.community)
  await app.dropNext(TREE)
  await tap('添加分类', '加载失败，点击重新加载', '一起帮')
  await box(app, '志愿服务').tap()
  await tap('关闭')
  await expect(button('志愿服务')).toHaveAttribute('aria-pressed', 'false')

  await app.answerNext(TREE, {
    error: 0,
    data: { items: [{ title: '仅此一组', child: [{ cate_id: 17, title: '户外' }] }] },
  })
  await tap('添加分类')
  await expect(box(app, '户外')).toBeVisible()
  expect(app.sent(POSTS).filter(({ page }) => page === 1)).toEqual([])
})

for (const [family, id, words] of [
  ['house', 41, /梧桐街26号.*129万\|2室1厅\|78㎡/s],
  ['second', 51, /梧桐里小区.*¥380\s*\d+人看过/s],
  ['community', 61, /\d\d:\d\d截止报名/],
  ['community', 63, /已截止报名\s*已结束/],
] as const)
  test(`post ${id} stands in the ${family} list and opens`, async ({ app, page }) => {
    await openList(app, LIST_PAGES[family])
    await expect(card(app, findPost(id).title)).toContainText(words)
    await card(app, findPost(id).title).tap()
    await expect(page).toHaveURL(new RegExp(`life_id=${id}$`))
  })

for (const route of [toChannel(LIST_PAGES.news), toShell(LIFE_HOMES.news)])
  test(`the news at ${route} goes on from page 2, and starts again for another category`, async ({
    app,
    page,
  }) => {
    const articles = cards(app).filter({ hasText: /\d阅读/ })
    await app.open(route)
    await tab(app, '全部').tap()
    await toEnd(app)
    await expect(articles).toHaveCount(13)
    expect(app.sent(NEWS).map(({ page }) => page)).toEqual([2, 3])
    expect((await tab(app, '全部').boundingBox())!.y).toBe(44)

    const release = await app.holdNext(NEWS)
    await tab(app, '文体').tap()
    await expect(articles).toHaveCount(0)
    await tab(app, '出行').tap()
    await expect(articles).toHaveCount(4)
    const late = page.waitForResponse(/getNews/)
    release()
    await late
    await expect
      .poll(async () => (await articles.first().boundingBox())!.y, 'clear of the bars')
      .toBeGreaterThanOrEqual(79)
    expect(app.sent(NEWS)).toContainEqual({ page: 1, cate_id: '2' })
    await articles.first().tap()
    await expect(page).toHaveURL(/postdetails\?news_id=904$/)
  })
