import type { Page } from '@playwright/test'
import { hasBlocked } from '../../demo/life/blocks'
import { between, deliver } from '../../demo/life/mailbox'
import { findPost } from '../../demo/life/posts'
import { findMember, members } from '../../demo/members'
import { button } from '../setup/buttons'
import { postOn } from '../setup/post'
import { appIn, expect, test, type App } from '../setup/test'
import { drag, layUnderTheFinger, lookFirst } from '../setup/touch'
import { card, cards, scrollTo, tab } from './lists'

const PAGES = '/lifes/pages/message'

const answer = (page: Page, question: string, choice: string) =>
  button(page.getByRole('alertdialog', { name: question }), choice).tap()

async function choose(app: App, person: string, entry: string) {
  await button(card(app, person), '更多').tap()
  await button(card(app, person), entry).tap()
}

test('the tab counts what is unread, and reading it lowers the count of every footer', async ({
  page,
  app,
}) => {
  for (let times = 0; times < 100; times++) deliver(findMember(19), findMember(1), '在吗')
  await app.signIn()
  await app.open('/lifes/pages/index/index')
  await expect(button(app.top, '消息 103')).toBeVisible()
  await app.open('/lifes/pages/index/index?id=127')
  await button(app.top, '消息 103').tap()
  await expect(cards(app)).toHaveText([
    /^99\+画画的小鹿/,
    /^2豆豆妈/,
    /^周远山/,
    /^1湖边/,
    /^种花/,
    /^陈师傅/,
  ])
  await button(app.top, /画画的小鹿/).tap()
  await expect(page).toHaveTitle('与画画的小鹿的聊天')
  await page.goBack()
  await expect(button(app.top, '消息 3')).toBeVisible()
  await expect(cards(app).first()).toHaveText(/^画画的小鹿/)
  await page.goBack()
  await expect(page).toHaveURL(/index$/)
  await expect(button(app.top, '消息 3')).toBeVisible()
})

test('the second half of a double tap does not answer the question', async ({ page, app }) => {
  await app.signIn()
  await app.open(`${PAGES}/message`)
  await button(card(app, '周远山'), '更多').tap()
  const style = await layUnderTheFinger(page, '[role=alertdialog] button:last-child')
  await button(card(app, '周远山'), '删除').dblclick()
  await style.evaluate((tag: Element) => tag.remove())
  await answer(page, '确定删除该消息吗？', '取消')
  expect(app.sent('life/message/delete')).toEqual([])
})

test('a conversation is deleted, and a person blocked and let in again', async ({ page, app }) => {
  const me = findMember(1)
  const chef = findMember(14)
  await app.signIn()
  await app.open(`${PAGES}/message`)
  await expect(cards(app)).toHaveCount(5)

  await choose(app, '周远山', '删除')
  await answer(page, '确定删除该消息吗？', '取消')
  await app.answerNext('life/message/delete', { error: '211', message: '请稍后再试' })
  await button(card(app, '周远山'), '删除').tap()
  await answer(page, '确定删除该消息吗？', '确认')
  await expect(app.toast).toHaveText('请稍后再试')
  await button(card(app, '陈师傅'), '更多').tap() // The reload closes this menu.
  await button(card(app, '周远山'), '删除').tap()
  await answer(page, '确定删除该消息吗？', '确认')
  await expect(cards(app)).toHaveCount(4)
  expect(app.sent('life/message/delete')).toEqual(Array(2).fill({ to_uid: '2' }))
  expect(between(findMember(2), me)).not.toEqual([])

  await choose(app, '陈师傅', '屏蔽')
  await answer(page, '确定屏蔽该用户吗？', '确认')
  await expect(cards(app)).toHaveCount(3)
  expect(hasBlocked(me, chef)).toBe(true)

  await button(app.top, '屏蔽名单').tap()
  await expect(cards(app)).toHaveText([/陈师傅留好了/, /阿哲/])
  await app.answerNext('life/shield/shield', { error: '211', message: '请稍后再试' })
  await choose(app, '陈师傅', '移出')
  await expect(app.toast).toHaveText('请稍后再试')
  await button(card(app, '阿哲'), '更多').tap()
  await button(card(app, '陈师傅'), '移出').tap()
  await expect(app.toast).toHaveText('已移出屏蔽名单')
  await expect(cards(app)).toHaveCount(1)
  await expect(button(card(app, '阿哲'), '移出')).toBeHidden()
  await choose(app, '阿哲', '移出')
  await expect.poll(() => app.sent('life/shield/shield').at(-1)).toEqual({ shield_uid: '18', status: 0 })
  await expect(app.top.getByText('还没有屏蔽人哦~')).toBeVisible()
  await page.goBack()
  await expect(card(app, '陈师傅')).toBeVisible()
})

