// What a check-in or a draw may bring: points, or a red packet of so many cents.
import type { Member } from '../protocol/member'
import { book } from '../wallet/ledger'
import { givePacket } from '../wallet/packets'
import { inDays } from '../wallet/vouchers'

export interface Reward {
  type: 'jifen' | 'hongbao'
  amount: number
}

/** `occasion` is "签到" or "抽奖". */
export function giveReward(member: Member, { type, amount }: Reward, occasion: string) {
  if (type === 'jifen') book(member, 'points', amount, `${occasion}奖励`)
  else
    givePacket({
      uid: member.uid,
      title: `${occasion}红包`,
      amount,
      least: amount * 5,
      ltime: inDays(7),
      source: `${occasion}奖励`,
    })
}
