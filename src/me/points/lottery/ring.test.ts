import { expect, test } from 'vitest'
import { lightSteps, RESULT_MS } from './ring'

test('the light runs clockwise and slows down', () => {
  const steps = lightSteps(0, 3).slice(0, 9)
  expect(steps.map(step => step.cell)).toEqual([1, 2, 4, 7, 6, 5, 3, 0, 1])
  expect(steps.slice(0, 4).map(step => step.ms)).toEqual([3, 12, 27, 48])
})

test.each([
  [0, 0, { cell: 0, ms: 1728 }],
  [0, 3, { cell: 3, ms: 2883 }],
  [3, 0, { cell: 0, ms: 867 }],
  [7, 4, { cell: 4, ms: 1587 }],
  // A ninth prize is not on the ring: the light ends where it began.
  [6, 8, { cell: 6, ms: RESULT_MS }],
])('from cell %i, a win on cell %i ends at %o', (from, win, last) => {
  expect(lightSteps(from, win).at(-1)).toEqual(last)
})
