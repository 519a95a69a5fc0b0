// The city's rider, his figures and his tips.
import { at } from '../map/places'
import { findMember, members } from '../members'
import { picture } from '../pictures/address'
import { Answer, field, money, pageOf, refuse, signedIn, type Call, type Calls } from '../protocol/call'
import { now, state } from '../protocol/state'
import type { Rider } from './records'

export const rider: Rider = {
  staff_id: 1,
  name: '赵一帆',
  face: picture('person-biking-light', 200),
  mobile: '13900000011',
  ...at(-260, 210),
}

const FIGURES = {
  all_order: 8642,
  score: '4.9',
  avg_order: 36,
  avg_distance: '82.5',
  today_distance: '41.3',
  all_diatance: '19806',
}
const SCORE_COUNTS = { 5: 2318, 4: 164, 3: 27, 2: 6, 1: 3 }

/** Newest first, in cents. A tip that the app creates stays unpaid: there is no cashier for it. */
export const tips = state(() =>
  members()
    .slice(2)
    .map(({ uid }, place) => ({
      uid,
      amount: [2_00, 5_00, 1_00, 6_60, 2_00][place % 5]!,
      dateline: now() - (place * 31 + 2) * 3500,
      paid: true,
    })),
)

const paidTips = () => tips().filter(tip => tip.paid)

function mustNameRider(call: Call) {
  if (field(call, 'staff_id') !== String(rider.staff_id)) refuse('骑手不存在')
}

export const riderCalls: Calls = {
  'client/staff/staff/detail'(call) {
    mustNameRider(call)
    const staff = { name: rider.name, face: rider.face }
    return new Answer({ data: { staff, ...FIGURES, count_reward: paidTips().length }, comment: SCORE_COUNTS })
  },

  'client/staff/staff/ordercreate'(call) {
    const { uid } = signedIn(call)
    mustNameRider(call)
    const amount = Math.round(Number(field(call, 'money')) * 100)
    if (!Number.isFinite(amount) || amount <= 0) refuse('请输入正确的打赏金额')
    tips().unshift({ uid, amount, dateline: now(), paid: false })
  },

  'client/staff/staff/reward'(call) {
    mustNameRider(call)
    const items = pageOf(call, paidTips(), 12).map(({ uid, amount, dateline }) => {
      const { nickname, face } = findMember(uid)
      return { member: { nickname, face }, amount: money(amount), dateline }
    })
    return new Answer({ items })
  },
}
