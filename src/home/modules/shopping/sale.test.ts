import { expect, test } from 'vitest'
import { overTime, stockShare } from './sale'

test.each([
  [7_509_300, '02:05:09:3'],
  [3 * 86_400_000, '72:00:00:0'],
  [59_999, '00:00:59:9'],
  [0, '00:00:00:00'],
])('%i ms left read %s', (ms, digits) => expect(overTime(ms).join(':')).toBe(digits))

test.each([
  ['5', 20, 25],
  [30, '20', 100],
  [-1, 20, 0],
  [5, 0, 0],
  [5, undefined, 0],
])('%j left of %j fill %i %', (huodong_stock, stock, share) =>
  expect(stockShare({ huodong_stock, stock })).toBe(share),
)
