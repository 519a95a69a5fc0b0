// SMS codes, as journeys get them.
import { expect, type Locator, type Page } from '@playwright/test'
import { needsCaptcha, smsTo } from '../../demo/account/sms'
import { captchas } from '../../demo/protocol/captcha'
import { button, tapWith } from './buttons'

export const captchaDialog = (page: Page) => page.getByRole('dialog', { name: '请在下方输入图片验证码' })

/** Types what the open captcha dialog's picture shows, and confirms. */
export async function solveCaptcha(page: Page, mobile: string) {
  const dialog = captchaDialog(page)
  await expect(dialog.locator('img')).toHaveJSProperty('complete', true)
  await dialog.getByRole('textbox').fill(captchas().get(mobile)!)
  await dialog.getByRole('button', { name: '确定' }).tap()
  await expect(dialog).toBeHidden()
}

/** Taps the button that asks for a code, solves the captcha if the city wants one, and gives the code. */
export async function askForCode(button: Locator, mobile: string) {
  const sentBefore = smsTo(mobile).length
  const isGuarded = needsCaptcha(mobile)
  await button.tap()
  if (isGuarded) await solveCaptcha(button.page(), mobile)
  await expect.poll(() => smsTo(mobile).length).toBe(sentBefore + 1)
  return smsTo(mobile)[0]!.code
}

/** In the sheet that lies over a page. */
export async function signInByCode(page: Page, mobile: string) {
  const sheet = page.getByRole('dialog', { name: '登录' })
  await sheet.getByLabel('手机号').fill(mobile)
  await tapWith(sheet, '没有密码')
  await sheet.getByLabel('验证码').fill(await askForCode(button(sheet, '发送验证码'), mobile))
  await button(sheet, '登录').tap()
}
