// Every call that the city answers: one line for each file of calls.
import { addressCalls } from './addresses'
import { footerCalls } from './footer'
import { homeCalls } from './home/calls'
import { postCalls } from './life/posts'
import { mallCalls } from './mall/mall'
import { memberCalls } from './members'
import { checkoutCalls } from './orders/checkout'
import { trackingCalls } from './orders/tracking'
import { orderPaymentCalls } from './payment/order'
import { purchaseCalls } from './payment/purchases'
import type { Calls } from './protocol/call'
import { storeCalls } from './stores/calls'
import { walletCalls } from './wallet/calls'

export const calls: Calls = {
  ...footerCalls,
  ...homeCalls,
  ...postCalls,
  ...mallCalls,
  ...memberCalls,
  ...storeCalls,
  ...addressCalls,
  ...walletCalls,
  ...checkoutCalls,
  ...trackingCalls,
  ...orderPaymentCalls,
  ...purchaseCalls,
}
