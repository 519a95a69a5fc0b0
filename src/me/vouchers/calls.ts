import { call } from '@/service/client'
import type { HeldCoupon, HeldPacket } from './records'

type Packets = { items?: HeldPacket[] }

export const ucenterHongBao = call<{ page: number }, Packets>('client/member/hongbao/index')
export const ucenterHongBaoHistory = call<{ page: number; status?: 0 }, Packets>(
  'client/member/hongbao/history',
)
export const ucenterHongBaoExchange = call<{ sn: string }>('client/member/hongbao/exchange', {
  personal: true,
})
export const ucenterGetNewHongbao = call<void, Packets>('client/member/hongbao/getNewHongbao')

export const ucenterCoupon = call<{ page: number; status: 0 | 1 }, { items?: HeldCoupon[] }>(
  'client/member/coupon/index',
)
