/*
 * Declares the endpoints of a single takeaway order as typed functions, with `changes` set on
 * those behind the order's actions.
 */
import { call } from '@/service/client'
import type { Id } from '@/service/loose'
import type { LogEntry, WaimaiOrder } from './records'

/**
 * The errand calls of the order list share this type, so a field added here is asked of them too.
 */
export type Asked = { order_id: Id }

export const waimaiOrderDetail = call<Asked, { detail?: WaimaiOrder }>('client/waimai/order/detail')
export const waimaiOrderStatus = call<Asked, { logs?: LogEntry[] }>('client/waimai/order/status')
/** `data` is the rider's distance in words. */
export const waimaiOrderJuli = call<Asked>('client/waimai/order/order_map')
export const waimaiOrderCui = call<Asked>('client/waimai/order/remind', { changes: true })
export const waimaiOrderConfirm = call<Asked>('client/waimai/order/confirm', { changes: true })
export const waimaiOrderCanel = call<Asked>('client/waimai/order/chargeback', { changes: true })
