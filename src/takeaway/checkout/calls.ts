import { call } from '@/service/client'
import type { Id } from '@/service/loose'
import type { CheckoutInfo } from './records'
import type { CreateRequest, PreviewRequest } from './requests'

type Opening = { shop_id: Id; lng: number | string; lat: number | string; products: string }

export const orderWaimaiOrder = call<Opening, CheckoutInfo>('client/waimai/order/order')
export const openCheckout = orderWaimaiOrder
export const orderWaimaiPreinfo = call<PreviewRequest, CheckoutInfo>('client/waimai/order/preinfo')
export const orderWaimaiCreate = call<CreateRequest, { order_id: Id }>('client/waimai/order/create', {
  spends: true,
})
