import type { Page } from '@playwright/test'
import { sendCode, smsTo } from '../../demo/account/sms'
import { members, openSession, sessions } from '../../demo/members'
import { freshPhone } from '../city/visits'
import { button } from '../setup/buttons'
import { askForCode, captchaDialog, signInByCode, solveCaptcha } from '../setup/sms'
import { expect, test, type App } from '../setup/test'
import { lookFirst } from '../setup/touch'

const LOGIN = 'client/passport/login'
const MOBILE = '13800000001'
const CODE_PAGE = `/pages/mine/verificationCode?mobile=${MOBILE}`

const field = (app: App, label: string) => app.top.getByLabel(label, { exact: true })
const whoIsIn = async (page: Page) => sessions().get(await page.evaluate(() => localStorage.cuntoken))?.uid

test('a password signs in once the form is whole and right, and only once', async ({ page, app }) => {
  await app.open('/pages/mine/login')
  await field(app, '手机号').fill(MOBILE)
  await button(app, '登录').tap()
  await field(app, '密码').fill('12345')
  await button(app, '登录').tap()
  await expect(app.toast).toHaveText('手机号或密码不正确')

  await button(app, '显示密码').tap()
  await expect(field(app, '密码')).toHaveAttribute('type', 'text')
  await expect(field(app, '密码')).toHaveValue('12345')
  await app.answerNext(LOGIN, { error: '0' })
  await button(app, '登录').tap()
  await expect(app.toast).toHaveText('网络请求错误')
  expect(await page.evaluate(() => localStorage.cuntoken)).toBeUndefined()

  await field(app, '密码').fill('123456')
  const release = await app.holdNext(LOGIN)
  await button(app, '登录').tap()
  await button(app, '登录').tap()
  release()
  await expect(page).toHaveURL(/minecenter\/minecenter$/)
  expect(await whoIsIn(page)).toBe(1)
  expect(app.sent(LOGIN).map(form => form.passwd)).toEqual(['12345', '12345', '123456'])
})

test('a late answer does not put the phone into the account that was tried first', async ({ page, app }) => {
  const signIn = async (mobile: string) => {
    await app.open('/pages/mine/login')
    await field(app, '手机号').fill(mobile)
    await field(app, '密码').fill('123456')
    await button(app, '登录').tap()
  }
  const release = await app.holdNext(LOGIN)
  await signIn(MOBILE)
  await page.goBack()
  await lookFirst(page)
  await signIn('13800000002')
  await expect(page).toHaveURL(/minecenter\/minecenter$/)
  const isAnswered = page.waitForResponse(response => response.url().includes(LOGIN))
  release()
  await isAnswered
  expect(await whoIsIn(page)).toBe(2)

  // The newest sign-in counts, and whoever has left it reads so.
  const releaseNewest = await app.holdNext(LOGIN)
  await signIn(MOBILE)
  await page.goBack()
  await expect(app.top).toContainText('周远山')
  releaseNewest()
  await expect(app.top).toContainText('林小满')
})

test('the form signs in also while an ended session is stored', async ({ page, app }) => {
  await page.addInitScript(() => (localStorage.cuntoken ??= 'ended'))
  await app.open('/pages/mine/login')
  await field(app, '手机号').fill(MOBILE)
  await field(app, '密码').fill('123456')
  await button(app, '登录').tap()
  await expect(page).toHaveURL(/minecenter\/minecenter$/)
  expect(await whoIsIn(page)).toBe(1)
})

async function signInAsOffered(page: Page) {
  const form = page.getByRole('dialog', { name: '登录' })
  await expect(form.getByLabel('手机号')).toHaveValue(MOBILE)
  await form.getByRole('button', { name: '登录' }).tap()
}

for (const [way, signIn] of [
  ['with the password', signInAsOffered],
  ['by an SMS code', signInByCode],
] as const)
  test(`whoever signs in again ${way} after the session has ended is shown as a member`, async ({
    page,
    app,
  }) => {
    await app.signIn()
    await app.open('/pages/minecenter/minecenter')
    sessions().clear()
    await page.reload()
    await signIn(page, MOBILE)
    await expect(app.top).toContainText('小满')
    await page.waitForTimeout(500)
    await expect(app.top).toContainText('小满')
  })

