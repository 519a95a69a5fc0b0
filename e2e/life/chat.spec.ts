import type { Page } from '@playwright/test'
import { between, deliver } from '../../demo/life/mailbox'
import { findMember, members, openSession, sessions } from '../../demo/members'
import { button } from '../setup/buttons'
import { coveringHost } from '../setup/host'
import { answerQuestion, OTHER_MEMBER } from '../setup/payment'
import { appIn, expect, test, type App } from '../setup/test'
import { drag } from '../setup/touch'

const CHAT = '/lifes/pages/message/Chat'
const [HISTORY, POLL, SEND] = [
  'life/message/message',
  'life/message/get_message',
  'life/message/send',
] as const

function chatOn(page: Page, app: App) {
  const list = app.top.getByRole('log')
  const field = app.top.getByPlaceholder('请文明用语...')
  const bubbles = list.getByRole('paragraph')
  return {
    list,
    field,
    bubbles,
    last: bubbles.last(),
    async send(words: string) {
      await field.fill(words)
      await button(app.top, '发送').tap()
    },
    aMinutePasses: () => page.clock.fastForward(60_000),
    /** From a little below the top, as a finger would. */
    async scrollToTop() {
      await list.evaluate(async area => {
        area.scrollTo(0, area.scrollTop > 50 ? 40 : 60)
        await new Promise(resolve => area.addEventListener('scroll', resolve, { once: true }))
        area.scrollTo(0, 0)
      })
    },
  }
}

test('two members write to each other, and each message shows once and in order', async ({
  page,
  app,
  browser,
}) => {
  test.slow()
  const [xiaoman, yuanshan] = members()
  const thread = () => between(xiaoman, yuanshan).map(({ content }) => content)
  const otherPage = await (await browser.newContext()).newPage()
  const other = appIn(otherPage)
  const hers = chatOn(page, app)
  const his = chatOn(otherPage, other)
  await Promise.all([page.clock.install(), otherPage.clock.install(), app.signIn(), other.signIn(yuanshan)])

  await app.open(`${CHAT}?uid=2`)
  await expect(page).toHaveTitle('与周远山的聊天')
  await expect(hers.bubbles).toHaveText(thread().slice(-15))
  await expect(hers.last).toBeInViewport()
  await other.open('/lifes/pages/userhome/userhome?uid=1')
  await expect(other.top.getByText('林小满').first()).toBeVisible()
  await button(other.top, '聊天').tap()

  await test.step('a send while a poll is unanswered', async () => {
    await his.send('出发了吗？')
    await expect(his.last).toHaveText('出发了吗？')
    const release = await app.holdNext(POLL)
    await hers.aMinutePasses()
    await expect.poll(() => app.sent(POLL)).toHaveLength(1)
    await hers.send(' 马上 ')
    await expect(hers.field).toHaveValue('')
    expect(app.sent(POLL)).toHaveLength(1)
    release()
    await expect(hers.bubbles).toHaveText(thread().slice(-17))
    expect(thread().slice(-2)).toEqual(['出发了吗？', ' 马上 '])
  })

  await test.step('a double tap sends once, and what is typed meanwhile stays', async () => {
    const release = await app.holdNext(SEND)
    await hers.send('等我五分钟')
    await button(app.top, '发送').tap()
    await hers.field.pressSequentially('到了')
    release()
    await expect(hers.last).toHaveText('等我五分钟')
    await expect(hers.field).toHaveValue('到了')
    expect(app.sent(SEND)).toHaveLength(2)
  })

  await test.step('a lost send shows if it has arrived, and polling goes on', async () => {
    await app.loseNext(SEND)
    await hers.send('到了')
    await expect(hers.last).toHaveText('到了')
    await his.send('看到你了')
    await expect(his.last).toHaveText('看到你了')
    await expect(his.bubbles).toHaveText(thread().slice(-20))
    await hers.aMinutePasses()
    await expect(hers.last).toHaveText('看到你了')
    await expect(hers.last).toBeInViewport()
  })

  await test.step('older pages repeat nothing and leave the view still', async () => {
    await app.dropNext(HISTORY)
    await hers.scrollToTop()
    await expect.poll(() => app.sent(HISTORY)).toHaveLength(2)
    await expect(page.getByText('加载中...')).toBeHidden()

    const release = await app.holdNext(HISTORY)
    await hers.scrollToTop()
    await expect.poll(() => app.sent(HISTORY).map(({ page }) => page)).toEqual([1, 2, 2])
    const top = hers.list.getByText(thread().at(-20)!, { exact: true })
    const before = (await top.boundingBox())!.y
    release()
    await expect(hers.bubbles).toHaveText(thread().slice(-30))
    expect(Math.abs((await top.boundingBox())!.y - before)).toBeLessThan(1.5)

    await hers.scrollToTop()
    await expect(hers.bubbles).toHaveText(thread())
    await hers.scrollToTop()
    await expect(app.toast).toHaveText('没有更多消息了~')
  })
  await otherPage.context().close()
})

