import { LIST_PAGES } from '../../demo/home/listPages'
import { changeModules, HOMES, micropages } from '../../demo/home/pages'
import { manyPosts } from '../../demo/life/many'
import { findPost } from '../../demo/life/posts'
import { isTied, tiesTo } from '../../demo/life/ties'
import { members } from '../../demo/members'
import { button } from '../setup/buttons'
import { postOn } from '../setup/post'
import { expect, test } from '../setup/test'
import { card, cards, scrollTo, scrollUntil, tab } from './lists'

const CHANNEL = `/pages/index/allchannel?id=${LIST_PAGES.life}`
const LIST = '/lifes/pages/postslist/postslist'
const ITEMS = 'life/life/items'

test('a like and a follow on a card count once, and show on the author’s page and under 关注', async ({
  page,
  app,
}) => {
  const likes = tiesTo('likes post', 2).length
  const fans = tiesTo('follows', 14).length
  await app.signIn(members()[1])
  await app.open()
  await button(app.top, '街坊动态').tap()
  const first = card(app, '小店开张三周年')

  const release = await app.holdNext('life/zan/zan')
  await button(first, `点赞 ${likes}`).evaluate((like: HTMLElement) => [like.click(), like.click()])
  release()
  await expect(button(first, `点赞 ${likes + 1}`)).toHaveAttribute('aria-pressed', 'true')
  await app.answerNext('life/zan/zan', { error: '211', message: '操作太频繁' })
  await button(first, `点赞 ${likes + 1}`).tap()
  await expect(app.toast).toHaveText('操作太频繁')
  await expect(button(first, `点赞 ${likes + 1}`)).toHaveAttribute('aria-pressed', 'true')
  expect(app.sent('life/zan/zan')).toEqual([
    { life_id: '2', status: '1' },
    { life_id: '2', status: '0' },
  ])

  await button(first, '+ 关注').tap()
  await expect(button(first, '+ 关注')).toBeHidden()
  expect(isTied(members()[1], 'follows', 14)).toBe(true)
  await tab(app, '关注').tap()
  await expect(cards(app).getByRole('heading')).toHaveText(['陈师傅', '陈师傅'])
  await expect(button(first, `点赞 ${likes + 1}`)).toHaveAttribute('aria-pressed', 'true')

  await button(first, '陈师傅的主页').tap()
  await expect(app.top.getByText(`粉丝 ${fans + 1}`)).toBeVisible()
  await button(app.top, '已关注').tap()
  await button(page.getByRole('alertdialog'), '确认').tap()
  await expect(button(app.top, '+ 关注')).toBeVisible()
  await page.goBack()
  await expect(button(first, '+ 关注')).toBeVisible()
})

test('a like and a comment on a post’s page show on its cards', async ({ page, app }) => {
  findPost(2).comments = []
  const likes = tiesTo('likes post', 2).length
  const post = postOn(page, app)
  await app.signIn(members()[1])
  await app.open(CHANNEL)
  await button(card(app, '小店开张三周年'), '街坊福利').tap()
  await expect(app.top.getByRole('heading', { level: 1 })).toHaveText('街坊福利')
  const onCard = card(app, '小店开张三周年')
  await button(onCard, /^小店开张三周年/).tap()
  await post.tap('点赞')
  await expect(post.button('点赞')).toHaveAttribute('aria-pressed', 'true')
  await post.write('写评价…', '生意兴隆')
  await expect(post.comments).toHaveCount(1)

  for (const list of ['the tag’s', 'the channel’s']) {
    await page.goBack()
    await expect(button(onCard, `点赞 ${likes + 1}`), list).toHaveAttribute('aria-pressed', 'true')
    await expect(button(onCard, '评论 1')).toBeVisible()
    await expect(onCard.getByRole('list', { name: '评论' })).toHaveText('周远山：生意兴隆')
  }
  await button(onCard, `点赞 ${likes + 1}`).tap()
  await expect(button(onCard, `点赞 ${likes}`)).toHaveAttribute('aria-pressed', 'false')
})

