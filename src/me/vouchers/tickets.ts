// The server's red packets and coupons as the texts of their tickets.
import { isOn, text, type Loose } from '@/service/loose'
import { format_time } from '@/service/time'
import type { Coupon, MemberHongbao } from './records'

/** The last day comes as a time or as a text. */
export const lastDay = (ltime: Loose) =>
  `有效期至：${Number.isNaN(Number(ltime)) ? text(ltime) : format_time('Y-m-d', ltime)}`

export const packetTicket = (packet: MemberHongbao) => ({
  id: packet.hongbao_id,
  value: packet.amount,
  condition: `满¥${packet.min_amount ?? 0}可用`,
  title: packet.title,
  validity: `${lastDay(packet.ltime)} ${text(packet.limit_time_label)}`,
  unusable: !isOn(packet.is_canuse),
})

export type VoucherTicket = ReturnType<typeof packetTicket>

export const couponTicket = (coupon: Coupon): VoucherTicket => ({
  id: coupon.coupon_id,
  value: coupon.coupon_amount,
  condition: `满¥${coupon.order_amount ?? 0}可用`,
  title: coupon.title,
  validity: `${lastDay(coupon.ltime)}可用`,
  unusable: !isOn(coupon.is_canuse),
})