for (const [route, hers] of [
  ['/lifes/pages/message/Chat?uid=12', '明早降温'],
  ['/lifes/pages/mine/mines', '九成新通勤自行车'],
  ['/pages/minepack/jifen', '860'],
  ['/waimai/pages/order/tjorder?shop_id=1', '3栋502室'],
] as const)
  test(`what one member has loaded is not left to the next: ${route}`, async ({ page, app }) => {
    await page.addInitScript(freshPhone())
    await app.open(route)
    await expect(app.top).toContainText(hers)
    await page.route(/api\.php/, call => call.fulfill({ json: { error: '500', message: '系统繁忙' } }))
    await page.evaluate(token => {
      localStorage.cuntoken = token
      document.dispatchEvent(new Event('visibilitychange'))
    }, openSession(members()[1]))
    await expect(app.top).not.toContainText(hers)
  })

test('a password does not outlast the page that opens over it', async ({ page, app }) => {
  await app.open('/pages/mine/login')
  await field(app, '手机号').fill(MOBILE)
  await field(app, '密码').fill('123456')
  await button(app, '验证码登录').tap()
  await expect(app.top).toContainText('欢迎登录Brivano')
  await page.goBack()
  await expect(field(app, '手机号')).toHaveValue(MOBILE)
  await expect(field(app, '密码')).toHaveValue('')
})

test('an empty, a wrong and a cancelled captcha each leave another try', async ({ page, app }) => {
  const dialog = captchaDialog(page)
  const entry = dialog.getByRole('textbox')
  const picture = dialog.locator('img')
  const inDialog = (name: string) => dialog.getByRole('button', { name }).tap()
  await page.route(/magic\/verify/, route => route.abort(), { times: 1 })
  await app.open(`${CODE_PAGE}&sms_code=1`)
  await expect(entry).toBeFocused()
  await expect(picture).toBeHidden()
  await inDialog('换一张图片')
  await expect(picture).toBeVisible()
  await inDialog('确定')
  await expect(app.toast).toHaveText('请输入图形验证码')
  expect(app.sent('magic/sendsms')).toEqual([])

  const first = (await picture.getAttribute('src'))!
  await entry.fill('nope')
  await inDialog('确定')
  await expect(app.toast).toHaveText('图形验证码不正确')
  await expect(picture).toHaveAttribute('src', first)
  await inDialog('换一张图片')
  await expect(picture).not.toHaveAttribute('src', first)
  await expect(entry).toHaveValue('nope')

  await inDialog('取消')
  await expect(field(app, '验证码')).toBeFocused()
  await button(app, '重新获取').tap()
  await expect(entry).toHaveValue('')
  expect(smsTo(MOBILE)).toEqual([])
  await solveCaptcha(page, MOBILE)
  await expect(app.top).toContainText('秒后重新获取验证码')
  await expect(field(app, '验证码')).toBeFocused()
})

test('the second half of a double tap does not close the captcha; a later tap beside it does', async ({
  page,
  app,
}) => {
  await page.clock.install()
  await app.open('/pages/mine/forgetpassword')
  await field(app, '手机号').fill(MOBILE)
  await page.clock.pauseAt(Date.now() + 60_000)
  const { x, y } = (await button(app, '发送验证码').boundingBox())!
  const tapThere = () => page.touchscreen.tap(x + 5, y + 5)
  await tapThere()
  await expect(captchaDialog(page)).toBeVisible()
  await page.clock.runFor(400)
  await tapThere()
  await expect(captchaDialog(page)).toBeVisible()
  await page.clock.runFor(600)
  await tapThere()
  await expect(captchaDialog(page)).toBeHidden()
})

test('the boxes take digits only, and empty after a wrong code or a lost answer', async ({ page, app }) => {
  await page.clock.install()
  sendCode(MOBILE)
  await app.open(`${CODE_PAGE}&sms_code=0`)
  const entry = field(app, '验证码')
  await expect(entry).toBeFocused()
  await page.keyboard.type('01a2')
  await expect(entry).toHaveValue('012')
  await entry.tap({ position: { x: 5, y: 5 } })

  const release = await app.holdNext(LOGIN)
  await page.keyboard.type('3456')
  await expect(entry).toHaveValue('012345')
  release()
  await expect(app.toast).toHaveText('短信验证码不正确')
  await expect(entry).toHaveValue('')

  await app.loseNext(LOGIN)
  await page.keyboard.type(smsTo(MOBILE)[0]!.code)
  await expect(app.toast).toHaveText('网络请求错误')
  await expect(entry).toHaveValue('')

  await page.clock.fastForward(60_000)
  const code = await askForCode(button(app, '重新获取'), MOBILE)
  await expect(app.toast).toHaveText('验证码发送成功')
  await entry.fill(`验证码 ${code.slice(0, 3)} ${code.slice(3)}`)
  await expect(page).toHaveURL(/minecenter\/minecenter$/)
  expect(app.sent(LOGIN)).toHaveLength(3)
})