test('a card previews its pictures, shows its place, shares and opens', async ({ page, app }) => {
  const told = await app.installHost()
  await app.open(`${LIST}?cate_id=3`)
  const flowers = card(app, '阳台上的花')
  await expect(button(flowers, '查看全部图片')).toHaveText('+7')
  await button(flowers, '查看第2张图片').tap()
  await expect(page.getByRole('dialog', { name: '查看图片' })).toContainText('2 / 9')
  await page.goBack()

  await button(flowers, '桂花新村').tap()
  await expect(page.getByRole('dialog', { name: '查看位置' })).toContainText('桂花巷7号')
  await button(page.getByRole('dialog'), '返回').tap()

  await button(flowers, '分享').tap()
  await button(page.getByRole('dialog'), '微信').tap()
  const shared = JSON.stringify((await told()).find(([operation]) => operation === 'AppShare'))
  expect(shared).toMatch(/阳台上的花.*life_id=5.*萌宠花草.*sunflower.*WXSceneSession/)

  await button(flowers, '查看全部图片').tap()
  await expect(page).toHaveURL(/postdetails\?life_id=5$/)
})

test('the home page’s feed pins its tabs, pages to its end and loads no video', async ({ page, app }) => {
  const videos: string[] = []
  page.on('request', request => request.url().includes('/videos/') && videos.push(request.url()))
  micropages().set(HOMES.city, micropages().get(HOMES.campus)!)
  changeModules(HOMES.city, 'lifelist', () => ({ comment: 'not_show' }))
  await app.open()
  await scrollTo(app, '加载完毕啦~')
  await scrollTo(app, '多肉度夏成功')
  const posts = cards(app).filter({ has: page.getByRole('button', { name: '点赞' }) })
  await expect(posts).toHaveCount(24)
  await expect(app.top.getByRole('list', { name: '评论' })).toHaveCount(0)

  await expect(tab(app, '视频')).toBeInViewport()
  await tab(app, '热门').tap()
  await expect(posts.nth(5)).toBeAttached()
  await expect
    .poll(async () => (await posts.first().boundingBox())!.y, 'just under the tabs')
    .toBeCloseTo(44, -1)
  await tab(app, '视频').tap()
  await expect(posts.first().getByRole('img', { name: '视频' })).toBeAttached()
  expect(app.sent(ITEMS)).toContainEqual({ page: 1, comment_type: 'not_show', status: 4, from: 'life' })
  expect(videos).toEqual([])
})

test('an empty 关注 tab leads to people to follow', async ({ app }) => {
  await app.signIn(members()[1])
  await app.open(CHANNEL)
  await tab(app, '关注').tap()
  await button(app.top, '去关注感兴趣的人').tap()
  const row = card(app, '豆豆妈')
  await button(row, '+关注').tap()
  await expect(button(row, '已关注')).toBeVisible()

  await button(row, /豆豆妈/).tap()
  await expect(app.top.getByRole('heading', { name: '豆豆妈' })).toBeVisible()
  await button(app.top, '返回').tap()
  await expect(row).toHaveCount(0)
  await expect(button(app.top, '+关注')).toHaveCount(12)
})

test('a tab that fails to load offers a retry in sight, and does not claim to be empty', async ({ app }) => {
  await app.open(CHANNEL)
  await expect(cards(app).first()).toBeVisible()
  await app.dropNext(ITEMS)
  await tab(app, '视频').tap()
  await expect(button(app.top, '重新加载')).toBeInViewport()
  await expect(app.top.getByText('还没有此类帖子哦～')).toBeHidden()
  await button(app.top, '重新加载').tap()
  await expect(cards(app).first().getByRole('img', { name: '视频' })).toBeVisible()
})

