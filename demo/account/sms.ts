// SMS codes. The city has no phones: what it sends can be read at /demo/sms.
import { randomInt } from 'node:crypto'
import type { Context } from 'hono'
import { html } from 'hono/html'
import { Answer, field, refuse, type Calls } from '../protocol/call'
import { captchas } from '../protocol/captcha'
import { state } from '../protocol/state'

/** Newest first. */
const outbox = state((): { mobile: string; code: string; isUsed?: true }[] => [])

export const smsTo = (mobile: string) => outbox().filter(sms => sms.mobile === mobile)

/** A number's first SMS, and every second one after it, waits behind the captcha. */
export const needsCaptcha = (mobile: string) => smsTo(mobile).length % 2 === 0

export const validMobile = (mobile: string) =>
  /^1\d{10}$/.test(mobile) ? mobile : refuse('手机号码格式不正确')

/** Sends a new code, which ends the older ones, and gives it. */
export function sendCode(mobile: string) {
  const code = String(randomInt(100_000, 1_000_000))
  outbox().unshift({ mobile, code })
  return code
}

/** Refuses all but the number's newest code, and takes that only once. Call it after every other check. */
export function redeemCode(mobile: string, code: string) {
  const [newest] = smsTo(mobile)
  if (newest?.code !== code || newest.isUsed) refuse('短信验证码不正确')
  newest.isUsed = true
}

export const smsCalls: Calls = {
  'magic/sendsms'(call) {
    const mobile = validMobile(field(call, 'mobile'))
    const solution = field(call, 'img_code')
    if (!solution && needsCaptcha(mobile)) return { sms_code: 1 }
    if (solution && solution !== captchas().get(field(call, 'uni_sign'))) refuse('图形验证码不正确')
    captchas().delete(mobile)
    sendCode(mobile)
    return new Answer({ message: '短信已发送', data: { sms_code: 0 } })
  },
}

export function smsInbox(context: Context) {
  const lines = outbox().map(
    ({ mobile, code, isUsed }) => html`<p>${mobile}：验证码 <b>${code}</b>${isUsed && '（已使用）'}</p>`,
  )
  return context.html(
    html`<!doctype html>
      <meta name="viewport" content="width=device-width" />
      <meta http-equiv="refresh" content="5" />
      <title>短信</title>
      <body style="margin: 24px; font: 18px/1.5 system-ui">
        <h1>演示城市发出的短信</h1>
        ${lines.length ? lines : '还没有短信'}
      </body>`,
  )
}
