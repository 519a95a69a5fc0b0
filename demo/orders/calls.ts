// From the checkout to what comes after an order.
import { joinCalls } from '../protocol/call'
import { checkoutCalls } from './checkout'
import { trackingCalls } from './tracking'

export const orderCalls = joinCalls(checkoutCalls, trackingCalls)
