// A rider and the tips that were given, as the server sends them. Distances are km, amounts yuan.
import type { Loose } from '@/service/loose'

export interface StaffProfile {
  staff?: { face?: string; name?: string }
  score?: Loose
  /** Deliveries in all, and on an average day. */
  all_order?: Loose
  avg_order?: Loose
  avg_distance?: Loose
  today_distance?: Loose
  /** Spelt so on the wire. */
  all_diatance?: Loose
  /** How many tips. */
  count_reward?: Loose
}

/** How many reviewers gave each score from 1 to 5. */
export type ScoreCounts = Record<number, Loose>

export interface StaffReward {
  member?: { face?: string; nickname?: string }
  dateline?: Loose
  amount?: Loose
}
