import { expect, test } from 'vitest'
import { colour, count, idIn, isOn, list, same } from './loose'
import { cents, shortYuan, yuan } from './money'
import { format_time } from './time'

test('flags, counts and ids are read alike as numbers and as texts', () => {
  expect([1, '1', true, 0, '0', '', 2, null, undefined].filter(isOn)).toEqual([1, '1', true])
  expect(['12', 1.5, '', 'many', null, 'Infinity', '1,2'].map(count)).toEqual([12, 1.5, 0, 0, 0, 0, 0])
  expect([same(3, '3'), same(0, ''), same(undefined, undefined)]).toEqual([true, false, false])
  expect(['12，快来看', ' a1-b2）', '，', 'undefined', undefined].map(idIn)).toEqual([
    '12',
    'a1-b2',
    undefined,
    undefined,
    undefined,
  ])
})

test('odd lists and colours fall back', () => {
  expect([list([1, null, 0]), list({}), list(undefined)]).toEqual([[1, 0], [], []])
  expect([list({ 1: 'a', 2: 'b' }), list('ab' as never)]).toEqual([['a', 'b'], []])
  expect([colour('', 'ff6a2b'), colour('red;top:0'), colour(222222)]).toEqual([
    '#ff6a2b',
    undefined,
    '#222222',
  ])
})

test.each([
  ['19.90', 1990, '19.90', '19.9'],
  ['1.005', 101, '1.01', '1.01'],
  ['-1,234,567.80', -123456780, '-1234567.80', '-1234567.8'],
  [0.1 + 0.2, 30, '0.30', '0.3'],
  ['-2.5', -250, '-2.50', '-2.5'],
  ['-0.001', 0, '0.00', '0'],
  ['free', 0, '0.00', '0'],
])('the amount %s is %i cents', (amount, inCents, fixed, short) => {
  expect([cents(amount), yuan(inCents), shortYuan(inCents)]).toEqual([inCents, fixed, short])
})

test('a time is written in local time with two digits, and no time as nothing', () => {
  const seconds = new Date(2025, 0, 31, 9, 5, 7).getTime() / 1000
  expect(format_time('Y-m-d H:i:s', String(seconds))).toBe('2025-01-31 09:05:07')
  expect([0, '', undefined, 'soon', 1e20].map(time => format_time('H:i', time)).join('')).toBe('')
})
