import { members } from '../../demo/members'
import { createQrCodeImg } from '../../src/ui/qrCode'
import { tapWith } from '../setup/buttons'
import { askForCode } from '../setup/sms'
import { expect, test, type App } from '../setup/test'
import { lookFirst } from '../setup/touch'

const FRIEND = '13900000077'
const rows = (app: App) => app.top.getByRole('article')

test.beforeEach(({ app }) => app.signIn())

test('an invitation, from its QR picture to the friend’s red packets and the inviter’s record', async ({
  page,
  app,
  baseURL,
}) => {
  await app.open('/pages/minecenter/minecenter')
  await tapWith(app, '邀请好友')
  await expect(app.top.getByRole('list', { name: '我的邀请战绩' })).toHaveText(
    /35.00元\s*已获奖励2份\s*奖励在路上7人\s*已成功邀请/,
  )
  await lookFirst(page)
  await tapWith(app, '面对面邀请')
  const link = new URL('#/pages/minecenter/newhongbao?pid=1', baseURL).href
  await expect(app.top.getByAltText('邀请二维码')).toHaveAttribute(
    'src',
    await createQrCodeImg(link, { size: 200 }),
  )

  await page.goto(link)
  await expect(app.top).toContainText(/林小满\s*向你扔来15元红包，赶快领取！/)
  await tapWith(app, '立即领取')
  await tapWith(app, '获取验证码')
  await expect(app.toast).toHaveText('请输入手机号')
  await app.top.getByLabel('手机号').fill(FRIEND)
  const sms_code = await askForCode(app.top.getByRole('button', { name: '获取验证码' }), FRIEND)
  await app.top.getByLabel('验证码').fill(sms_code)
  const release = await app.holdNext('client/member/invite/invite_handle')
  await tapWith(app, '立即领取')
  await tapWith(app, '立即领取')
  release()
  await expect(app.top).toContainText(
    /¥10.00.*好友见面红包.*¥5.00.*再来一单红包.*红包已放入账号：13900000077/,
  )
  expect(app.sent('client/member/invite/invite_handle')).toEqual([
    { pid: '1', mobile: FRIEND, sms_code, uni_sign: 1 },
  ])
  await tapWith(app, '立即使用')
  await expect(page).toHaveURL(/index\/index$/)

  await app.open('/pages/minecenter/invitefriend')
  await lookFirst(page)
  await tapWith(app, '查看详情')
  await app.top.getByRole('tab', { name: /奖励在路上 3\s*份/ }).tap()
  await expect(rows(app).first()).toContainText('邻居0077待下单')
})

test('a tab that fails shows no friends of the tab before it', async ({ app }) => {
  await app.open('/pages/minecenter/userrecord')
  await expect(rows(app).first()).toHaveText(/画画的小鹿5.00元赏金\d{4}-\d\d-\d\d \d\d:\d\d/)
  await app.dropNext('client/member/invite/invitelog')
  await app.top.getByRole('tab', { name: '已成功邀请' }).tap()
  await expect(app.top.getByRole('button', { name: '重新加载' })).toBeVisible()
  await expect(rows(app)).toHaveCount(0)
  await tapWith(app, '重新加载')
  await expect(rows(app).first()).toHaveText('画画的小鹿')
  expect(app.sent('client/member/invite/invitelog').at(-1)).toEqual({ page: 1, status: 3 })
})

test('the rules run no script, and an empty link has no QR picture', async ({ page, app }) => {
  const intro_format = '<p>先到先得</p><img src="x" onerror="window.ran = true">'
  await app.answerNext('client/member/invite/invite', { error: '0', data: { cfg: { intro_format } } })
  await app.open('/pages/minecenter/invitefriend')
  await tapWith(app, '规则')
  await expect(app.top.getByRole('dialog')).toContainText('先到先得')
  await expect(page.locator('[onerror]')).toHaveCount(0)
  await tapWith(app, '关闭')
  await tapWith(app, '面对面邀请')
  await expect(app.top.getByRole('dialog')).toHaveText('邀请好友扫码领取')
  await expect(app.top.getByAltText('邀请二维码')).toHaveCount(0)
})

test('a newcomer is given the red packets once, however often they are shown', async ({ page, app }) => {
  members()[0].isNewcomer = true
  await app.open('/pages/red/newComer')
  const first = app.top.getByRole('listitem').filter({ hasText: '首单红包' })
  await expect(first).toContainText(/有效期至[\d-]{10}全天可用新人礼包/)
  await page.reload()
  await expect(first).toHaveCount(1)
  await tapWith(app, '去逛逛')
  await expect(page).toHaveURL(/index\/index$/)
})
