// Reward money: earned by inviting friends, sharing stores and grabbing posts' red packets, and withdrawn. In cents.
import { findMember } from '../members'
import { Answer, field, money, pageOf, refuse, signedIn, type Calls } from '../protocol/call'
import type { Member } from '../protocol/member'
import { daysAgo, now, state } from '../protocol/state'
import { amountIn } from './amount'
import { INVITE_REWARD, invitationsOf } from './invitations'
import { book } from './ledger'

/**
 * These rows sum to 800 cents. Rewards for invited friends are not stored here: earningsOf derives
 * them from the invitations each time, so a row added here for the same friend would count twice.
 */
const earnings = state(() => [
  { uid: 1, from: 14, amount: 88, intro: '分享店铺，好友下单', dateline: daysAgo(83.2) },
  { uid: 1, from: 21, amount: 216, intro: '分享店铺，好友下单', dateline: daysAgo(44.1) },
  { uid: 1, from: 16, amount: 130, intro: '分享店铺，好友下单', dateline: daysAgo(22.3) },
  { uid: 1, from: 22, amount: 300, intro: '分享店铺，好友下单', dateline: daysAgo(9.2) },
  { uid: 1, from: 11, amount: 66, intro: '分享店铺，好友下单', dateline: daysAgo(2.4) },
])

/** Oldest first. */
const withdrawals = state(() => [
  { uid: 1, amount: 1500, toBalance: true, dateline: daysAgo(62.2) },
  { uid: 1, amount: 1000, toBalance: true, dateline: daysAgo(12.2) },
])

/** A reward that is passed on to the balance at once. */
export function earnIntoBalance(member: Member, from: Member, amount: number, intro: string) {
  // The same amount goes in as an earning and out as a withdrawal, so rewardOf stays as it was
  // while both lists show the event. With only one of the two pushes, the sum open for withdrawal
  // would shift by that amount.
  earnings().push({ uid: member.uid, from: from.uid, amount, intro, dateline: now() })
  withdrawals().push({ uid: member.uid, amount, toBalance: true, dateline: now() })
  book(member, 'balance', amount, intro)
}

/** Newest first. */
function earningsOf(member: Member) {
  const forFriends = invitationsOf(member, true).map(({ friend, dateline }) => ({
    from: friend,
    amount: INVITE_REWARD,
    intro: '邀请好友完成首单',
    dateline,
  }))
  const others = earnings().filter(one => one.uid === member.uid)
  return [...forFriends, ...others].sort((a, b) => b.dateline - a.dateline)
}

/**
 * The filter makes a new array, which is why getDeposit may reverse the result in place without
 * turning the stored order round.
 */
const withdrawalsOf = ({ uid }: Member) => withdrawals().filter(one => one.uid === uid)
const sum = (all: { amount: number }[]) => all.reduce((total, one) => total + one.amount, 0)

/** What can be withdrawn now. */
export const rewardOf = (member: Member) => sum(earningsOf(member)) - sum(withdrawalsOf(member))

export const rewardCalls: Calls = {
  'client/member/reward/index'(call) {
    const member = signedIn(call)
    const earned = earningsOf(member)
    // The totals and the count are taken from the whole list; pageOf narrows only the items.
    return {
      allmoney: money(sum(earned)),
      money: money(rewardOf(member)),
      allorders: earned.length,
      is_bind: member.wx_openid ? 1 : 0,
      items: pageOf(call, earned).map(({ from, intro, amount }) => {
        const { face, nickname } = findMember(from)
        return { face, buyer: nickname, intro, money: money(amount) }
      }),
    }
  },

  'client/member/reward/deposit'(call) {
    const member = signedIn(call)
    const amount = amountIn(call, 'money')
    const toBalance = field(call, 'type') === 'money'
    if (!toBalance && !member.wx_openid) refuse('请先绑定微信')
    // Both refusals come before anything is written, so a refused request leaves no withdrawal
    // behind. With 1800 cents available, 1800 passes and leaves 0, while 1801 is refused.
    if (amount > rewardOf(member)) refuse('可提现赏金不足')
    withdrawals().push({ uid: member.uid, amount, toBalance, dateline: now() })
    // The withdrawal is recorded for either target, but only this one adds to the balance.
    if (toBalance) book(member, 'balance', amount, '赏金提现至余额')
    return new Answer({ message: '提现成功' })
  },

  'client/member/reward/getDeposit': call =>
    pageOf(call, withdrawalsOf(signedIn(call)).reverse()).map(({ amount, toBalance, dateline }) => ({
      intro: '赏金提现',
      money: money(amount),
      type_label: toBalance ? '提现到余额' : '提现到微信钱包',
      dateline,
    })),
}
