// The tickets of what the wallet holds.
import { text } from '@/service/loose'
import type { HeldCoupon, HeldPacket } from './records'
import { couponTicket, lastDay, packetTicket, type VoucherTicket } from './tickets'

const terms = ({ value, condition, title }: VoucherTicket) => ({ value, condition, title })

export type HeldTicket = ReturnType<typeof terms> & { validity: string; source?: string }

export const heldCoupon = (coupon: HeldCoupon): HeldTicket => ({
  ...terms(couponTicket(coupon)),
  validity: lastDay(coupon.ltime),
})

export const heldPacket = (packet: HeldPacket): HeldTicket => ({
  ...terms(packetTicket(packet)),
  validity: `${lastDay(packet.ltime)} ${text(packet.limit_stime)}-${text(packet.limit_ltime)}可用`,
  source: packet.from_label,
})

/** A packet as an invitation gives it: without its hours and its source. */
export const claimedPacket = (packet: HeldPacket): HeldTicket => ({
  ...terms(packetTicket(packet)),
  validity: lastDay(packet.ltime),
})
