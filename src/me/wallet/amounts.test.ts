import { expect, test } from 'vitest'
import { rechargeAmount, signedAmount, withdrawalState } from './amounts'

test('a movement is written short and signed', () => {
  expect(['10.00', '-5.50', '0.00', '-0.00', undefined].map(signedAmount)).toEqual([
    '+10',
    '-5.5',
    '0',
    '0',
    '0',
  ])
})

test.each([
  ['12.5', { chong: '50' }, '12.5'],
  ['0', { chong: '50' }, '50'],
  ['-3', { chong: '50' }, '-3'],
  ['', { chong: '1,250.00' }, '1250.00'],
  ['', undefined, undefined],
])('a recharge with %o typed and the package %o pays %o', (typed, chosen, amount) => {
  expect(rechargeAmount(typed, chosen)).toBe(amount)
})

test.each([
  ['', 12.5, 'empty'],
  [0, 0, 'empty'],
  ['0', 0, 'allowed'],
  ['9', 12.5, 'allowed'],
  ['12.50', 12.5, 'allowed'],
  ['12.51', 12.5, 'tooMuch'],
  ['100', 12.5, 'tooMuch'],
  ['1,5', 12.5, 'noAmount'],
  ['-5', 12.5, 'noAmount'],
  [' ', 12.5, 'noAmount'],
])('withdrawing %o of %o is %s', (amount, balance, state) => {
  expect(withdrawalState(amount, balance)).toBe(state)
})
