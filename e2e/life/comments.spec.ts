import { findArticle } from '../../demo/life/news'
import { findPost } from '../../demo/life/posts'
import { postOn } from '../setup/post'
import { expect, test } from '../setup/test'

test('comments and replies come page by page, and a new comment starts the list afresh', async ({
  page,
  app,
}) => {
  const post = postOn(page, app)
  const pagesOf = (endpoint: Parameters<typeof app.sent>[0]) => app.sent(endpoint).map(({ page }) => page)
  await app.signIn()
  await post.open('life_id=1')
  await post.tap('查看评论')
  await expect(post.comments.first()).toBeInViewport()
  for (const rows of [20, 24]) {
    await post.scrollToEnd()
    await expect(post.comments).toHaveCount(rows)
  }

  await post.tap('23回复')
  await expect(post.replies).toHaveCount(1 + 20)
  await post.scrollToEnd(post.dialog('回复'))
  await expect(post.replies).toHaveCount(1 + 23)
  expect(pagesOf('life/comment/detail').slice(0, 3)).toEqual([1, 2, 3])
  await post.tap('关闭')

  await post.write('写评价…', '')
  await expect(app.toast).toHaveText('评论内容不能为空')
  const releaseComment = await app.holdNext('life/comment/comment')
  await post.write('写评价…', '真美')
  await app.top.getByPlaceholder('写评价…').pressSequentially('明天也去')
  releaseComment()
  await expect(post.comments.first()).toContainText('真美')
  await expect(post.comments).toHaveCount(10)
  await page.keyboard.press('Enter')
  await expect(post.comments.first()).toContainText('明天也去')
  expect(app.sent('life/comment/comment').map(({ content }) => content)).toEqual(['真美', '明天也去'])

  const releaseDeletion = await app.holdNext('life/comment/delete')
  for (const at of [0, 1]) {
    await post.comments.nth(at).getByRole('button', { name: '删除' }).tap()
    await post.agree('是否确认删除该评论')
  }
  releaseDeletion()
  await expect(post.comments.filter({ hasText: /真美|明天也去/ })).toHaveCount(0)
})

test('late answers neither mix two comments’ replies nor open the sheet again', async ({ page, app }) => {
  const post = postOn(page, app)
  const [answered, unanswered] = findPost(3).comments
  await app.signIn()
  await post.open('life_id=3')

  const releaseFirst = await app.holdNext('life/comment/detail')
  await post.tap('2回复')
  await post.tap('关闭')
  await app.dropNext('life/comment/detail')
  await post.tap('0回复')
  await expect(post.button('加载失败，点击重新加载')).toBeVisible()
  releaseFirst()
  await expect(post.replies).toHaveText([new RegExp(unanswered!.content)])

  const releaseReply = await app.holdNext('life/comment/reply')
  await post.write('写回复...', '我家孩子也是')
  await post.tap('关闭')
  releaseReply()
  await expect(post.button('1回复')).toBeVisible()
  await expect(post.dialog('回复')).toBeHidden()

  const releaseNext = await app.holdNext('life/comment/reply')
  await post.tap('1回复')
  // A page that is still on its way would count the next reply too.
  await expect(post.replies).toHaveCount(1 + 1)
  await expect(page.getByRole('status')).toHaveCount(0)
  await post.write('写回复...', '再补一句')
  await post.tap('关闭')
  await post.tap('2回复')
  await app.top.getByPlaceholder('写回复...').fill('还没写完')
  releaseNext()
  await expect(post.button('2回复')).toHaveCount(2)
  await expect(app.top.getByPlaceholder('写回复...')).toHaveValue('还没写完')
  expect([answered!.replies.length, unanswered!.replies.length]).toEqual([2, 2])
})

