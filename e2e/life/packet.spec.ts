import { findPost } from '../../demo/life/posts'
import { isTied } from '../../demo/life/ties'
import { members } from '../../demo/members'
import { money } from '../../demo/protocol/call'
import { entriesOf } from '../../demo/wallet/ledger'
import { postOn } from '../setup/post'
import { expect, test } from '../setup/test'

const GRAB = 'life/hongbao/getHongbao'

test('a reader likes, comments, answers a comment, and grabs the packet behind its gates', async ({
  page,
  app,
}) => {
  const post = postOn(page, app)
  const reader = members()[1]
  const { balance } = reader
  await app.signIn(reader)
  await post.open('life_id=2')
  await expect(app.top).toContainText('小店开张三周年')

  const likes = Number(/点赞 (\d+)/.exec(await app.top.innerText())![1])
  await post.button('点赞').dblclick()
  await expect(app.top).toContainText(`点赞 ${likes + 1}`)
  expect(isTied(reader, 'likes post', 2)).toBe(true)

  await post.tap('抢红包')
  await expect(app.toast).toHaveText('红包需要评论才可以领取')
  await post.write('写评价…', '祝越来越红火')
  await expect(post.comments.first()).toContainText('祝越来越红火')
  await expect(post.button('查看评论')).toHaveText('4')

  await post.tap('1回复')
  await post.tap('谢谢豆豆妈，常来！')
  // As over the keyboard of a phone that lies on its side.
  await page.setViewportSize({ width: 667, height: 180 })
  await expect(post.dialog('回复').getByPlaceholder('回复 陈师傅')).toBeInViewport({ ratio: 1 })
  await page.setViewportSize({ width: 375, height: 667 })
  await post.write('回复 陈师傅', '我也常来')
  await expect(post.replies.last()).toContainText('@陈师傅 我也常来')
  await expect(post.dialog('回复').getByPlaceholder('写回复...')).toHaveValue('')
  await post.tap('关闭')
  await expect(post.button('2回复')).toBeVisible()

  const phrase = app.top.getByPlaceholder('输入口令领红包')
  await post.tap('抢红包')
  // As under a keyboard.
  await page.setViewportSize({ width: 375, height: 380 })
  await phrase.tap()
  await phrase.fill('糖醋排骨')
  await post.tap('开红包')
  await expect(app.toast).toHaveText('口令不正确')
  await expect(phrase).toHaveValue('')
  await phrase.fill('桂花糖藕')
  // The button rests for a moment after a wrong phrase, and for good after the right one.
  await expect(async () => {
    await phrase.press('Enter')
    expect(app.sent(GRAB)).toHaveLength(2)
  }).toPass()

  await expect(app.top).toContainText('已领取4/20个')
  const { amount } = findPost(2).packet!.grabs.at(-1)!
  await expect(app.top.getByRole('strong')).toHaveText(`${money(amount)}元`)
  await expect(app.top.getByRole('article').first()).toContainText(reader.nickname)
  expect(entriesOf(reader, 'balance')[0]).toMatchObject({ change: amount, note: '领取帖子红包' })
  expect(reader.balance).toBe(balance + amount)

  const reloaded = page.waitForResponse(/life\/life\/detail/)
  await page.goBack()
  await (await reloaded).finished()
  await expect(page.getByText('加载中...')).toBeHidden()
  await expect(post.dialog('红包')).toBeHidden()
  await post.tap('抢红包')
  await expect(post.dialog('红包')).toContainText('您已经抢过该红包了')
  expect(app.sent(GRAB)).toHaveLength(2)
  expect(app.sent('life/zan/zan')).toEqual([{ life_id: '2', status: 1 }])
})

test('a grab that fails on the network can be tried again, and a double tap grabs once', async ({
  page,
  app,
}) => {
  const post = postOn(page, app)
  await app.signIn()
  await post.open('life_id=5')
  await post.tap('抢红包')
  await app.dropNext(GRAB)
  await post.tap('开红包')
  await expect(app.toast).toHaveText('网络请求错误')
  await post.button('开红包').dblclick()

  // Two pages of the log come by themselves.
  await expect(app.top.getByRole('article')).toHaveCount(12)
  expect(app.sent(GRAB)).toEqual(Array(2).fill({ life_id: '5', hongbao_id: 505 }))
})

test('a comment opens the packet even if the list that follows it is lost', async ({ page, app }) => {
  const post = postOn(page, app)
  await app.signIn()
  await post.open('life_id=51')
  await app.dropNext('life/comment/items')
  await post.write('写评价…', '还在吗')
  await expect(app.toast).toHaveText('网络请求错误')
  await post.tap('抢红包')
  await expect(post.button('开红包')).toBeVisible()
})

test('the video plays through the wait and the replies, and pauses under the packet', async ({
  page,
  app,
}) => {
  const post = postOn(page, app)
  const video = app.top.locator('video')
  const state = () =>
    video.evaluate(({ paused, currentTime }: HTMLVideoElement) =>
      paused ? 'paused' : currentTime && 'playing',
    )
  const start = Date.now()
  await page.clock.setFixedTime(start)
  await post.open('life_id=3')
  await video.evaluate((player: HTMLVideoElement) =>
    Object.assign(player, { muted: true, loop: true }).play(),
  )
  await expect.poll(state).toBe('playing')

  await page.clock.setFixedTime(start + 3000)
  await post.tap('抢红包')
  await expect(app.toast).toHaveText('先看看帖子吧, 5s 后可领取红包')
  await post.tap('2回复')
  await expect(post.replies).toHaveCount(3)
  await post.tap('关闭')
  expect(await state()).toBe('playing')

  await page.clock.setFixedTime(start + 8000)
  await post.tap('抢红包')
  await expect(video).toBeHidden()
  expect(await state()).toBe('paused')
  await post.tapOutside()
  await expect(video).toBeVisible()
})

test('a packet that was attached while the post was covered opens', async ({ page, app }) => {
  const post = postOn(page, app)
  await post.open('life_id=4')
  await post.tap('举报')
  await expect(post.button('立即举报')).toBeVisible()
  findPost(4).packet = { ...findPost(41).packet!, id: 504 }
  await page.goBack()
  await post.tap('抢红包')
  await expect(post.button('开红包')).toBeVisible()
})
