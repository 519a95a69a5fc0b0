import { expect, test } from 'vitest'
import { feeLine, postingFee } from './fee'

test.each([
  [{ free_style: '2', last_free: '0', free_type: 'month' }, 5, '当月免费发帖次数用完，需支付5金币发帖费用'],
  [{ free_style: 2, last_free: 3, free_type: 'day' }, 0, '当日剩余免费发帖次数3条'],
  [{ free_style: '2', last_free: 1, free_type: 'week' }, 0, '剩余免费发帖次数1条'],
  [{ free_style: 0, last_free: 3 }, 5, '5金币'],
  [{ free_style: '1' }, 0, '免费'],
  [{}, 0, ''],
])('%o costs %i and reads "%s"', (settings, fee, words) => {
  const priced = { ...settings, life_price: '5' }
  const { before, figure, after } = feeLine(priced) ?? {}
  expect([postingFee(priced), [before, figure, after].join('')]).toEqual([fee, words])
})
