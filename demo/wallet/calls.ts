/*
 * Gathers the call tables of the wallet's parts into one; a new part's calls join `walletCalls`
 * only once its table is listed here.
 */
import { joinCalls } from '../protocol/call'
import { balanceCalls } from './balance'
import { cardCalls } from './cards'
import { invitationCalls } from './invitations'
import { logCalls } from './logs'
import { packageCalls } from './packages'
import { rewardCalls } from './rewards'
import { voucherCalls } from './voucherCalls'

export const walletCalls = joinCalls(
  logCalls,
  balanceCalls,
  voucherCalls,
  invitationCalls,
  rewardCalls,
  cardCalls,
  packageCalls,
)
