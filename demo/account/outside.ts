// The outside account's provider knows one user, the second sample member. The stand-in's grants are not encrypted:
// they only name their kind.
import { members, openSession } from '../members'
import { picture } from '../pictures/address'
import { field, refuse, type Call, type Calls } from '../protocol/call'
import { findOrRegister } from './register'

const GRANTS = new Map<string, object>([
  [
    'getUserInfo',
    { unionId: 'u-yuanshan', openId: 'o-yuanshan', nickName: '远山', avatarUrl: picture('mountain') },
  ],
  ['getPhoneNumber', { purePhoneNumber: '13800000002' }],
])

const openId = (call: Call) => field(call, 'wx_openid') || refuse('请先授权登录')

export const memberWithIdentity = (call: Call) =>
  members().find(member => member.wx_openid === openId(call)) ?? refuse('该微信还没有绑定手机号', '105')

export const outsideCalls: Calls = {
  'client/wxapp/endata': call =>
    (field(call, 'code') && field(call, 'iv') && GRANTS.get(field(call, 'endata'))) ||
    refuse('授权失败，请重试'),

  'client/passport/wxbind'(call) {
    const wx_openid = openId(call)
    const member = Object.assign(findOrRegister(field(call, 'mobile')), { wx_openid })
    return { uid: member.uid, token: openSession(member) }
  },
}
