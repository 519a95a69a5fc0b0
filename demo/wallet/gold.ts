// Gold coins, which pay for posting and pinning.
import type { Member } from '../members'
import { state } from '../protocol/state'

/** The lots on sale, priced in cents. */
export const goldSets = [
  { set_id: 1, coins: 60, price: 600 },
  { set_id: 2, coins: 330, price: 3000 },
]

/** Coins by member id. */
export const gold = state(() => new Map<number, number>())

export function giveGold({ uid }: Member, coins: number) {
  gold().set(uid, (gold().get(uid) ?? 0) + coins)
}
