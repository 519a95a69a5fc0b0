import { call } from '@/service/client'
import type { Amount } from './amount'
import type { ScoreCounts, StaffProfile, StaffReward } from './records'

type Rider = { staff_id: string }

export const staffDetail = call<Rider, StaffProfile, { comment?: ScoreCounts }>('client/staff/staff/detail')
/** Creates a tip. Its answer names nothing that a cashier could take. */
export const staffRewardOrder = call<Rider & { money: Amount }>('client/staff/staff/ordercreate', {
  spends: true,
})
export const staffRewardList = call<Rider & { page: number }, unknown, { items?: StaffReward[] }>(
  'client/staff/staff/reward',
)
