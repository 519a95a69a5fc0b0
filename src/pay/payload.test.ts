import { expect, test } from 'vitest'
import { payloadOf } from './payload'

test('Alipay gets the order text, signature and type as they stand', () => {
  const data = { sign_type: 'RSA2', sign: 'a+b/c%3D=', signstr: 'no=7&subject=饺子' }
  expect(payloadOf('alipay', data)).toBe('no=7&subject=饺子&sign=a+b/c%3D=&sign_type=RSA2')
})

test('WeChat Pay gets every field, known or not', () => {
  const data = { package: 'Sign=WXPay', timestamp: 17, sign: 'x' }
  expect(payloadOf('wxpay', data)).toBe('{"package":"Sign=WXPay","timestamp":17,"sign":"x"}')
})
