import { expect, test } from 'vitest'
import { stepped } from './amount'

test.each([
  [2, -1, 1],
  [1, -1, 1],
  [undefined, -1, undefined],
  [undefined, 1, 1],
  ['', 1, 1],
  ['2.3', -1, 1.3],
  ['0.5', -1, '0.5'],
  [' 5元', 1, 6],
  ['abc', 1, 'abc'],
] as const)('%j stepped by %i is %j', (money, step, expected) => {
  expect(stepped(money, step)).toBe(expected)
})
