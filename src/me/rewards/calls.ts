import { call } from '@/service/client'
import type { MemberReward, RewardWay, RewardWithdrawal } from './records'

export const ucenterMyReward = call<{ page: number }, MemberReward>('client/member/reward/index')
export const ucenterRewardWithDraw = call<{ money: number; type: RewardWay }>(
  'client/member/reward/deposit',
  { spends: true },
)
export const ucenterRewardLogs = call<{ page: number }, RewardWithdrawal[]>('client/member/reward/getDeposit')