test('a forgotten password is replaced, while the send control counts down', async ({ page, app }) => {
  await page.addInitScript(() => (localStorage.cuntoken ??= 'ended'))
  await page.clock.install()
  await app.open('/pages/mine/login')
  await button(app, '忘记密码').tap()
  await button(app, '发送验证码').tap()
  await expect(app.toast).toHaveText('手机号码格式不正确')

  await field(app, '手机号').fill(MOBILE)
  await page.clock.pauseAt(Date.now() + 120_000)
  const code = await askForCode(button(app, '发送验证码'), MOBILE)
  await expect(button(app, '发送验证码')).toBeDisabled()
  await page.clock.runFor(1000)
  await expect(button(app, '60s后重试')).toBeDisabled()
  await page.clock.runFor(51_000)
  await expect(button(app, '09s后重试')).toBeDisabled()
  await page.clock.runFor(9000)
  await expect(button(app, '发送验证码')).toBeEnabled()
  await page.clock.resume()

  await field(app, '验证码').fill(code)
  await button(app, '确定').tap()
  await field(app, '新密码').fill('a new one')
  await button(app, '确定').tap()
  await expect(page).toHaveURL(/mine\/login$/)
  expect(app.sent('client/passport/forgot')).toEqual([
    { mobile: MOBILE, new_passwd: 'a new one', sms_code: code },
  ])
  expect(members()[0].passwd).toBe('a new one')
})

test('the life sign-in tells the host, and goes back', async ({ page, app }) => {
  const told = await app.installHost()
  await app.open('/lifes/pages/login/index')
  await button(app, '登录').tap()
  await expect(app.toast).toHaveText('请输入手机号')
  await field(app, '手机号').fill(MOBILE)
  await field(app, '密码').fill('123456')
  await button(app, '登录').tap()
  await expect(app.toast).toHaveText('欢迎回来~')
  await expect(page).not.toHaveURL(/login/)
  const token = await page.evaluate(() => localStorage.cuntoken)
  expect((await told()).filter(([operation]) => operation === 'AppToken')).toEqual([['AppToken', token]])
})

test('an outside account is bound to its number first, and signs in by itself from then on', async ({
  page,
  app,
}) => {
  async function grant(name: string, answer = '允许') {
    await button(app, name).tap()
    await page.getByRole('dialog').getByRole('button', { name: answer }).tap()
  }
  await app.open('/lifes/pages/getAuthorize/getAuthorize')
  await grant('授权登录', '拒绝')
  await expect(app.toast).toHaveText('授权失败，请重试')
  await grant('授权登录')
  await grant('获取绑定手机号授权')
  await expect.poll(() => whoIsIn(page)).toBe(2)
  expect(app.sent('client/passport/wxbind')).toMatchObject([
    { wx_nickname: '远山', sms_code: '', check_sms: '' },
  ])
  expect(await page.evaluate(() => localStorage.wx_openid)).toBe(members()[1].wx_openid)

  await page.goBack()
  await expect(page).toHaveURL(/index\/index$/)
  await page.evaluate(() => {
    localStorage.clear()
    localStorage.cuntoken = 'ended'
  })
  await app.open('/lifes/pages/getAuthorize/getAuthorize')
  await grant('授权登录')
  await expect(app.toast).toHaveText('登录成功')
  await expect(page).toHaveURL(/index\/index$/)
  expect(await whoIsIn(page)).toBe(2)

  await app.open('/pages/minecenter/userinfo')
  await button(app, '退出当前帐号').tap()
  await expect(page).toHaveURL(/mine\/login$/)
  expect(await page.evaluate(() => localStorage.wx_openid)).toBeUndefined()
})

test('a host without the provider offers no outside sign-in', async ({ page, app }) => {
  await page.addInitScript(() => Object.assign(window, { plugintest: {} }))
  await app.open('/lifes/pages/getAuthorize/getAuthorize')
  await expect(app.top).toContainText('请升级微信版本')
  await expect(button(app, '授权登录')).toBeHidden()
})

test('the agreement is drawn with its markup, after a retry if need be', async ({ page, app }) => {
  await app.open('/pages/mine/register')
  await app.dropNext('client/app/agreement')
  await button(app, '《用户协议》').tap()
  await expect(button(app, '重新加载')).toBeVisible()
  await app.loseNext('client/app/agreement', '<h1>Gateway Timeout</h1>')
  await button(app, '重新加载').tap()
  await page.waitForTimeout(500) // Sooner, the next tap would be the second half of a double tap.
  await button(app, '重新加载').tap()
  await expect(app.top.getByRole('heading', { name: '一、账号' })).toBeVisible()
})
