// A member's red packets and coupons. Amounts are yuan, shown as they came.
import type { Id, Loose } from '@/service/loose'

interface Voucher {
  title?: string
  /** The last day, in Unix seconds or as a text. */
  ltime?: Loose
  is_canuse?: Loose
}

export interface MemberHongbao extends Voucher {
  hongbao_id: Id
  amount?: Loose
  min_amount?: Loose
  limit_time_label?: string
}

export interface Coupon extends Voucher {
  coupon_id: Id
  coupon_amount?: Loose
  order_amount?: Loose
}

/** A red packet as the wallet lists it. */
export interface HeldPacket extends MemberHongbao {
  ltime_label?: string
  limit_stime?: string
  limit_ltime?: string
  from_label?: string
  /** The order that used it; 0 if it expired unused. */
  order_id?: Loose
}

export interface HeldCoupon extends Coupon {
  order_id?: Loose
}
