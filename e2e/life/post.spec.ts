import type { Page } from '@playwright/test'
import { reports } from '../../demo/life/detail'
import { messages } from '../../demo/life/mailbox'
import { findArticle } from '../../demo/life/news'
import { findPost } from '../../demo/life/posts'
import { isTied, setTie } from '../../demo/life/ties'
import { members, openSession } from '../../demo/members'
import { poster } from '../../demo/pictures/address'
import { description, openComposer } from '../setup/compose'
import { POST_PAGE, postOn } from '../setup/post'
import { expect, test } from '../setup/test'

const DETAIL = 'life/life/detail'
const pagesOn = (page: Page) => page.locator('main')

for (const [query, texts] of Object.entries({
  'life_id=1': ['桂花巷阿岚', '今日份快乐', '湖滨公园', '分享至', '评论已经加载完了'],
  'life_id=18': ['番茄炒蛋', '还没有评论哦~', '评论已经加载完了~'],
  'life_id=55': ['¥120', '1/1', '置顶剩余1天'],
  'life_id=41': ['129万', '78㎡', '2室1厅', '3/6层', '已经到底了～'],
  'life_id=31': ['慢半拍茶铺 | 餐饮服务', '5200 /月', '距您现位置'],
  'life_id=63': ['40人', '报名已结束', '白鹭山步道入口'],
  'life_id=72': ['帖子未通过审核', '内容含有广告信息'],
  'news_id=901': ['来源：青澜日报', '十二公里'],
  'news_id=902': ['来源：青澜日报', '考研人狂喜'],
}))
  test(`${query} opens by its address, with one request`, async ({ page, app }) => {
    await app.signIn()
    await postOn(page, app).open(query)
    for (const text of texts) await expect(app.top).toContainText(text)
    expect([...app.sent(DETAIL), ...app.sent('news/news/detail')]).toHaveLength(1)
  })

for (const detail of [
  ...['life', 'second', 'house', 'job', 'community'].map(from => ({ from })),
  { from: 'life', type: 2, media: '', tags: null, hongbao_id: 3, hongbao_status: 1, audit: 1 },
  ...[0, 1].map(type => ({ type_label: 'news', type })),
])
  test(`a bare record still draws: ${JSON.stringify(detail)}`, async ({ page, app }) => {
    await app.answerNext(DETAIL, {
      error: 0,
      data: { detail: { ...detail, content: '只有一句话' }, items: [{}] },
    })
    await postOn(page, app).open('life_id=1')
    await expect(app.top).toContainText('只有一句话')
    expect(await app.top.innerHTML()).not.toMatch(/undefined|NaN|null/)
  })

test('long unbroken words push no body out of the screen', async ({ page, app }) => {
  const word = 'W'.repeat(45)
  const inherent_attr = { price: word, apartment: word, salary: word }
  const detail = { title: word, addr: word, reason: word, tags: [{ title: word }], inherent_attr }
  for (const [index, from] of ['life', 'second', 'house', 'job', 'community'].entries()) {
    await app.answerNext(DETAIL, { error: 0, data: { detail: { ...detail, from, content: from } } })
    await postOn(page, app).open(`life_id=${index + 1}`)
    await expect(app.top).toContainText(from)
    await expect(app.top.locator('.scroll-area').first()).toHaveJSProperty('scrollWidth', 375)
  }
})