test('chips open their lists, whatever their titles hold', async ({ app }) => {
  changeModules(String(LIST_PAGES.life), 'lifelist', () => ({
    items: [{ life_id: 9, from: 'life', cate_id: 2, cate_title: '吃&喝 #100%', media: '', hongbao: '' }],
  }))
  await app.open(CHANNEL)
  await expect(cards(app)).not.toContainText(/undefined|NaN/)
  await button(cards(app), '吃&喝 #100%').tap()
  await expect(app.top.getByRole('heading', { level: 1 })).toHaveText('吃&喝 #100%')
  await scrollTo(app, '加载完毕啦~')
  const asked = { tag_id: '', cate_id: '2', cat_id: '', from: '' }
  expect(app.sent(ITEMS)).toEqual([1, 2].map(page => ({ ...asked, page })))

  await button(card(app, '小店开张'), '街坊福利').tap()
  await expect(card(app, '阳台上的花')).toBeAttached()
  expect(app.sent(ITEMS)[2]).toEqual({ page: 1, tag_id: '5', cate_id: '', cat_id: '', from: 'life' })
})

test('a list offers a retry after a failed page, and neither skips nor doubles one', async ({ app }) => {
  manyPosts(25)
  await app.dropNext(ITEMS)
  await app.open(LIST)
  await button(app.top, '重新加载').tap()
  await expect.poll(() => app.sent(ITEMS).length).toBe(3)
  await app.dropNext(ITEMS)
  await scrollUntil(app, async () => {
    await app.top
      .getByRole('button', { name: '加载失败' })
      .evaluateAll(found => found.forEach(retry => (retry as HTMLElement).click()))
    expect(await cards(app).count()).toBe(25)
  })
  await scrollTo(app, '加载完毕啦~')
  expect(app.sent(ITEMS).map(({ page }) => page)).toEqual([1, 1, 2, 3, 3, 4])
})

test('the search keeps its history, and never mixes two keywords', async ({ page, app }) => {
  manyPosts(72)
  await app.open(CHANNEL)
  await button(app.top, /搜索/).tap()
  const box = app.top.getByRole('searchbox')
  await box.press('Enter')
  await expect(app.toast).toHaveText('关键词不能为空')

  await box.fill('帖')
  await box.press('Enter')
  await expect(card(app, '第1帖')).toBeVisible()
  await box.fill('别的')
  await scrollTo(app, '第25帖')
  expect(app.sent(ITEMS).slice(0, 3)).toEqual(
    [1, 2, 3].map(page => ({ keyword: '帖', status: '0', from: 'life', page })),
  )

  await button(app.top, '清除').tap()
  const release = await app.holdNext(ITEMS)
  await button(app.top, '图书馆').tap()
  await box.fill('')
  await box.press('Enter')
  await Promise.all([page.waitForResponse(/life\/items/), release()])
  await expect(app.top.getByRole('region', { name: '历史搜索' }).getByRole('button')).toHaveText(['', '帖'])
  await expect(cards(app)).toHaveCount(0)

  await button(app.top, '清空历史搜索').tap()
  await expect(app.top.getByText('历史搜索')).toBeHidden()
  expect(await page.evaluate('localStorage.hisdata')).toBeUndefined()
})

test('a search that comes with its word runs at once, and may find nothing', async ({ app }) => {
  await app.open('/lifes/pages/home/search?title=独角兽')
  await expect(app.top.getByText('还没有此类帖子哦～')).toBeVisible()
  await expect(app.top.getByText('到底啦~')).toBeVisible()
  expect(app.sent(ITEMS)).toEqual([{ keyword: '独角兽', status: '0', page: 1 }])
})

test('a link opens a place on the map', async ({ app }) => {
  await app.open(CHANNEL)
  await button(app.top, '便民服务点').tap()
  await expect(app.top.getByRole('application', { name: '地图' })).toBeVisible()
  await expect(app.top.getByText('中山路1号')).toBeVisible()
})
