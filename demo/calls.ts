// Every call that the city answers: one line for each area.
import { accountCalls } from './account/calls'
import { addressCalls } from './addresses'
import { centreCalls } from './centre'
import { dineinCalls } from './dinein/calls'
import { footerCalls } from './footer'
import { homeCalls } from './home/calls'
import { lifeCalls } from './life/calls'
import { mallCalls } from './mall/calls'
import { noticeCalls } from './notices'
import { orderCalls } from './orders/calls'
import { partnerCalls } from './partners'
import { paymentCalls } from './payment/calls'
import { pointsCalls } from './points/calls'
import { joinCalls } from './protocol/call'
import { storeCalls } from './stores/calls'
import { walletCalls } from './wallet/calls'

/**
 * Merges the handler tables of the separate areas into one table keyed by endpoint. An endpoint
 * may appear in just one of them, however deep the tables were joined before: a second handler for
 * it makes joinCalls throw, so a clash shows as soon as this module loads.
 */
export const calls = joinCalls(
  footerCalls,
  homeCalls,
  lifeCalls,
  mallCalls,
  accountCalls,
  storeCalls,
  addressCalls,
  walletCalls,
  centreCalls,
  pointsCalls,
  partnerCalls,
  noticeCalls,
  orderCalls,
  dineinCalls,
  paymentCalls,
)
