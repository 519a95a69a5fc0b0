// The tickets of what the wallet holds. Unlike the checkout's, their last day comes as a time.
import { text, type Loose } from '@/service/loose'
import { format_time } from '@/service/time'
import type { HeldCoupon, HeldPacket } from './records'
import { couponTicket, packetTicket, type VoucherTicket } from './tickets'

export type HeldTicket = Pick<VoucherTicket, 'value' | 'condition' | 'title' | 'validity'> & {
  source?: string
}

function held({ value, condition, title }: VoucherTicket, ltime: Loose): HeldTicket {
  return { value, condition, title, validity: `有效期至：${format_time('Y-m-d', ltime)}` }
}

export const heldCoupon = (coupon: HeldCoupon) => held(couponTicket(coupon), coupon.ltime)

/** Without its hours and its source. */
export const plainPacket = (packet: HeldPacket) => held(packetTicket(packet), packet.ltime)

export function heldPacket(packet: HeldPacket): HeldTicket {
  const ticket = plainPacket(packet)
  return {
    ...ticket,
    validity: `${ticket.validity} ${text(packet.limit_stime)}-${text(packet.limit_ltime)}可用`,
    source: packet.from_label,
  }
}
