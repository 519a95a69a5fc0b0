import { expect, test } from 'vitest'
import { momentAt, positionsOf } from './moment'

const range = { startYear: 2019, endYear: 2030, step: 10 }

test.each([
  [new Date(2019, 5, 1, 8, 37), '2019-06-01 08:30'],
  [new Date(2024, 11, 31, 23, 9), '2024-12-31 23:00'],
  [new Date(2033, 0, 2, 0, 59), '2030-01-02 00:50'],
])('the wheels start at %s', (date, moment) => {
  expect(momentAt(range, positionsOf(range, date))).toBe(moment)
})

test.each([
  [[0, 1, 30, 0, 0, 0], '2019-02-28 00:00'],
  [[1, 1, 30, 0, 0, 0], '2020-02-29 00:00'],
])('a day beyond its month becomes the last one', (positions, moment) => {
  expect(momentAt(range, positions)).toBe(moment)
})
