// The payment apps, as journeys meet them.
import type { Page } from '@playwright/test'
import { trades } from '../../demo/trades'
import { SETTLING } from '../../src/kit/page/timers'

/** Picks the outcome in the host's stand-in. Meanwhile the button that paid is ready for another try. */
export async function inPaymentApp(page: Page, name: string) {
  await page.waitForTimeout(SETTLING)
  await page.getByRole('dialog').getByRole('button', { name }).tap()
}

/** The cents that payment apps have taken, a figure for each payment. */
export const charged = () => [...trades().values()].filter(trade => trade.paid).map(trade => trade.amount)

/** The two questions before something is spent a second time. */
export const MAYBE_SENT = '上一次可能已提交成功，仍要再次提交吗？'
export const MAYBE_PAID = '支付结果尚未返回，仍要再次支付吗？'
/** Before something is spent in the name of somebody who has signed in since. */
export const OTHER_MEMBER = '登录状态已变更，仍要提交吗？'

export const answerQuestion = (page: Page, question: string, name: '确认' | '取消') =>
  page.getByRole('alertdialog', { name: question }).getByRole('button', { name }).tap()
