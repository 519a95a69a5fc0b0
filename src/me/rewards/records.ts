// Reward money. Amounts are yuan, shown as they came.
import type { Loose } from '@/service/loose'

export interface RewardEarning {
  face?: string
  buyer?: string
  intro?: string
  money?: Loose
}

export interface MemberReward {
  /** Earned so far. */
  allmoney?: Loose
  /** What can be withdrawn now. */
  money?: Loose
  /** How many earnings there were. */
  allorders?: Loose
  /** Whether a payment app's wallet is bound. */
  is_bind?: Loose
  items?: RewardEarning[]
}

export interface RewardWithdrawal {
  intro?: string
  money?: Loose
  type_label?: string
  dateline?: Loose
}

/** To the balance, or to the payment app's wallet. */
export type RewardWay = 'money' | 'wxpay'
