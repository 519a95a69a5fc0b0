// Nothing is spent, and no account changed, in the name of somebody who has signed in since, unless they say so.
import type { Page } from '@playwright/test'
import { members, openSession, sessions } from '../../demo/members'
import type { Endpoint } from '../../src/service/endpoints'
import { button, tapWith } from '../setup/buttons'
import { coveringHost } from '../setup/host'
import { answerQuestion, OTHER_MEMBER } from '../setup/payment'
import { signInByCode } from '../setup/sms'
import { appIn, expect, test, type App } from '../setup/test'

const WITHDRAWAL = 'client/member/money/apply'

const balances = () => members().map(member => member.balance)
const withdraw = (app: App) => button(app, '确认提现').tap()

/** The first member's card and 7 yuan. */
async function fillIn(app: App) {
  await app.signIn()
  await app.open('/pages/minepack/withdraw')
  await expect(app.top.getByPlaceholder('可提现金额20元')).toBeVisible()
  await app.top.getByLabel('收款账号').fill('6222 0001')
  await app.top.getByLabel('提现金额').fill('7')
}

test('another member who signs in at the sending does not pay for it unasked', async ({ page, app }) => {
  const host = await coveringHost(page)
  await fillIn(app)
  const before = balances()
  sessions().clear()
  await withdraw(app)
  const { id } = await host.opens('AppLogin')
  await host.answer(id, 'success', openSession(members()[1]))
  await host.close()
  await answerQuestion(page, OTHER_MEMBER, '取消')
  await expect(app.top.getByPlaceholder('可提现金额500元')).toHaveValue('7')
  expect([balances(), app.sent(WITHDRAWAL).length]).toEqual([before, 1])

  await withdraw(app)
  await answerQuestion(page, OTHER_MEMBER, '确认')
  await expect(app.top).toContainText('提现申请已提交')
  expect(members()[1].balance).toBe(493_00)
})

test('whoever has gone on by the time of the sign-in is not asked about the page before', async ({
  page,
  app,
}) => {
  const host = await coveringHost(page)
  await fillIn(app)
  const before = balances()
  sessions().clear()
  const release = await app.holdNext(WITHDRAWAL)
  await withdraw(app)
  await expect.poll(() => app.sent(WITHDRAWAL)).toHaveLength(1)
  await app.open('/pages/partner/recruit')
  await expect(app.top.getByPlaceholder('您的姓名')).toBeVisible()
  release()
  const { id } = await host.opens('AppLogin')
  await host.answer(id, 'success', openSession(members()[0]))
  await host.close()
  await expect(app.toast).toHaveText('刚才的操作没有提交')
  await expect(page.getByRole('alertdialog')).toHaveCount(0)
  expect([balances(), app.sent(WITHDRAWAL).length]).toEqual([before, 1])
})

test('another member who signs in at a reward’s withdrawal sees none of its earnings', async ({
  page,
  app,
}) => {
  const host = await coveringHost(page)
  await app.signIn()
  await app.open('/pages/minecenter/moneyreward')
  await expect(app.top).toContainText('分享店铺，好友下单')
  await button(app, '我要提现').tap()
  await app.top.getByLabel('提现金额').fill('7')
  sessions().clear()
  await button(app, '立即提现').tap()
  const { id } = await host.opens('AppLogin')
  await host.answer(id, 'success', openSession(members()[1]))
  await host.close()
  await app.dropNext('client/member/reward/index')
  await answerQuestion(page, OTHER_MEMBER, '取消')
  await expect(app.top).not.toContainText('分享店铺，好友下单')
})

test('whoever declines to sign in is asked only once somebody has', async ({ page, app }) => {
  const host = await coveringHost(page)
  await fillIn(app)
  const before = balances()
  sessions().clear()
  await withdraw(app)
  const declined = await host.opens('AppLogin')
  await host.answer(declined.id, 'error', '登录已取消')
  await host.close()
  await expect(app.toast).toHaveText('登录已取消')
  await withdraw(app)
  const { id } = await host.opens('AppLogin', 2)
  await host.answer(id, 'success', openSession(members()[1]))
  await host.close()
  await answerQuestion(page, OTHER_MEMBER, '取消')
  expect(balances()).toEqual(before)
})

