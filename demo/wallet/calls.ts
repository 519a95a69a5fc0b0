import { joinCalls, type Calls } from '../protocol/call'
import { cardCalls } from './cards'
import { packageCalls } from './packages'
import { announcePackets } from './packets'

const ownCalls: Calls = {
  'client/index/getTjHongbao': announcePackets,
}

export const walletCalls = joinCalls(ownCalls, cardCalls, packageCalls)
