import { expect, test } from 'vitest'
import { mayCallService } from './records'

test.each([
  [-1, 1, true],
  ['-1', '4', true],
  [-1, 0, false],
  [-1, 5, false],
  [1, 3, false],
  [undefined, undefined, false],
])('customer service for refund %j of order %j: %j', (refund_status, order_status, offered) => {
  expect(mayCallService({ refund_status, order_status })).toBe(offered)
})
