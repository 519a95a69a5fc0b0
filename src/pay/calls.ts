import { call } from '@/service/client'
import type { Loose } from '@/service/loose'
import type { BrowserTrade, OrderToPay, PayCode, PayParameters } from './records'

export const paymentOrderInfo = call<{ order_id: string }, { order?: OrderToPay; money?: Loose }>(
  'client/payment/orderinfo',
)

export const paymentOrder = call<{ order_id: string; code: PayCode; use_money: boolean }, PayParameters>(
  'client/payment/order',
  { spends: true },
)
export const paymentPeicard = call<{ code: PayCode; card_id: Loose }, PayParameters>(
  'client/payment/peicard',
  { spends: true },
)
export const paymentHbPackage = call<{ code: PayCode; package_id: Loose }, PayParameters>(
  'client/payment/hbPackage',
  { spends: true },
)

export const lmtinfpaylifeGold = call<
  { code?: string; set_id?: string; in_weixin?: string; wx_openid: string },
  BrowserTrade
>('client/payment/lifeGold')
