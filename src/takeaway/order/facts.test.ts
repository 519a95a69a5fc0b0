/*
 * Checks how the facts of an order read for different carriers, times, payment flags and stages.
 */
import { expect, test } from 'vitest'
import { factsOf } from './facts'
import type { WaimaiOrder } from './records'

/**
 * The Date constructor takes these parts as local time, with month 0 for January; the expected
 * texts give the same local time.
 */
const NOON = new Date(2025, 0, 31, 12, 5).getTime() / 1000

/**
 * Merges the blocks so that a row can be read by its label alone. If two blocks shared a label,
 * the later one would win.
 */
const rows = (told: Partial<WaimaiOrder>) =>
  Object.assign({}, ...factsOf({ order_id: 7, ...told }).map(facts => facts.rows))

test.each([
  [
    { pei_type: 0, pei_time: '0', online_pay: '1' },
    { 配送方式: '商家送', 送达时间: '尽快送达', 支付方式: '在线支付' },
  ],
  [
    { pei_type: '1', pei_time: NOON },
    { 配送方式: '平台送', 送达时间: '2025-01-31 12:05:00' },
  ],
  [
    { pei_type: 2, online_pay: 0 },
    { 配送方式: '代购', 支付方式: '货到付款' },
  ],
  [
    { pei_type: '3', pei_time: 0 },
    { 配送方式: '用户自提', 自提时间: '立即自提' },
  ],
  [{ pei_type: 3, pei_time: NOON }, { 自提时间: '2025-01-31 12:05:00' }],
])('%j', (order, shown) => {
  expect(rows(order)).toMatchObject(shown)
})

test('the pick-up code is told only once the order has been taken', () => {
  // Before the order is taken the row is left out altogether, so reading it gives undefined rather
  // than an empty text.
  const code = (order_status: number) => rows({ pei_type: 3, spend_number: '0042', order_status }).自提码
  expect([-1, 0, 1, 8].map(code)).toEqual([undefined, undefined, '0042', '0042'])
})
