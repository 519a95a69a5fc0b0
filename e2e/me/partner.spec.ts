import { applications } from '../../demo/partners'
import { askForCode } from '../setup/sms'
import { expect, test } from '../setup/test'

test('a rider applies with an SMS code; a refusal keeps the form, a success empties it', async ({
  page,
  app,
}) => {
  const mobile = '13912345678'
  const button = (name: string) => app.top.getByRole('button', { name })
  const field = (hint: string) => app.top.getByPlaceholder(hint)

  await page.clock.install()
  await app.signIn()
  await app.open('/pages/minecenter/minecenter')
  await button('合伙人招募').tap()
  await field('您的姓名').fill('王小虎')
  await field('您的手机号').fill(mobile)
  const code = await askForCode(button('发送验证码'), mobile)
  await expect(button('s后重试')).toBeDisabled()

  await field('手机验证码').fill('000')
  await button('申请入驻').tap()
  await expect(app.toast).toHaveText('短信验证码不正确')

  await app.top.getByRole('radio', { name: '加盟骑手' }).tap()
  await field('手机验证码').fill(code)
  await page.clock.pauseAt(Date.now() + 30_000)
  await button('申请加盟').tap()
  await expect(app.toast).toHaveText('申请成功,等待审核')
  await button('申请加盟').tap()
  expect(applications()).toEqual([{ name: '王小虎', mobile, from: 'paotui' }])
  for (const hint of ['您的姓名', '您的手机号', '手机验证码']) await expect(field(hint)).toHaveValue('')
  await expect(button('发送验证码')).toBeEnabled()
  expect(app.sent('client/member/signup/join_in')).toHaveLength(2)
})

test('the send control locks at once after a captcha, and otherwise at the first tick', async ({
  page,
  app,
}) => {
  const send = app.top.getByRole('button', { name: /发送验证码|s后重试/ })
  await page.clock.install()
  await app.open('/pages/partner/recruit')
  await app.top.getByPlaceholder('您的手机号').fill('13912345678')
  await page.clock.pauseAt(Date.now() + 60_000)

  await askForCode(send, '13912345678')
  await expect(send).toBeDisabled()
  await page.clock.runFor(61_000)

  await askForCode(send, '13912345678')
  await expect(page.getByText('加载中...')).toBeHidden()
  await expect(send).toBeEnabled()
  await page.clock.runFor(1000)
  await expect(send).toHaveText('60s后重试')
  await expect(send).toBeDisabled()
})
