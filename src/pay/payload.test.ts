import { expect, test } from 'vitest'
import { payloadOf } from './payload'
import type { PayApp } from './records'

const signed = 'no=7&subject=饺子&sign=a+b/c%3D=&sign_type=RSA2'

test.each<[PayApp, string | object, string]>([
  ['alipay', { sign_type: 'RSA2', sign: 'a+b/c%3D=', signstr: 'no=7&subject=饺子' }, signed],
  ['alipay', signed, signed],
  ['wxpay', { package: 'Sign=WXPay', timestamp: 17 }, '{"package":"Sign=WXPay","timestamp":17}'],
  ['wxpay', '{"package":"Sign=WXPay"}', '{"package":"Sign=WXPay"}'],
  ['alipay', {}, ''],
  ['wxpay', {}, ''],
  ['wxpay', [], ''],
  ['wxpay', '', ''],
])('%s gets what is signed as it stands, and nothing added: %j', (kind, data, payload) => {
  expect(payloadOf(kind, data)).toBe(payload)
})
