/*
 * Follows the time to pay from the order's fields, through the end of the count-down, to the
 * figure at a later moment.
 */
import { expect, test } from 'vitest'
import { secondsUntil } from '@/kit/page/clock'
import { countDownEnd, secondsToPay } from './deadline'

const PLACED = 1_700_000_000

// The early and the late timer find 839.01 and 838.7 seconds left, and both must show 839. The
// text '66.9' counts as 66 minutes: 3960 - 60 = 3900.
test.each([
  ['the first tick tells the full time', 15, 1000, 840],
  ['a timer that is early', 15, 1990, 839],
  ['a timer that is late', 15, 2300, 839],
  ['a phone that slept', 15, 601_000, 240],
  ['the last second', 15, 840_000, 1],
  ['more than an hour', '66.9', 1000, 3900],
])('opened a minute after ordering: %s', (_, pay_ltime, msLater, figure) => {
  // The odd 995 ms are dropped when the time left is worked out: 900 - 60 = 840 seconds, so the
  // end lies 841 seconds after opening.
  const opened = (PLACED + 60) * 1000 + 995
  const end = countDownEnd(secondsToPay({ dateline: `${PLACED}`, pay_ltime }, opened), opened)
  expect(secondsUntil(end, opened + msLater)).toBe(figure)
})

test.each([[{ dateline: PLACED + 60, pay_ltime: '' }], [{ dateline: 'soon', pay_ltime: 15 }]])(
  'a time that cannot be told is no number: %j',
  order => {
    expect(secondsToPay(order, PLACED * 1000)).toBeNaN()
  },
)