async function signInWithHost(page: Page) {
  const host = await coveringHost(page)
  return async () => {
    const { id } = await host.opens('AppLogin')
    await host.answer(id, 'success', openSession(members()[0]))
    await host.close()
  }
}

const signInByTyping = async (page: Page) => async () => {
  const sheet = page.getByRole('dialog', { name: '登录' })
  await sheet.getByLabel('手机号').fill(members()[0].mobile)
  await sheet.getByLabel('密码').fill('123456')
  await button(sheet, '登录').tap()
}

async function signInWithCode(page: Page) {
  // A server may send codes whatever the session is.
  await page.route(/sendsms/, route =>
    route.continue({ postData: route.request().postData()!.replace('TOKEN=ended', 'TOKEN=') }),
  )
  return () => signInByCode(page, members()[0].mobile)
}

for (const [way, prepare] of [
  ['in the host', signInWithHost],
  ['by typing', signInByTyping],
  ['by an SMS code', signInWithCode],
] as const) {
  test(`nobody is asked whose session had ended before the page was opened, and who signs in ${way}`, async ({
    page,
    app,
  }) => {
    await page.addInitScript(() => (localStorage.cuntoken ??= 'ended'))
    const signIn = await prepare(page)
    await app.open('/pages/minepack/withdraw')
    await signIn()
    await expect(app.top.getByPlaceholder('可提现金额20元')).toBeVisible()
    await app.top.getByLabel('收款账号').fill('6222 0001')
    await app.top.getByLabel('提现金额').fill('7')
    await withdraw(app)
    await expect(app.top).toContainText('提现申请已提交')
  })
}

/** In a browser tab of their own, one member signs out and another signs in. */
async function changeMembers(tab: Page) {
  const app = appIn(tab)
  await app.open('/pages/minecenter/userinfo')
  await button(app, '退出当前帐号').tap()
  await app.top.getByLabel('手机号').fill(members()[1].mobile)
  await app.top.getByLabel('密码', { exact: true }).fill('123456')
  await button(app, '登录').tap()
  await expect(tab).toHaveURL(/minecenter\/minecenter$/)
}

test('a form that was filled in before another tab changed members is not paid for unasked', async ({
  page,
  app,
  context,
}) => {
  await fillIn(app)
  const before = balances()
  await changeMembers(await context.newPage())
  await page.bringToFront()
  await withdraw(app)
  await answerQuestion(page, OTHER_MEMBER, '取消')
  await expect(app.top.getByPlaceholder('可提现金额500元')).toBeVisible()
  expect([balances(), app.sent(WITHDRAWAL)]).toEqual([before, []])
})

/** Up to the tap that changes an account, each with the call that it would send. */
const CHANGES: [Endpoint, string, string, (app: App, page: Page) => Promise<unknown>][] = [
  [
    'magic/sendsms',
    '下一步',
    '/pages/minecenter/updatephone',
    app => app.top.getByLabel('新手机号').fill('13912345678'),
  ],
  [
    'client/member/updatename',
    '完成',
    '/pages/minecenter/updatename',
    app => app.top.getByLabel('昵称', { exact: true }).fill('小鱼'),
  ],
  ['client/member/nobindweixin', '是', '/pages/minecenter/userinfo', app => tapWith(app, '微信 已绑定')],
  [
    'life/message/send',
    '发送',
    '/lifes/pages/message/Chat?uid=2',
    app => app.top.getByRole('textbox').fill('钥匙在花盆下面'),
  ],
]

for (const [endpoint, name, route, prepare] of CHANGES) {
  test(`${endpoint} does not go out in the name of another member who signs in at its tap`, async ({
    page,
    app,
  }) => {
    const host = await coveringHost(page)
    await app.signIn()
    await app.open(route)
    await prepare(app, page)
    sessions().clear()
    await button(page, name).tap()
    const { id } = await host.opens('AppLogin')
    await host.answer(id, 'success', openSession(members()[1]))
    await host.close()
    await answerQuestion(page, OTHER_MEMBER, '取消')
    expect(app.sent(endpoint)).toHaveLength(1)
  })
}