test('hostile markup in a post, a comment and an article runs nothing', async ({ page, app }) => {
  const post = postOn(page, app)
  const hostile = `<b>正文</b><script>hacked=1</script><IMG src=x onerror="hacked=1"><svg onload="hacked=1"></svg>
    <iframe srcdoc="<script>parent.hacked=1</script>"></iframe><a href="javascript:hacked=1">点我</a>
    <details open ontoggle="hacked=1"></details><div style="position:fixed;inset:0;z-index:999;pointer-events:none">遮</div>
    <a href="https://elsewhere.example/">外站</a>`
  findPost(14).content = findPost(14).comments[0]!.content = findArticle(904).markup = hostile

  for (const [query, places, links] of [
    ['life_id=14', 2, 0],
    ['news_id=904', 1, 1],
  ] as const) {
    await post.open(query)
    await expect(app.top.locator('.rich b')).toHaveText(Array(places).fill('正文'))
    await app.top.getByText('点我').first().tap()
    expect((await app.top.getByText('遮').first().boundingBox())!.y).toBeGreaterThan(40)
    await expect(app.top.locator('.rich').locator('script, iframe, svg, [onerror], [ontoggle]')).toHaveCount(
      0,
    )
    await expect(app.top.locator('.rich [href]'), 'only the platform’s links live').toHaveCount(links)
    expect(await page.evaluate('window.hacked')).toBeUndefined()
  }
})

test('line feeds part words, and neither an article’s tags nor the rows of its table', async ({
  page,
  app,
}) => {
  const post = postOn(page, app)
  const words = app.top.locator('.rich').first()
  const picture = words.locator('img')
  const bicycle = poster('bicycle', { height: 9000 })

  findArticle(903).markup = `班次\n\n如下
    <table>\n<tr>\n <td>\n7路\n</td>\n <td>8点\n9点</td>\n</tr>\n<tr>\n<td>9路</td>\n</tr>\n</table>
    <img\nsrc="${bicycle.replace('bicycle', 'bicy\ncle')}">`
  await post.open('news_id=903')
  await expect(words).toHaveJSProperty('innerText', '班次\n\n如下\n7路\t8点\n9点\n9路')
  await expect(picture).not.toHaveJSProperty('naturalWidth', 0)

  findPost(1).content = `尺码<M>\n\n和<L>都有<img src="${bicycle}" width="700">`
  await post.open('life_id=1')
  await expect(words).toHaveJSProperty('innerText', '尺码<M>\n\n和<L>都有')
  await expect(picture, 'no taller than the screen').toHaveJSProperty('offsetHeight', 667)
})

test('a lost first load offers a retry; a refused one is read and closes its own page', async ({
  page,
  app,
}) => {
  const post = postOn(page, app)
  await app.dropNext(DETAIL)
  await app.open(`${POST_PAGE}?life_id=4`)
  await post.tap('重新加载')
  await expect(app.top).toContainText('慢撒气')

  await app.open(`${POST_PAGE}?life_id=999`)
  await expect(app.toast).toHaveText('帖子不存在或已删除')
  await expect(app.top).toContainText('慢撒气')
  await expect(pagesOn(page)).toHaveCount(1)
})

test('a post opens from a list, and shows what was done elsewhere when the reader comes back', async ({
  page,
  app,
}) => {
  const post = postOn(page, app)
  const told = await app.installHost()
  await app.signIn(members()[1])
  await app.open('/lifes/pages/postslist/postslist?tittxt=全部')
  await app.top.getByText('今天湖滨公园的晚霞').tap()
  await post.tap('QQ')
  expect(await told()).toContainEqual([
    'AppShare',
    expect.any(String),
    expect.arrayContaining(['随手拍', 'qq']),
  ])
  await post.tap('第2张图片')
  await expect(page.getByText('2 / 3')).toBeVisible()
  await page.goBack()

  await post.tap('随手拍')
  await expect(page).toHaveURL(/postslist\?tittxt=[^&]+&cate_id=1&from=life$/)
  setTie(members()[1], 'follows', 11, true)
  findPost(1).comments = []
  const release = await app.holdNext('life/life/detail')
  await page.goBack()
  await post.tap('点赞')
  await expect(app.toast).toHaveText('点赞成功')
  release()
  await expect(post.button('已关注')).toBeVisible()
  await expect(post.comments).toHaveCount(10)
  await expect(post.button('点赞')).toHaveAttribute('aria-pressed', 'true')
})

