/*
 * Checks the three readings of a dine-in order side by side, so that one row shows where colour,
 * card and footer part.
 */
import { expect, test } from 'vitest'
import { isPayable, isUnpaid, statusColour } from './status'

// The fourth row is open and unpaid with the aide flag at 0: the card calls for payment, the
// footer does not.
test.each([
  // paid, state, aide flag; colour, "去支付" on the card, pay footer
  ['1', '2', 1, '#4b8807', false, false],
  [1, 0, 0, '#4b8807', false, false],
  [0, 0, '1', '#ef4141', true, true],
  ['0', '2', 0, '#ef4141', true, false],
  [1, 1, 0, '#ef4141', false, false],
  [1, '8', 0, '#333', false, false],
  [0, -1, 1, '#666', false, false],
  [undefined, 0, 1, '#ef4141', true, true],
  [0, undefined, 1, '#ef4141', false, false],
])('paid %j, state %j, aide %j', (pay_status, order_status, aide_order_status, ...shown) => {
  const order = { pay_status, order_status, aide_order_status }
  expect([statusColour(order), isUnpaid(order), isPayable(order)]).toEqual(shown)
})