test('an older page that new messages have filled is passed over', async ({ page, app }) => {
  const chat = chatOn(page, app)
  const [me, other] = members()
  await app.signIn()
  await app.open(`${CHAT}?uid=2`)
  await expect(chat.bubbles).toHaveCount(15)
  for (let photo = 1; photo < 20; photo++) deliver(other, me, `第${photo}张`)
  await chat.send('收到')
  await expect(chat.bubbles).toHaveCount(35)
  await chat.scrollToTop()
  await expect(chat.bubbles).toHaveText(
    between(me, other)
      .slice(-45)
      .map(({ content }) => content),
  )
})

test('nothing polls from a covered or closed chat, though an answer comes late', async ({ page, app }) => {
  const chat = chatOn(page, app)
  await page.clock.install()
  await app.signIn()
  await app.open('/lifes/pages/message/message')
  await button(app.top, /豆豆妈/).tap()
  await chat.send('\u3000 ')
  await expect(app.toast).toHaveText('输入内容不能为空')

  async function sendAnd(leave: () => Promise<unknown>) {
    const release = await app.holdNext(SEND)
    await chat.send('七点见')
    await leave()
    await expect(chat.list).toBeHidden()
    const polls = app.sent(POLL).length
    const answered = page.waitForResponse(response => decodeURIComponent(response.url()).includes(SEND))
    release()
    await (await answered).finished()
    await page.clock.runFor(130_000)
    expect(app.sent(POLL)).toHaveLength(polls)
  }

  await sendAnd(() => button(app.top, '对方的主页').last().tap())
  await page.goBack()
  await expect(chat.bubbles.nth(4)).toHaveText('七点见')
  // The neighbour's answer comes by a poll, also after one whose answer has no news and names no message.
  await app.answerNext(POLL, { error: '0', data: { items: [], last_msg_id: 0 } })
  await chat.aMinutePasses()
  await chat.aMinutePasses()
  await expect(chat.bubbles).toHaveCount(6)
  await sendAnd(() => page.goBack())
})

test('a chat whose first page is lost still takes messages, and loads again when asked', async ({
  page,
  app,
}) => {
  const chat = chatOn(page, app)
  await page.clock.install()
  await app.signIn()
  await app.dropNext(HISTORY)
  await app.open(`${CHAT}?uid=17`)
  await expect(chat.field).toBeVisible()
  await expect(page).toHaveTitle('与某某的聊天')
  await app.answerNext(POLL, { error: '211' })
  await chat.aMinutePasses()
  await expect.poll(() => app.sent(POLL)).toEqual([{ to_uid: '17', last_msg_id: '' }])
  await button(app.top, /重新加载/).tap()
  await expect(chat.bubbles.first()).toHaveText(between(findMember(1), findMember(17))[0]!.content)
})

