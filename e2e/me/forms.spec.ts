// An answer empties no field in which something new has been typed meanwhile.
import { expect, test } from '../setup/test'

for (const [route, endpoint, button, fields] of [
  ['/pages/minepack/exchangehongbao', 'client/member/hongbao/exchange', '兑换', ['兑换码']],
  ['/pages/minepack/withdraw', 'client/member/money/apply', '确认提现', ['收款账号', '提现金额']],
  ['/pages/partner/recruit', 'client/member/signup/join_in', '申请入驻', ['您的姓名']],
] as const) {
  test(`what is typed while "${button}" waits for its answer stays`, async ({ page, app }) => {
    const field = (name: string) => page.getByRole('textbox', { name, includeHidden: true })
    await app.signIn()
    await app.open(route)
    for (const name of fields) await field(name).fill('5')
    let answer!: () => void
    const typed = new Promise<void>(resolve => (answer = resolve))
    await page.route(`**/*API=${endpoint}`, async route => {
      await typed
      await route.fulfill({ json: { error: '0', message: '成功' } })
    })
    await app.top.getByRole('button', { name: button }).tap()
    await expect.poll(() => app.sent(endpoint)).toHaveLength(1)
    const last = field(fields.at(-1)!)
    await last.fill('6')
    answer()
    await expect(page.getByRole('status')).toHaveCount(0)
    await expect(last).toHaveValue('6')
  })
}
