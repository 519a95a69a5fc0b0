// A member's red packets and coupons. Amounts are yuan, shown as they came.
import type { Loose } from '@/service/loose'

interface Voucher {
  title?: string
  /** The last day, as a text. */
  ltime?: Loose
  is_canuse?: Loose
}

export interface MemberHongbao extends Voucher {
  hongbao_id: string | number
  amount?: Loose
  min_amount?: Loose
  limit_time_label?: string
}

export interface Coupon extends Voucher {
  coupon_id: string | number
  coupon_amount?: Loose
  order_amount?: Loose
}
