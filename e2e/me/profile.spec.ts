import type { Page } from '@playwright/test'
import { memberWithMobile } from '../../demo/account/register'
import { smsTo } from '../../demo/account/sms'
import { members, openSession, sessions } from '../../demo/members'
import { button } from '../setup/buttons'
import { askForCode, captchaDialog } from '../setup/sms'
import { expect, test, type App } from '../setup/test'
import { drag } from '../setup/touch'

const PROFILE = '/pages/minecenter/userinfo'
const FIRST = '13912345678'
const SECOND = '13987654321'

const field = (app: App, label: string) => app.top.getByLabel(label, { exact: true })
const row = (app: App, label: string) => app.top.getByRole('button', { name: new RegExp(`^${label}`) })
const cropBox = (page: Page) => page.getByRole('img', { name: '裁剪框' })
const token = (page: Page) => page.evaluate(() => localStorage.cuntoken)

/** 800 by 400: red on the left, blue on the right. */
const FLAG = `<svg xmlns="http://www.w3.org/2000/svg" width="800" height="400">
  <rect width="400" height="400" fill="red"/><rect x="400" width="400" height="400" fill="blue"/></svg>`

async function pickAvatar(page: Page, app: App, content = FLAG) {
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), row(app, '头像').tap()])
  await chooser.setFiles({ name: 'me.svg', mimeType: 'image/svg+xml', buffer: Buffer.from(content) })
}

/** A finger on the crop box, at shares of its width and height, goes so many px. */
async function dragBox(page: Page, [across, down]: [number, number], [x, y]: [number, number]) {
  const box = (await cropBox(page).boundingBox())!
  await drag(page, { x: box.x + box.width * across, y: box.y + box.height * down }, { x, y })
}

/** The avatar's size, and the colour in its top left corner. */
const avatar = (app: App) =>
  row(app, '头像')
    .locator('img')
    .evaluate(async (picture: HTMLImageElement) => {
      await picture.decode()
      const pen = document.createElement('canvas').getContext('2d')!
      pen.drawImage(picture, 0, 0)
      const [red, , blue] = pen.getImageData(0, 0, 1, 1).data
      return [picture.naturalWidth, picture.naturalHeight, red! > blue! ? 'red' : 'blue']
    })

test('a new number signs in, makes the account its own, signs out and comes back', async ({ page, app }) => {
  test.slow()
  const traces: string[] = []
  page.on('request', request => traces.push(request.url()))
  page.on('framenavigated', frame => traces.push(frame.url()))
  page.on('console', line => traces.push(line.text()))

  await app.open('/pages/mine/login')
  await button(app, '验证码登录').tap()
  await expect(app.top).toContainText('欢迎登录Brivano')
  await field(app, '手机号').fill(FIRST)
  await field(app, '验证码').fill(await askForCode(button(app, '获取验证码'), FIRST))
  await expect(page).toHaveURL(/red\/newComer$/)
  const member = memberWithMobile(FIRST)!

  await app.open(PROFILE)
  await expect(row(app, '昵称')).toContainText('邻居5678')
  await row(app, '昵称').tap()
  await button(app, '清空昵称').tap()
  await button(app, '完成').tap()
  await expect(app.toast).toHaveText('昵称不能为空')
  await field(app, '昵称').fill('A&B #1')
  await button(app, '完成').tap()
  await expect(row(app, '昵称')).toContainText('A&B #1')
  await row(app, '昵称').tap()
  await expect(field(app, '昵称')).toHaveValue('A&B #1')
  await page.goBack()

  await expect(row(app, '性别')).toContainText('未选择')
  await row(app, '性别').tap()
  await page.getByRole('dialog').getByRole('button', { name: '女' }).tap()
  await expect(row(app, '性别')).toContainText('女')

  await pickAvatar(page, app)
  await dragBox(page, [1, 1], [-175, 12.5])
  await dragBox(page, [0.5, 0.5], [250, 0])
  await button(app, '选取').tap()
  await expect(row(app, '昵称')).toContainText('A&B #1')
  expect(await avatar(app)).toEqual([100, 100, 'blue'])

  await row(app, '密码').tap()
  await field(app, '验证码').fill(await askForCode(button(app, '发送验证码'), FIRST))
  await field(app, '新密码').fill('osmanthus')
  await button(app, '确定').tap()

  await expect(row(app, '手机号')).toContainText(FIRST)
  await row(app, '手机号').tap()
  await field(app, '新手机号').pressSequentially(SECOND)
  await field(app, '校验码').fill(await askForCode(button(app, '下一步'), SECOND))
  await button(app, '提交').tap()
  await expect(row(app, '手机号')).toContainText(SECOND)
  expect(member).toMatchObject({ nickname: 'A&B #1', sex: 2, mobile: SECOND })

  // The pages that took them still lie on the stack.
  const inputs = page.locator('input')
  traces.push(...(await inputs.evaluateAll((all: HTMLInputElement[]) => all.map(input => input.value))))

  await page.goBack()
  await expect(app.top).toContainText(`当前手机号：${SECOND}`)
  await page.goBack()
  await expect(row(app, '手机号')).toContainText(SECOND)
  await page.goBack()
  await expect(app.top).toContainText(`验证码发送至 +86 ${SECOND}`)
  await page.goBack()
  const oldToken = await token(page)
  await button(app, '退出当前帐号').tap()
  await expect(app.top).toContainText('欢迎登录')
  await expect(page.locator('main')).toHaveCount(1)
  expect([await token(page), sessions().has(oldToken)]).toEqual([undefined, false])
  expect(await page.goForward(), 'the way back to a page of hers').toBeNull()
  await expect(app.top).toContainText('欢迎登录')
  page.on('request', request => traces.push(...(request.postData()?.match(/^TOKEN=[^&]*/) ?? [])))
  await field(app, '手机号').fill(SECOND)
  await field(app, '密码').fill('osmanthus')
  await button(app, '登录').tap()
  await expect(page).toHaveURL(/minecenter\/minecenter$/)
  expect(sessions().get(await token(page))).toBe(member)

  traces.push(await page.evaluate(() => JSON.stringify([localStorage, sessionStorage])))
  const codes = [FIRST, SECOND].flatMap(smsTo).map(sms => sms.code)
  expect(codes).toHaveLength(3)
  expect(traces.join(' ')).not.toMatch(new RegExp(`osmanthus|\\b(${codes.join('|')})\\b|${oldToken}`))
})