test('a comment and a reply that arrive without an answer are shown to their writer', async ({
  page,
  app,
}) => {
  const post = postOn(page, app)
  await app.signIn()
  await post.open('life_id=3')
  await app.loseNext('life/comment/comment')
  await post.write('写评价…', '真美')
  await expect(post.comments.first()).toContainText('真美')
  await expect(post.comments.first()).toBeInViewport()
  await expect(app.top.getByPlaceholder('写评价…')).toHaveValue('真美')

  await post.tap('2回复')
  await expect(post.replies).toHaveCount(1 + 2)
  await app.loseNext('life/comment/reply')
  await post.write('写回复...', '我家孩子也是')
  await expect(post.replies.last()).toContainText('我家孩子也是')
  await expect(app.top.getByPlaceholder('写回复...')).toHaveValue('我家孩子也是')
})

test('a refused reply comes back with its addressee, though another has been tapped since', async ({
  page,
  app,
}) => {
  const post = postOn(page, app)
  const [first, second] = findPost(1).comments.find(({ replies }) => replies.length > 20)!.replies
  const answer = (text: string) => post.replies.getByRole('button', { name: text }).tap()
  await app.signIn()
  await post.open('life_id=1')
  await post.tap('23回复')
  await answer(first!.content)
  let refuse!: () => void
  const refused = new Promise<void>(resolve => (refuse = resolve))
  const json = { error: '1', message: '请稍后再试' }
  await page.route(/comment.+reply$/, route => refused.then(() => route.fulfill({ json })), { times: 1 })
  await post.write(`回复 ${first!.author.nickname}`, '给您留了')
  await answer(second!.content)
  refuse()
  const field = post.dialog('回复').getByRole('textbox')
  await expect(field).toHaveValue('给您留了')
  await field.press('Enter')
  await expect(app.toast).toHaveText('回复评论成功')
  expect(app.sent('life/comment/reply').map(({ to_reply_id }) => Number(to_reply_id))).toEqual(
    Array(2).fill(first!.id),
  )
})

test('the reply sheet of a video under review can be closed', async ({ page, app }) => {
  const post = postOn(page, app)
  const detail = { from: 'life', type: 2, audit: 0, status_label: '审核中', reason: '请稍候' }
  const items = [{ comment_id: findPost(3).comments[0]!.id, reply_count: 2 }]
  await app.answerNext('life/life/detail', { error: 0, data: { detail, items } })
  await post.open('life_id=3')
  await post.tap('2回复')
  await post.tap('关闭')
  await expect(post.dialog('回复')).toBeHidden()
})

test('an article is liked and discussed, and one’s own words can be taken back', async ({ page, app }) => {
  const post = postOn(page, app)
  await app.signIn()
  await post.open('news_id=904')
  await expect(app.top).toContainText('还没有评论哦~')
  await post.tap('点赞')
  await expect(post.button('点赞')).toHaveAttribute('aria-pressed', 'true')
  expect(app.sent('news/zan/zan')).toEqual([{ news_id: '904', status: 1 }])

  await post.write('写评价…', '<b>方便多了</b>')
  await post.tap('<b>方便多了</b>')
  await post.replies.getByRole('button', { name: '方便多了' }).tap()
  await post.write('回复楼主', '补充一句')
  await post.tap('补充一句')
  await expect(app.toast).toHaveText('不可以回复自己的回复')
  await post.replies.getByRole('button', { name: '删除' }).tap()
  await post.agree('是否确认删除该回复')
  await expect(post.dialog('回复')).toContainText('0条回复')
  await post.tap('关闭')
  await expect(post.comments).toContainText('0回复')

  await app.loseNext('news/comment/delete')
  for (const words of ['网络请求错误', '内容不存在或已删除']) {
    await post.tap('删除')
    await post.agree('是否确认删除该评论')
    await expect(app.toast).toHaveText(words)
  }
  await expect(app.top).toContainText('还没有评论哦~')
  await expect(post.button('查看评论')).toHaveText('')
  expect(findArticle(904).comments).toEqual([])
})
