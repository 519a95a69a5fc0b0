import { expect, test } from 'vitest'
import { extended, stepped, wordsOf } from './lines'

const lines = (from: number, to: number) =>
  Array.from({ length: to - from }, (_, at) => ({ title: `${from + at}` }))

test.each([
  [{ from: 'waimai', title: '林**', format_time: '刚刚' }, '林**刚刚下了单'],
  [{ from: 'mall', title: '林**' }, '林**下了单'],
  [{ from: 'shop', title: '花房', format_time: '刚刚' }, '恭喜花房入驻'],
  [{ from: 'life', title: '林**' }, ''],
])('%j reads %j', (line, words) => expect(wordsOf(line)).toBe(words))

test.each([
  [3, 1, 2],
  [3, 2, 0],
  [0, 0, 0],
])('of %i lines, line %i is followed by %i', (count, index, next) => {
  expect(stepped({ lines: lines(0, count), index }).index).toBe(next)
})

test.each([
  [50, 20, { lines: lines(0, 50), index: 20 }],
  [55, 20, { lines: lines(5, 55), index: 15 }],
  [55, 2, { lines: lines(5, 55), index: 0 }],
])('growing to %i lines at line %i keeps the newest 50', (total, index, reel) => {
  expect(extended({ lines: lines(0, 45), index }, lines(45, total))).toEqual(reel)
})
