import { call } from '@/service/client'
import type { Asked } from '../../order/calls'
import type { RefundProgress } from './records'

type Request = Asked & { reason: string; content: string; photo: (string | null)[] }

export const waimaiOrderRefundReason = call<void, unknown, { items?: string[] }>(
  'client/waimai/order/get_refund_reason',
)
export const waimaiOrderRefundHandle = call<Request>('client/waimai/order/refund_handle', { changes: true })
export const waimaiOrderRefundDetail = call<Asked, unknown, RefundProgress>(
  'client/waimai/order/refund_detail',
)
export const waimaiOrderKefu = call<Asked>('client/waimai/order/kefu', { changes: true })
