// Paying for orders and for everything else.
import { joinCalls } from '../protocol/call'
import { orderPaymentCalls } from './order'
import { purchaseCalls } from './purchases'

export const paymentCalls = joinCalls(orderPaymentCalls, purchaseCalls)
