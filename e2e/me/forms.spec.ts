// Whatever a form asks for: an answer leaves what has been typed meanwhile, and buttons follow each letter.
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

for (const [route, endpoint, button, field, words] of [
  ['/pages/minepack/exchangehongbao', 'client/member/hongbao/exchange', '兑换', '兑换码', '兑换成功'],
  ['/pages/minecenter/tc', 'client/member/reward/deposit', '立即提现', '提现金额', '提现申请已提交'],
] as const) {
  test(`"${button}" says that it has worked, also where the server does not`, async ({ app }) => {
    await app.signIn()
    await app.answerNext(endpoint, { error: '0' })
    await app.open(route)
    await app.top.getByRole('textbox', { name: field }).fill('5')
    await app.top.getByRole('button', { name: button }).tap()
    await expect(app.toast).toHaveText(words)
  })
}

for (const [route, name, fill] of [
  ['/pages/minepack/exchangehongbao', '兑换', ''],
  ['/pages/minepack/withdraw', '确认提现', '5'],
  ['/waimai/pages/order/complaint', '发送', ''],
] as const) {
  test(`"${name}" wakes with the first letter, while the keyboard still composes the word`, async ({
    page,
    app,
  }) => {
    await app.signIn()
    await app.open(route)
    if (fill) await app.top.getByLabel('提现金额').fill(fill)
    await expect(app.top.getByRole('button', { name })).toBeDisabled()
    await app.top.getByRole('textbox').first().focus()
    const keyboard = await page.context().newCDPSession(page)
    await keyboard.send('Input.imeSetComposition', { text: 'n', selectionStart: 1, selectionEnd: 1 })
    await expect(app.top.getByRole('button', { name })).toBeEnabled()
  })
}
