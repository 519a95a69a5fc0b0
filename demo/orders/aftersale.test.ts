/*
 * Checks what can follow an order: a refund, a review, a tip and shared red packets. Each test
 * asks as one or more members through `askAs` and compares the answers, and where money, points or
 * packets move, the members' own records too. The tests change the shared city, so it is reset
 * before each of them.
 */
import { beforeEach, expect, test } from 'vitest'
import { members } from '../members'
import { resetCity } from '../protocol/state'
import { entriesOf } from '../wallet/ledger'
import { packetsOf } from '../wallet/packets'
import { SAMPLE_ORDERS } from './samples'
import { askAs, order } from './shopper'

beforeEach(resetCity)

test('a granted refund gives back once what was paid, through the ledger', async () => {
  const member = members()[1]
  // Taken before the order is paid, so the refund has to bring the balance back to this exact
  // figure.
  const before = member.balance
  const { order_id, bill } = await order({ pei_type: 3, addr_id: undefined }, 2)
  await askAs(2, 'client/payment/order', { order_id, code: 'money' })

  const request = { order_id, reason: '其他', content: '点错了' }
  expect((await askAs(2, 'client/waimai/order/refund_handle', request)).error).toBe('0')
  // The second, identical request must fail, or the balance below would end above `before`.
  expect((await askAs(2, 'client/waimai/order/refund_handle', request)).error).not.toBe('0')
  expect([member.balance, entriesOf(member, 'balance')[0]!.change]).toEqual([before, bill.total])
  const { detail } = await askAs(2, 'client/waimai/order/refund_detail', { order_id })
  expect(Number(detail.amount) + Number(detail.money)).toBe(bill.total / 100)
})

test('an order earns its points once, and its review is read only by its author', async () => {
  const review = { order_id: SAMPLE_ORDERS.finished, score: 5, score_peisong: 5 }
  await askAs(1, 'client/waimai/order/comment', review)
  const { points } = members()[0]
  expect((await askAs(1, 'client/waimai/order/comment', review)).message).toBe('订单已评价')
  expect(members()[0].points).toBe(points)
  const { comment_id } = (await askAs(1, 'client/waimai/order/detail', review)).data.detail
  expect((await askAs(2, 'client/waimai/order/comment_detail', { comment_id })).message).toBe('评价不存在')
})

test.each([undefined, '', 0, '-2', 'abc', '0.001'])('a tip of %j is refused', async money => {
  expect((await askAs(1, 'client/staff/staff/ordercreate', { staff_id: 1, money })).error).not.toBe('0')
})

test("an order's red packets go one to a member, until none is left", async () => {
  const had = packetsOf(members()[0]).length
  const grabbed = []
  // Caller 1 comes twice and gets nothing the second time; 2 and 4 take the other two packets, and
  // 5 finds none left.
  for (const place of [1, 1, 2, 4, 5]) {
    const { data } = await askAs(place, 'client/member/hongbao/ordershare', {
      order_id: SAMPLE_ORDERS.finished,
    })
    grabbed.push(data.hb_xin_lingqu)
  }
  expect(grabbed).toEqual([1, 0, 1, 1, 0])
  expect(packetsOf(members()[0])).toHaveLength(had + 1)
})
