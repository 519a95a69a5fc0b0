// From the checkout to what comes after an order.
import { joinCalls } from '../protocol/call'
import { checkoutCalls } from './checkout'
import { complaintCalls } from './complaints'
import { errandCalls } from './errands'
import { listCalls } from './list'
import { refundCalls } from './refunds'
import { orderReviewCalls } from './reviews'
import { riderCalls } from './riders'
import { sharedPacketCalls } from './sharedPackets'
import { trackingCalls } from './tracking'

/**
 * Puts the call tables of ordering and of what follows it into one, keyed by paths such as
 * 'client/waimai/order/create'. A new table becomes part of orderCalls once it is listed here.
 */
export const orderCalls = joinCalls(
  checkoutCalls,
  trackingCalls,
  listCalls,
  errandCalls,
  orderReviewCalls,
  complaintCalls,
  refundCalls,
  riderCalls,
  sharedPacketCalls,
)
