import { money, signedIn, type Calls } from '../protocol/call'
import { announcePackets } from './packets'

export const walletCalls: Calls = {
  'client/index/getTjHongbao': announcePackets,

  'client/member/info'(call) {
    const { face, nickname, mobile, balance } = signedIn(call)
    return { face, nickname, sex: '0', mobile, wx_openid: '', money: money(balance) }
  },
}
