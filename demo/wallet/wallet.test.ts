/*
 * Checks that the demo wallet's figures agree with each other: histories add up to what members
 * hold, refused requests move nothing, and an invitation pays once. The expected amounts, such as
 * a balance of 2000 and a reward of 1800 cents, are those of the sample data, so each test has to
 * start from a reset city.
 */
import { beforeEach, expect, test } from 'vitest'
import { sendCode } from '../account/sms'
import { members } from '../members'
import { askAs, order } from '../orders/shopper'
import { ask } from '../protocol/ask'
import { resetCity } from '../protocol/state'
import { entriesOf } from './ledger'
import { rewardOf } from './rewards'

beforeEach(resetCity)

test.each([
  [0, 'balance'],
  [0, 'points'],
  [1, 'balance'],
  [1, 'points'],
] as const)(
  'the history of sample member %i explains all of the %s, and never runs below 0',
  (at, account) => {
    let held = 0
    // The final total would be the same in any order, but the check against 0 at each step needs
    // the entries in the order in which they happened, hence the reverse.
    for (const { change, note } of entriesOf(members()[at], account).reverse()) {
      held += change
      expect(held).toBeGreaterThanOrEqual(0)
      expect(note).not.toBe('往期结转')
    }
    expect(held).toBe(members()[at][account])
  },
)

test.each([
  ['client/member/reward/deposit', { money: 18.01, type: 'money' }],
  ['client/member/reward/deposit', { money: 0.001, type: 'money' }],
  ['client/member/money/apply', { money: '20.01', intro: '6222' }],
  ['client/member/money/apply', { money: '-5', intro: '6222' }],
  ['client/member/money/apply', { money: '0', intro: '6222' }],
  ['client/payment/money', { amount: '50', code: 'money' }],
] as const)('%s refuses %o and moves nothing', async (endpoint, data) => {
  expect(await askAs(1, endpoint, data)).toMatchObject({ error: '211' })
  expect([members()[0].balance, rewardOf(members()[0])]).toEqual([2000, 1800])
})

test('a friend’s first order earns the inviter the reward, once it is finished', async () => {
  // order and askAs take a member's place in the list counted from 1, not a uid, so the index
  // found is raised by one.
  const friend = members().findIndex(({ uid }) => uid === 20) + 1
  const rewards = []
  for (let orders = 0; orders < 2; orders++) {
    const { order_id } = await order({ pei_type: 3, online_pay: 0 }, friend)
    rewards.push(rewardOf(members()[0]))
    await askAs(friend, 'client/waimai/order/confirm', { order_id })
    rewards.push(rewardOf(members()[0]))
  }
  // Two readings per order, after placing and after confirming: only the first confirmation adds
  // the 500 cents.
  expect(rewards).toEqual([1800, 2300, 2300, 2300])
})

test('a number claims one invitation, and never its own', async () => {
  const claim = async (mobile: string, pid: number) =>
    (await ask('client/member/invite/invite_handle', { pid, mobile, sms_code: sendCode(mobile) })).message
  expect(await claim('13800000001', 1)).toBe('不能领取自己的邀请')
  expect(await claim('13900000077', 1)).toBe('success')
  expect(await claim('13900000077', 2)).toBe('该手机号已经领取过了')
})