test('only the post that has just been published invites a red packet', async ({ page, app }) => {
  const post = postOn(page, app)
  await app.signIn()
  await post.open('life_id=4')
  await openComposer(app, '随手拍')
  await description(app).fill('第一场雪')
  await post.button('发布').tap()
  await expect(post.dialog('帖子发布成功！')).toBeVisible()
  await page.goBack()
  await expect(post.dialog('帖子发布成功！')).toBeHidden()
  await expect(app.top).toContainText('第一场雪')
  await page.goBack()
  await expect(app.top).toContainText('慢撒气')
  await expect(app.top).not.toContainText('帖子发布成功！')
})

test('second-hand goods: the header, following, collecting and sharing', async ({ page, app }) => {
  const post = postOn(page, app)
  const reader = members()[1]
  const told = await app.installHost()
  await app.signIn(reader)
  await post.open('life_id=51')
  const header = app.top.getByRole('heading', { name: '详情' })
  await expect(app.top).toContainText('2/3')
  await expect(header).toBeHidden()
  await post.scrollToEnd()
  await expect(header).toBeInViewport()

  await post.tap('+关注')
  await post.tap('已关注')
  expect(isTied(reader, 'follows', 20)).toBe(true)
  await post.agree('确定取消关注吗')
  await expect(post.button('+关注')).toBeVisible()
  await post.tap('收藏')
  await expect(post.button('收藏')).toHaveAttribute('aria-pressed', 'true')
  expect([isTied(reader, 'follows', 20), isTied(reader, 'collects post', 51)]).toEqual([false, true])

  await post.tap('分享')
  await post.tap('朋友圈')
  await expect(post.dialog('分享')).toBeHidden()
  const { content, photos } = findPost(51)
  const shared = [content, expect.stringContaining('life_id=51'), '出行代步', photos[0], 'WXSenceTimeline']
  expect(await told()).toContainEqual(['AppShare', expect.any(String), shared])

  const [, , [, link]] = (await told()).at(-1) as [string, string, string[]]
  await page.goto(link!)
  await expect(app.top).toContainText(content)
})

test('a post that does not say so has been neither liked nor collected', async ({ page, app }) => {
  const post = postOn(page, app)
  await app.signIn()
  const detail = { life_id: 4, from: 'life', content: '慢撒气', is_zan: null }
  await app.answerNext(DETAIL, { error: '0', data: { detail } })
  await post.open('life_id=4')
  await post.tap('点赞')
  await expect(app.toast).toHaveText('点赞成功')
  await post.tap('收藏')
  await expect(app.toast).toHaveText('收藏成功')
})

test('a job: no call without a number, and one greeting before the chat', async ({ page, app }) => {
  const post = postOn(page, app)
  findPost(32).mobile = ''
  await app.signIn()
  await post.open('life_id=32')
  await expect(app.top.getByRole('strong')).toHaveText('面议')
  await post.tap('打电话')
  await expect(app.toast).toHaveText('当前号码暂不支持拨打')
  await post.tap('+关注')
  await expect(app.top.getByRole('group', { name: '联系发布者' })).not.toContainText('关注')

  await post.tap('在线聊')
  const greeting = '您好，我对您的“平面设计师”感兴趣，可以聊聊吗？'
  await expect
    .poll(() =>
      messages()
        .filter(({ content }) => content === greeting)
        .map(({ to }) => to.uid),
    )
    .toEqual([16])
  await expect(page).toHaveTitle('与云杉小周的聊天')
})

