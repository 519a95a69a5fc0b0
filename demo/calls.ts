// Every call that the city answers: one line for each file of calls.
import { addressCalls } from './addresses'
import { footerCalls } from './footer'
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
  ...memberCalls,
  ...storeCalls,
  ...addressCalls,
  ...walletCalls,
  ...checkoutCalls,
  ...trackingCalls,
  ...orderPaymentCalls,
  ...purchaseCalls,
}
