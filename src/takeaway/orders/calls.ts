/*
 * Declares the call that fetches the order list page by page, and the errand calls that its cards
 * send.
 */
import { call } from '@/service/client'
import type { Asked } from '../order/calls'
import type { OrderListItem } from './records'

export const orderList = call<{ page: number }, { items?: OrderListItem[] }>('client/order/index')
/**
 * Takes the same argument as the takeaway calls, so that both kinds fit one ActionTable.
 */
export const paotuiOrderCui = call<Asked>('client/paotui/order/cui', { changes: true })
export const paotuiOrderConfirm = call<Asked>('client/paotui/order/confirm', { changes: true })
export const paotuiOrderCanel = call<Asked>('client/paotui/order/canel', { changes: true })
