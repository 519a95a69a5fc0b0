/*
 * Answers a request with an SVG of four random digits and remembers them under its `uni_sign`,
 * where other code reads them through `captchas`.
 */
import { randomInt } from 'node:crypto'
import type { Context } from 'hono'
import { svg } from '../pictures/svg'
import { state } from './state'

/** The digits last drawn for each `uni_sign`. */
export const captchas = state(() => new Map<string, string>())

/** "magic/verify": a picture of four new digits. */
export function captcha(context: Context) {
  // The upper bound is exclusive, so codes run from 1000 to 9999 and need no padding.
  const code = String(randomInt(1000, 10000))
  captchas().set(context.req.query('uni_sign') ?? '', code)
  const digits = [...code].map(
    (digit, i) =>
      `<text transform="translate(${16 + i * 24} 30) rotate(${randomInt(-20, 20)})" font-size="26"
        font-weight="700" fill="hsl(${randomInt(360)} 55% 38%)">${digit}</text>`,
  )
  const noise = `<path d="M0 ${randomInt(40)}Q60 ${randomInt(40)} 120 ${randomInt(40)}" fill="none" stroke="#999"/>`
  return svg(120, 40, `<rect width="120" height="40" fill="#f3f0e8"/>${digits.join('')}${noise}`, 'no-store')
}