test('a chat too short to scroll is pulled for its first page and for older ones', async ({ page, app }) => {
  const chat = chatOn(page, app)
  const thread = between(findMember(1), findMember(2)).map(({ content }) => content)
  const pull = () => drag(page, { x: 180, y: 300 }, { x: 0, y: 120 })
  await page.setViewportSize({ width: 375, height: 2400 })
  await app.signIn()
  await app.dropNext(HISTORY)
  await app.open(`${CHAT}?uid=2`)
  await expect(chat.field).toBeVisible()
  await pull()
  await expect(chat.bubbles).toHaveCount(15)
  await chat.send('在吗')
  await expect(chat.bubbles).toHaveText([...thread.slice(-15), '在吗'])
  // Held, or the same pull would scroll on through the page that it has brought.
  const release = await app.holdNext(HISTORY)
  await pull()
  release()
  await expect(chat.bubbles).toHaveText([...thread.slice(-29), '在吗'])
})

test('whoever declines to sign in is asked again only when they act', async ({ page, app }) => {
  const chat = chatOn(page, app)
  const signIn = page.getByRole('dialog', { name: '登录' })
  async function declineAndWait() {
    await button(signIn, '关闭').tap()
    await expect(signIn).toBeHidden()
    for (let minutes = 0; minutes < 3; minutes++) await chat.aMinutePasses()
    await expect(signIn).toBeHidden()
  }
  await page.clock.install()
  await app.open(`${CHAT}?uid=2`)
  await declineAndWait()
  await chat.send('在吗')
  await declineAndWait()
  await expect(chat.field).toHaveValue('在吗')

  await button(app.top, /重新加载/).tap()
  await button(signIn, '登录').tap()
  await expect(chat.bubbles).toHaveCount(15)
  sessions().clear()
  await chat.aMinutePasses()
  await declineAndWait()
})

test('words that are being written outlast the session, and a sign-in that is declined', async ({
  page,
  app,
}) => {
  const chat = chatOn(page, app)
  await page.clock.install()
  const host = await coveringHost(page)
  await app.signIn()
  await app.open(`${CHAT}?uid=2`)
  await expect(chat.bubbles).toHaveCount(15)
  await chat.field.fill('我先去')
  /** The host's sign-in comes up after a pause in which the notice is read. */
  async function signInOpens(times: number) {
    await page.waitForResponse(response => response.url().includes('message'))
    await expect(app.toast).toBeVisible()
    await page.clock.runFor(1500)
    return host.opens('AppLogin', times)
  }

  sessions().clear()
  await chat.aMinutePasses()
  const first = await signInOpens(1)
  await host.answer(first.id, 'success', openSession(members()[0]))
  const release = await app.holdNext(HISTORY)
  await host.close()
  await expect(chat.last).toBeInViewport()
  await expect(chat.field).toBeFocused()
  await chat.field.pressSequentially('占座')
  release()
  await expect(page.getByText('加载中...')).toBeHidden()
  await expect(chat.field).toBeFocused()

  sessions().clear()
  await button(app.top, '发送').tap()
  await answerQuestion(page, OTHER_MEMBER, '确认')
  const second = await signInOpens(2)
  await host.close()
  await host.answer(second.id, 'error', '登录已取消')
  await expect(app.toast).toHaveText('登录已取消')
  await expect(chat.field).toHaveValue('我先去占座')
  await expect(chat.bubbles).toHaveCount(15)
})

test('the newest messages stay in sight over the keyboard, and a late second tap says nothing', async ({
  page,
  app,
}) => {
  const chat = chatOn(page, app)
  await app.signIn()
  await app.open(`${CHAT}?uid=2`)
  await expect(chat.last).toBeInViewport({ ratio: 1 })
  /** The keyboard comes and goes in steps, and the page with it. */
  const resize = (height: string) =>
    page.evaluate(async height => {
      await document.body.animate({ height }, { duration: 300, fill: 'forwards' }).finished
    }, height)
  await resize('380px')
  await expect(chat.last).toBeInViewport({ ratio: 1 })
  await chat.send('在吗')
  await expect(chat.last).toHaveText('在吗')
  await button(app.top, '发送').tap()
  await resize('100%')
  await expect(chat.last).toBeInViewport({ ratio: 1 })
  expect(await app.toast.isVisible()).toBe(false)
})
