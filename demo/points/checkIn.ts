// The daily check-in: a cycle of seven rewards, one a day. A missed day breaks nothing.
import { money, refuse, signedIn, type Calls } from '../protocol/call'
import type { Member } from '../protocol/member'
import { daysAgo, now, state } from '../protocol/state'
import { giveReward, type Reward } from './rewards'

const points = (amount: number): Reward => ({ type: 'jifen', amount })
const packet = (amount: number): Reward => ({ type: 'hongbao', amount })
/**
 * Points are whole numbers, packets are in cents. `RULES` names the third and seventh day in
 * words, so the two have to change together.
 */
const CYCLE = [points(5), points(10), packet(1_00), points(15), points(20), points(25), packet(3_00)]

const RULES = `1. 每天可签到一次，七天为一轮，漏签不清零。
2. 每轮第3天和第7天必得红包，其余各天得积分。
3. 红包自领取起7天内有效。`

const checkIns = state(() => [12, 10, 9].map(age => ({ uid: 1, dateline: daysAgo(age) })))

const checkInsOf = ({ uid }: Member) => checkIns().filter(checkIn => checkIn.uid === uid)
/**
 * Counts check-ins, not dates, which is why a gap does no harm. After three comes index 3, 15
 * points; after seven the cycle starts again at index 0.
 */
const rewardOf = (earlierCheckIns: number) => CYCLE[earlierCheckIns % CYCLE.length]!

function isDoneToday(member: Member) {
  // Local midnight, turned from milliseconds into the seconds that `dateline` uses.
  const midnight = new Date().setHours(0, 0, 0, 0) / 1000
  return checkInsOf(member).some(checkIn => checkIn.dateline >= midnight)
}

export const checkInCalls: Calls = {
  'client/member/signin/loadSignin'(call) {
    const member = signedIn(call)
    // Past rewards are not stored but worked out from their position, so a change to `CYCLE` also
    // changes the totals of earlier check-ins.
    const earned = checkInsOf(member).map((_, at) => rewardOf(at))
    const sum = (type: Reward['type']) =>
      earned.reduce((sum, reward) => sum + (reward.type === type ? reward.amount : 0), 0)
    const next = earned.length % CYCLE.length
    // A cycle that was completed today stays in sight until tomorrow.
    const done = !next && isDoneToday(member) ? CYCLE.length : next
    // `nextHb` counts the check-ins up to and including the next packet: with three done it is 4.
    // The cycle ends with a packet, so the search finds one from any start.
    return {
      config: CYCLE.map(({ type, amount }, at) => ({
        day: at + 1,
        type,
        is_signin: Number(at < done),
        amount: type === 'hongbao' ? String(amount / 100) : '0',
      })),
      today_is_signin: Number(isDoneToday(member)),
      signedCount: done,
      nextHb: CYCLE.slice(next).findIndex(reward => reward.type === 'hongbao') + 1,
      intro: RULES,
      tj: { jifenSum: sum('jifen'), hbSum: money(sum('hongbao')), signinCount: earned.length },
    }
  },

  'client/member/signin/doSignin'(call) {
    const member = signedIn(call)
    if (isDoneToday(member)) refuse('今天已经签到过了')
    // Read before the new check-in is stored; afterwards the count would be one higher and give
    // the following day's reward.
    const reward = rewardOf(checkInsOf(member).length)
    checkIns().push({ uid: member.uid, dateline: now() })
    giveReward(member, reward, '签到')
    return { msg: reward.type === 'jifen' ? `${reward.amount}积分` : `${reward.amount / 100}元红包` }
  },
}
