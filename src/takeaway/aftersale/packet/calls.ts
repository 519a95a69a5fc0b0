import { call } from '@/service/client'
import type { OrderShare } from './records'

/** For a visitor whom the server knows, asking is grabbing. */
export const memberHongbaoOrdershare = call<{ order_id: string; mobile?: string }, OrderShare>(
  'client/member/hongbao/ordershare',
)
export const memberHongbaoBindmobile = call<{ mobile: string }>('client/member/hongbao/bindmobile', {
  personal: true,
})
