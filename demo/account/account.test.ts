/*
 * Checks signing in by SMS code through the same calls the app makes. Codes are put straight into
 * the outbox by sendCode, past the captcha, and the answers' error codes are compared. The city is
 * reset before each test.
 */
import { beforeEach, expect, test } from 'vitest'
import { city } from '../city'
import { ask } from '../protocol/ask'
import { resetCity } from '../protocol/state'
import { sendCode } from './sms'

beforeEach(resetCity)

const mobile = '13912345678'
const signIn = async (record: object) => (await ask('client/passport/login', record)).error

test('only the newest code counts, for its own number, and once', async () => {
  const older = sendCode(mobile)
  const sms_code = sendCode(mobile)
  expect(await signIn({ mobile, sms_code: older })).toBe('211')
  // A failed try does not use the code up: the next line still succeeds with it.
  expect(await signIn({ mobile: '13800000001', sms_code })).toBe('211')
  expect(await signIn({ mobile, sms_code })).toBe('0')
  expect(await signIn({ mobile, sms_code })).toBe('211')
  // The new member has no password, which is not the empty one.
  expect(await signIn({ mobile, passwd: '' })).toBe('211')
})

test('a tester can read the code', async () => {
  const code = sendCode(mobile)
  expect(await (await city.request('/demo/sms')).text()).toContain(`${mobile}：验证码 <b>${code}</b></p>`)
})
