import { expect, test } from 'vitest'
import { returnAddress } from './chatBrowser'

test.each([
  ['https://shop.example/done?a=1&b=%26', 'https://shop.example/done?a=1&b=%26'],
  ['/gold/done', 'https://city.example/gold/done'],
  ['done.html', 'https://city.example/app/done.html'],
  ['javascript:alert(1)', undefined],
  [' JaVa\tScript:alert(1)', undefined],
  ['data:text/html,<script>alert(1)</script>', undefined],
  ['http://', undefined],
])('an outside opener’s "%s" leads to %s', (rebackurl, address) => {
  expect(returnAddress(rebackurl, 'https://city.example/app/#/pages/payment/wxjspay')).toBe(address)
})
