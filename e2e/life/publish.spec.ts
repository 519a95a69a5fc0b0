// From the publish button to the post in everybody's feed.
import { LIST_PAGES } from '../../demo/home/listPages'
import { members } from '../../demo/members'
import { now } from '../../demo/protocol/state'
import { button } from '../setup/buttons'
import { description, newPosts, openComposer, photo, pickFiles, pickPlace, VIDEO } from '../setup/compose'
import { expect, test } from '../setup/test'
import { card, tab } from './lists'

const WORDS = '桂花开了，整条巷子都是香的'

test.beforeEach(({ app }) => app.signIn())

test('a post with pictures, a place, a pinning and a red packet', async ({ app, page }) => {
  const [me] = members()
  const { gold, balance } = me
  await app.open('/lifes/pages/index/index')
  await button(app, '发布').tap()
  await expect(button(app, '下一步')).toBeVisible() // The home under it names categories too.
  await button(app, '萌宠花草').tap()
  await button(app, '随手拍').tap()
  await button(app, '下一步').tap()

  await expect(app.top.getByText('当日剩余免费发帖次数1条')).toBeVisible()
  await description(app).fill(WORDS)
  await pickFiles(page, '添加图片', ['tree', 'lane'].map(photo))
  await expect(app.toast).toHaveText('总共2张上传成功,0张上传失败！')
  await pickPlace(app, '不展示位置', '桂花新村')
  await app.top.getByRole('radio', { name: /3 天/ }).tap()

  const release = await app.holdNext('life/life/create')
  await button(app, '发布').tap()
  await button(app, '发布').tap()
  release()
  await button(app, '发帖子红包').tap()
  expect([newPosts().length, me.gold]).toEqual([1, gold - 20])

  await app.top.getByPlaceholder('输入金额').fill('8.8')
  await app.top.getByPlaceholder('输入红包个数').fill('4')
  await button(app, '塞钱进红包').tap()
  await button(app, '确认支付').tap()
  await expect(app.top.getByText(WORDS)).toBeVisible()
  const [post] = newPosts()
  expect(me.balance).toBe(balance - 880)
  expect(post).toMatchObject({ photos: { length: 2 }, place: { name: '桂花新村' }, packet: { isPaid: true } })

  // However slow the journey is, the review ends only when it says so.
  post!.approvedAt = now() + 3600
  await page.goBack()
  await app.top.getByRole('navigation').getByRole('button', { name: '帖子' }).tap()
  await tab(app, '审核中').tap()
  await expect(card(app, WORDS)).toBeVisible()
  post!.approvedAt = now()
  await app.open(`/pages/index/allchannel?id=${LIST_PAGES.life}`)
  await expect(card(app, WORDS)).toContainText('桂花新村')
})

test('whoever has gone on to another post is not invited to put the new one’s red packet there', async ({
  app,
  page,
}) => {
  await openComposer(app, '随手拍')
  await description(app).fill(WORDS)
  const release = await app.holdNext('life/life/create')
  await button(app, '发布').tap()
  await expect.poll(newPosts).toHaveLength(1)
  await app.open('/lifes/pages/postdetails/postdetails?life_id=20')
  await expect(app.top).toContainText('梧桐里')
  release()
  await expect(app.toast).toHaveText('刚才的帖子已发布')
  await page.waitForTimeout(1800)
  await expect(button(app, '发帖子红包')).toHaveCount(0)
})

test('the "+" of each section of the life home publishes its kind', async ({ app, page }) => {
  const footer = app.top.getByRole('navigation')
  await app.open('/lifes/pages/index/index')
  for (const [way, kind, category] of [
    ['跳蚤市场', '二手闲置', '出行代步'],
    ['更多资讯', '同城话题', '随手拍'],
    ['房屋租售', '房屋租售', '二手房'],
    ['招聘求职', '招聘求职', '餐饮服务'],
    ['社区活动', '社区活动', '运动户外'],
  ] as const) {
    await button(app, way).tap()
    await button(footer, '发布').tap()
    await expect(app.top.getByRole('heading', { name: kind })).toBeVisible()
    await button(app, category).tap()
    await button(app, '下一步').tap()
    await expect(app.top.getByRole('heading', { name: category })).toBeVisible()
    await page.goBack()
    await expect(button(footer, '发布')).toBeVisible()
    await page.goBack()
    await expect(page).toHaveURL(/lifes\/pages\/index\/index$/)
  }
})

test('the invitation comes also when the code of the post’s page is slow, and the video plays', async ({
  app,
  page,
}) => {
  let release!: () => void
  const released = new Promise<void>(resolve => (release = resolve))
  await page.route('**/PostPage-*.js', route => released.then(() => route.continue()))
  await page.clock.install()
  await openComposer(app, '随手拍')
  await description(app).fill(WORDS)
  await pickFiles(page, '添加视频', VIDEO)
  await expect(app.toast).toHaveText('上传成功')
  await button(app, '发布').tap()
  await expect(app.toast).toHaveText('发布成功')
  await page.clock.runFor(5000)
  await button(app, '发布').tap()
  await expect(page).toHaveURL(/posttie/)
  release()

  await page.getByRole('dialog', { name: '帖子发布成功！' }).getByRole('button', { name: '关闭' }).tap()
  expect(app.sent('life/life/create')).toHaveLength(1)
  const player = app.top.locator('video')
  await player.evaluate((video: HTMLVideoElement) => video.play())
  await expect.poll(() => player.evaluate((video: HTMLVideoElement) => video.currentTime)).toBeGreaterThan(0)
})
