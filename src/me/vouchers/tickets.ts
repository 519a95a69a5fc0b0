// The server's red packets and coupons as the texts of their tickets.
import { isOn, text } from '@/service/loose'
import type { Coupon, MemberHongbao } from './records'

export const packetTicket = (packet: MemberHongbao) => ({
  id: packet.hongbao_id,
  value: packet.amount,
  condition: `满¥${packet.min_amount ?? 0}可用`,
  title: packet.title,
  validity: `有效期至：${text(packet.ltime)} ${text(packet.limit_time_label)}`,
  unusable: !isOn(packet.is_canuse),
})

export type VoucherTicket = ReturnType<typeof packetTicket>

export const couponTicket = (coupon: Coupon): VoucherTicket => ({
  id: coupon.coupon_id,
  value: coupon.coupon_amount,
  condition: `满¥${coupon.order_amount ?? 0}可用`,
  title: coupon.title,
  validity: `有效期至：${text(coupon.ltime)}可用`,
  unusable: !isOn(coupon.is_canuse),
})
