import { joinCalls, money, signedIn, type Calls } from '../protocol/call'
import { cardCalls } from './cards'
import { packageCalls } from './packages'
import { announcePackets } from './packets'

const ownCalls: Calls = {
  'client/index/getTjHongbao': announcePackets,

  'client/member/info'(call) {
    const { face, nickname, mobile, balance } = signedIn(call)
    return { face, nickname, sex: '0', mobile, wx_openid: '', money: money(balance) }
  },
}

export const walletCalls = joinCalls(ownCalls, cardCalls, packageCalls)