test('each like of a removed post is listed', async ({ app }) => {
  const items = [11, 12].map(uid => ({ uid, number: 1, life: { life_id: 0, content: '帖子已删除' } }))
  await app.signIn()
  await app.answerNext('life/zan/getZan', { error: '0', data: { items } })
  await app.open(`${PAGES}/Praise`)
  await expect(app.top.getByText('赞了您的帖子')).toHaveCount(2)
})

test('a like and a comment by one show in the other’s lists, and are answered', async ({
  page,
  app,
  browser,
}) => {
  const readerPage = await (await browser.newContext()).newPage()
  const reader = appIn(readerPage)
  const post = postOn(readerPage, reader)
  await reader.signIn(members()[1])
  await post.open('life_id=20')
  await button(reader.top, /^(点)?赞/)
    .first()
    .tap()
  await expect.poll(() => reader.sent('life/zan/zan')).toHaveLength(1)
  await post.write('写评价…', '南门菜市场门口就有')
  await expect(post.comments).toHaveCount(1)

  await app.signIn()
  await app.open(`${PAGES}/message`)
  await button(app.top, '收到的赞').tap()
  await expect(cards(app).first()).toHaveText(/周远山.*等\d+人赞了您的帖子！刚搬来梧桐里/)
  await expect(button(card(app, '该帖子已被删除'), /查看帖子/)).toHaveCount(0)
  await button(cards(app).first(), /查看帖子/).tap()
  await expect(page).toHaveURL(/postdetails\?life_id=20/)
  await page.goBack()
  await expect(page).toHaveTitle('收到的赞')
  await page.goBack()
  await lookFirst(page)

  await button(app.top, '评论与回复').tap()
  await button(card(app, '南门菜市场门口就有'), '回复').tap()
  const field = app.top.getByPlaceholder('回复')
  await field.fill(' \n')
  await button(app.top, '发布').tap()
  await field.fill('字'.repeat(300))
  await expect(field).toHaveValue('字'.repeat(260))
  await field.fill('谢谢 你')
  await expect(app.top.getByText('3/260')).toBeVisible()
  await button(app.top, '发布').evaluate((publish: HTMLElement) => [publish.click(), publish.click()])
  await expect(field).toBeHidden()
  const [comment] = findPost(20).comments
  expect(app.sent('life/comment/reply')).toEqual([
    { comment_id: String(comment!.id), content: '谢谢 你', to_reply_id: '' },
  ])

  await reader.open(`${PAGES}/CommentReply`)
  await expect(cards(reader).first()).toContainText('回复我：谢谢 你周远山：南门菜市场门口就有')
  await readerPage.context().close()

  await drag(page, { x: 300, y: 300 }, { x: -200, y: 0 }, 0)
  await expect(tab(app, '我发出的')).toHaveAttribute('aria-selected', 'true')
  await button(card(app, '回复周远山：谢谢 你'), '删除').tap()
  await answer(page, '确定删除该评论吗？', '确认')
  await expect(card(app, '谢谢 你')).toHaveCount(0)
  expect(comment!.replies).toEqual([])

  await app.loseNext('life/comment/delete')
  for (const words of ['网络请求错误', '内容不存在或已删除']) {
    await button(card(app, '生意兴隆'), '删除').tap()
    await answer(page, '确定删除该评论吗？', '确认')
    await expect(app.toast).toHaveText(words)
  }
  await expect(card(app, '生意兴隆')).toHaveCount(0)
})

test('a reply that arrives without an answer stands among the sent ones, and its words stay', async ({
  page,
  app,
}) => {
  await app.signIn()
  await app.open(`${PAGES}/CommentReply`)
  await button(cards(app).first(), '回复').tap()
  const field = app.top.getByPlaceholder('回复')
  await field.fill('谢谢你')
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await app.loseNext('life/comment/reply')
  await button(app.top, '发布').tap()
  await expect(cards(app).first()).toContainText('谢谢你')
  await expect(cards(app).first()).toBeInViewport()
  await expect(field).toHaveValue('谢谢你')
})

test('comments skip no page, and a late answer stays out of the other tab', async ({ app }) => {
  const author = findMember(16)
  for (let id = 1; id <= 22; id++)
    findPost(20).comments.push({ id, author, content: `第${id}楼`, dateline: id, replies: [] })
  await app.signIn()
  await app.open(`${PAGES}/CommentReply`)
  await expect(cards(app)).toHaveCount(10)
  await app.dropNext('life/comment/myReceive')
  await scrollTo(app, '加载失败')
  await button(app.top, /重新加载/).tap()
  await scrollTo(app, '加载完毕了~')
  await expect(card(app, '楼')).toHaveCount(22)

  const release = await app.holdNext('life/comment/mySend')
  await tab(app, '我发出的').tap()
  await expect(cards(app)).toHaveCount(0)
  await tab(app, '我收到的').tap()
  release()
  await expect(cards(app)).toHaveCount(10)
  await expect(card(app, '生意兴隆')).toHaveCount(0)
})
