import { expect, test } from 'vitest'
import { kindOf, stickTiem } from './record'

test.each([
  [undefined, ''],
  [-500, ''],
  [59, ''],
  [60, '0时1分'],
  [86_399, '23时59分'],
  [86_400, '1天0时'],
  [90_061, '1天1时'],
])('a pinning that ends in %s seconds reads "%s"', (left, label) => {
  expect(stickTiem({ top_time: left && String(1000 + left), loadedAt: 1000 })).toBe(label)
})

test.each([
  [{ from: 'life', type: '2' }, 'life'],
  [{ from: 'second' }, 'second'],
  [{ from: 'job', type_label: 'news', type: 0 }, 'news'],
  [{ from: '青澜日报', type_label: 'news', type: null }, 'news'],
  [{ from: 'life', type_label: 'news', type: 2 }, undefined],
  [{ from: 'constructor' }, undefined],
  [{}, undefined],
])('%j is drawn as %s', (post, kind) => {
  expect(kindOf(post)).toBe(kind)
})
