// What red packets and coupons have in common. Money is in cents.
import type { Member } from '../protocol/member'
import { now } from '../protocol/state'

export interface Voucher {
  uid: number
  title: string
  amount: number
  /** The least that the goods must cost, with packing and after the store's own reductions. */
  least: number
  /** End of validity, in Unix seconds. */
  ltime: number
  /** The order that used it. */
  order_id?: number
}

export const inDays = (days: number) => now() + Math.round(days * 86_400)

export const isSpendable = (voucher: Voucher, member: Member) =>
  voucher.uid === member.uid && !voucher.order_id && voucher.ltime > now()

/** Used or expired. */
export const isSpent = (voucher: Voucher, member: Member) =>
  voucher.uid === member.uid && !isSpendable(voucher, member)