test.describe('a member', () => {
  test.beforeEach(({ app }) => app.signIn())

  test('sees the sex that was chosen while the old profile was still loading', async ({ page, app }) => {
    const release = await app.holdNext('client/member/info')
    await app.open(PROFILE)
    await row(app, '性别').tap()
    await page.getByRole('dialog').getByRole('button', { name: '男' }).tap()
    await expect(row(app, '性别')).toContainText('男')
    release()
    await expect(row(app, '昵称')).toContainText(members()[0].nickname)
    await expect(row(app, '性别')).toContainText('男')
  })

  test('unlinks the outside account after a question; refusals change nothing', async ({ page, app }) => {
    const answer = (name: string) => page.getByRole('alertdialog').getByRole('button', { name }).tap()
    await app.dropNext('client/member/info')
    await app.open(PROFILE)
    await button(app, '加载失败，点击重新加载').tap()
    await expect(row(app, '微信')).toContainText('已绑定')
    await row(app, '微信').tap()
    await answer('否')
    await row(app, '微信').tap()
    await answer('是')
    await expect(row(app, '微信')).toContainText('未绑定')
    await row(app, '微信').tap()

    await app.answerNext('client/member/updatesex', { error: '1', message: '不能修改' })
    await row(app, '性别').tap()
    await page.getByRole('dialog').getByRole('button', { name: '男' }).tap()
    await expect(app.toast).toHaveText('不能修改')
    await expect(row(app, '性别')).toContainText('女')

    await app.answerNext('client/passport/loginout', { error: '1', message: '系统繁忙' })
    await button(app, '退出当前帐号').tap()
    await expect(app.toast).toHaveText('系统繁忙')
    expect(await token(page)).toBeTruthy()
    expect(app.sent('client/member/nobindweixin')).toHaveLength(1)
  })

  test('is signed out on the phone though the answer is lost', async ({ page, app }) => {
    await app.open(PROFILE)
    await app.loseNext('client/passport/loginout')
    await button(app, '退出当前帐号').tap()
    await expect(app.top).toContainText('欢迎登录')
    expect(await token(page)).toBeUndefined()
  })

  test('signs out of an ended session, and never whoever has signed in since', async ({ page, app }) => {
    const ended = { json: { error: '101', message: '请先登录' } }
    const his = openSession(members()[1])
    await app.open(PROFILE)
    await page.route(
      '**/*API=client/passport/loginout',
      async route => {
        await page.evaluate(token => (localStorage.cuntoken = token), his)
        await route.fulfill(ended)
      },
      { times: 1 },
    )
    await button(app, '退出当前帐号').tap()
    await expect.poll(() => token(page)).toBe(his)
    await expect(page.getByRole('status')).toHaveCount(0)
    expect([await token(page), sessions().has(his)]).toEqual([his, true])

    await page.route('**/*API=client/passport/loginout', route => route.fulfill(ended))
    await button(app, '退出当前帐号').tap()
    await expect(app.top).toContainText('欢迎登录')
    await expect(app.toast).toBeHidden()
    expect(await token(page)).toBeUndefined()
  })

  test('is back at the new number when a second code needs a captcha', async ({ page, app }) => {
    await page.clock.install()
    await app.open('/pages/minecenter/updatephone?mobile=13800000001')
    await button(app, '下一步').tap()
    await field(app, '新手机号').fill(SECOND)
    await askForCode(button(app, '下一步'), SECOND)
    await expect(button(app, '提交')).toBeVisible()

    await page.clock.fastForward(61_000)
    await app.answerNext('magic/sendsms', { error: '0', data: { sms_code: '1' } })
    await button(app, '获取验证码').tap()
    await captchaDialog(page).getByRole('button', { name: '取消' }).tap()
    await expect(button(app, '提交')).toBeHidden()
    await expect(field(app, '新手机号')).toHaveValue(SECOND)
    expect(app.sent('magic/sendsms').map(sms => sms.mobile)).toEqual([SECOND, SECOND, SECOND])
  })

  test('signs in again, if need be, before a new number gets its code', async ({ page, app }) => {
    await app.open('/pages/minecenter/updatephone?mobile=13800000001')
    await field(app, '新手机号').fill(SECOND)
    sessions().clear()
    await button(app, '下一步').tap()
    await expect(page.getByRole('dialog', { name: '登录' })).toBeVisible()
  })

  test('reads which number has got the code, though another was typed meanwhile', async ({ page, app }) => {
    await app.open('/pages/minecenter/updatephone?mobile=13800000001')
    await field(app, '新手机号').fill(FIRST)
    await page.route('**/*API=magic/sendsms', async route => {
      await field(app, '新手机号').fill(SECOND)
      await route.fulfill({ json: { error: '0', data: { sms_code: '' } } })
    })
    await button(app, '下一步').tap()
    await expect(app.top).toContainText(`我们已经发送了校验码到你的手机${FIRST}`)
  })

  test('changes the password with a code to the fixed number', async ({ page, app }) => {
    await app.open('/pages/mine/getpassword?mobile=1')
    const sms_code = await askForCode(button(app, '发送验证码'), members()[0].mobile)
    await field(app, '验证码').fill(sms_code)
    await field(app, '新密码').fill('osmanthus')
    await button(app, '确定').tap()
    await expect(page).toHaveURL(/userinfo$/)
    expect(app.sent('client/member/passwd')).toEqual([{ new_passwd: 'osmanthus', sms_code }])
  })

  test('stays signed in after a double tap on the cropper\'s "取消"', async ({ page, app }) => {
    await page.clock.install()
    await app.open(PROFILE)
    await pickAvatar(page, app)
    await expect(cropBox(page)).toBeVisible()
    await page.clock.pauseAt(Date.now() + 60_000)
    const { x, y } = (await button(app, '取消').boundingBox())!
    await page.touchscreen.tap(x + 30, y + 10)
    await expect(row(app, '昵称')).toContainText(members()[0].nickname)
    await page.touchscreen.tap(x + 30, y + 10)
    await row(app, '昵称').tap()
    await expect(field(app, '昵称')).toBeVisible()
    expect(app.sent('client/passport/loginout')).toEqual([])
  })

  test('sees that the avatar is going up, and keeps the old one by leaving', async ({ page, app }) => {
    const { face } = members()[0]
    await app.open(PROFILE)
    await pickAvatar(page, app)
    await expect(cropBox(page)).toBeVisible()
    const release = await app.holdNext('magic/upload_by_data')
    await button(app, '选取').tap()
    await expect(page.getByRole('dialog', { name: '查看图片' })).toBeVisible()
    await expect(page.getByRole('status')).toHaveText('加载中...')
    await page.goBack()
    await button(app, '取消').tap()
    await expect(row(app, '昵称')).toContainText(members()[0].nickname)
    const answered = page.waitForResponse(/upload_by_data/)
    release()
    await (await answered).finished()
    await row(app, '昵称').tap()
    await expect(field(app, '昵称')).toBeVisible()
    expect([app.sent('client/member/updateface'), members()[0].face]).toEqual([[], face])
  })

  test('keeps the avatar after an unreadable picture, an empty box or a refused upload', async ({
    page,
    app,
  }) => {
    await page.clock.install()
    await app.open(PROFILE)
    await expect(row(app, '昵称')).toContainText(members()[0].nickname)
    // Toasts stay until the next one, however slow the machine.
    await page.clock.pauseAt(Date.now() + 60_000)
    await pickAvatar(page, app, 'no picture')
    await expect(app.toast).toHaveText('图片加载失败')
    await button(app, '选取').tap()
    await expect(page.getByRole('status')).toHaveCount(0)
    await button(app, '取消').tap()

    await pickAvatar(page, app)
    await app.answerNext('magic/upload_by_data', { error: '1', message: '图片太大' })
    await expect(cropBox(page)).toBeVisible()
    await button(app, '选取').tap()
    await expect(app.toast).toHaveText('图片太大')
    await expect(page.getByRole('dialog', { name: '查看图片' })).toBeVisible()
    await page.goBack()
    await expect(page.getByRole('dialog')).toBeHidden()

    await dragBox(page, [0, 0.5], [310, 0])
    await button(app, '选取').tap()
    await expect(app.toast).toHaveText('图片生成失败')
    expect(app.sent('magic/upload_by_data')).toHaveLength(1)
    expect(app.sent('client/member/updateface')).toEqual([])
  })
})