test('a reader signs up for an event, and its author sees the entry', async ({ page, app }) => {
  const post = postOn(page, app)
  const [author, reader] = members()
  await app.signIn(reader)
  await post.open('life_id=62')
  await post.tap('我要报名')
  await app.top.getByPlaceholder('姓名').fill('老周')
  await post.tap('提交申请')
  await expect(app.toast).toHaveText('请填写正确的手机号')
  await post.tapOutside()
  await post.tap('我要报名')
  await app.top.getByPlaceholder('电话').fill('13912345678')
  await post.tap('提交申请')

  const saved = page.waitForEvent('download')
  await post.tap('点击保存图片')
  await saved
  await expect(app.toast).toHaveText('已开始下载')
  await post.tap('关闭')
  await expect(post.button('您已报名该活动')).toBeDisabled()
  expect(findPost(62).signUps.at(-1)).toMatchObject({ member: reader, name: '老周' })

  await page.evaluate(token => (localStorage.cuntoken = token), openSession(author))
  await page.reload()
  await post.tap('收藏')
  await expect(app.toast).toHaveText('不可以收藏自己的帖子嗷')
  await expect(post.button('举报')).toBeHidden()
  await post.tap('12人报名')
  const entries = post.dialog('报名信息').getByRole('listitem')
  await expect(entries).toHaveCount(12)
  await expect(entries.first()).toHaveText('周远山13912345678刚刚')

  // A sign-up between two pages pushes one entry on to the second.
  await post.tap('关闭')
  const answer = (...ids: number[]) => {
    const items = ids.map(log_id => ({ log_id, nickname: `第${log_id}位` }))
    return app.answerNext('life/life/sign_log', { error: '0', data: { items } })
  }
  await answer(2, 1)
  await answer(2)
  await post.tap('12人报名')
  await expect(entries).toHaveText(['第2位', '第1位'])
})

test('a sign-up that is answered late shows its code alone', async ({ page, app }) => {
  const post = postOn(page, app)
  await app.signIn(members()[1])
  delete findPost(61).closes // Its author need not set a deadline.
  await post.open('life_id=61')
  await post.tap('我要报名')
  await app.top.getByPlaceholder('姓名').fill('老周')
  await app.top.getByPlaceholder('电话').fill('13912345678')
  const release = await app.holdNext('life/life/sign')
  await post.tap('提交申请')
  await post.tap('关闭')
  await post.comments.getByRole('button', { name: /\d回复/ }).tap()
  await expect(post.dialog('回复')).toBeVisible()
  release()
  await expect(post.dialog('群二维码')).toBeVisible()
  await post.tapOutside()
  await expect(app.top.getByRole('dialog')).toHaveCount(0)
})

test('a report needs a reason, is sent once, and closes one page', async ({ page, app }) => {
  const post = postOn(page, app)
  const choose = (name: string) => app.top.getByRole('radio', { name }).tap()
  await app.signIn()
  await post.open('life_id=4')
  await post.tap('举报')
  await post.tap('立即举报')
  await expect(app.toast).toHaveText('选项为空，无法举报')
  await choose('其他')
  await post.tap('立即举报')
  await expect(app.toast).toHaveText('选择 "其他" 需要必填理由')
  await app.top.getByRole('textbox').fill('重复发帖')
  await post.button('立即举报').dblclick()
  await expect(app.top).toContainText('慢撒气')
  expect(app.sent('life/life/report')).toHaveLength(1)

  await post.tap('举报')
  await choose('垃圾营销')
  await app.answerNext('life/life/report', {})
  await post.tap('立即举报')
  await expect(app.toast).toHaveText('网络请求错误')
  await post.tap('立即举报')
  await expect(app.toast).toHaveText('您已经举报过该帖子了')
  await expect(app.top).toContainText('慢撒气')
  expect(reports()).toEqual([{ uid: 1, postId: 4, reason: '重复发帖' }])
})

test('the video page plays what its address names, and rests while it is covered', async ({ page, app }) => {
  await app.open(`${POST_PAGE}?life_id=4&isBackHome=1`)
  await postOn(page, app).tap('回到首页')
  await expect(pagesOn(page)).toHaveCount(2)
  await app.open('/lifes/pages/postdetails/video?video=%2Fvideos%2Fsamples%2F2.webm')
  const video = page.locator('video')
  await expect.poll(() => video.evaluate((player: HTMLVideoElement) => player.currentTime)).toBeGreaterThan(0)
  await video.evaluate((player: HTMLVideoElement) => Object.assign(player, { loop: true }).play())
  await app.open(`${POST_PAGE}?life_id=4`)
  await expect(video).toHaveJSProperty('paused', true)
})
