/*
 * Checks the figures of the bill, above all what is shown when an amount is missing or unreadable.
 */
import { expect, test } from 'vitest'
import { discountSum, freightText, orderTotal, priceText } from './sums'

// Adding in cents gives 10 + 20 = 30, hence '0.3' and not the 0.30000000000000004 of plain
// floating point.
test.each([
  ['20.00', '5', '25'],
  ['0.10', 0.2, '0.3'],
  ['19.99', 0, '19.99'],
  ['1,250.00', null, '1250'],
  ['', '5', '5'],
  [null, undefined, ''],
  ['abc', '5', ''],
])('the total of %j and %j is %j', (amount, money, total) => {
  expect(orderTotal({ amount, money })).toBe(total)
})

// An empty list is a known sum of 0, while a list whose only amount is missing stays unknown.
test.each([
  [['3', 2.5], '5.5'],
  [[], '0'],
  [['3', null], '3'],
  [[null], ''],
])('discounts of %j save %j', (amounts, sum) => {
  expect(discountSum({ youhui: amounts.map(amount => ({ amount })) })).toBe(sum)
})

test('single amounts are shown as they came', () => {
  expect(['3.00', '0', '0.00'].map(freightText)).toEqual(['￥3.00', '免配送费', '免配送费'])
  expect(['0.50', 0, '1,250.00', undefined].map(priceText)).toEqual(['￥0.50', '￥0', '￥1,250.00', ''])
})
