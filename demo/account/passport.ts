// Signing in and out, and the way back in without the password.
import { openSession, sessions } from '../members'
import { Answer, field, refuse, type Call, type Calls } from '../protocol/call'
import type { Member } from '../protocol/member'
import { memberWithIdentity } from './outside'
import { findOrRegister, memberWithMobile } from './register'
import { redeemCode } from './sms'

/**
 * The fields that are present, not their values, choose the way in: an empty sms_code is still
 * checked as a code and never falls through to the password.
 */
function whoSignsIn(call: Call) {
  if ('wx_openid' in call.data) return memberWithIdentity(call)
  const mobile = field(call, 'mobile') || refuse('请输入手机号')
  if ('sms_code' in call.data) {
    // Comes before registering, so a wrong code leaves no new account behind.
    redeemCode(mobile, field(call, 'sms_code'))
    return findOrRegister(mobile)
  }
  const member = memberWithMobile(mobile)
  // An unknown number and a member without a password both give undefined here, which no sent text
  // equals, so both get the same refusal as a wrong password.
  return member?.passwd === field(call, 'passwd') ? member : refuse('手机号或密码不正确')
}

/** Sets the call's new password, if its code is the one sent to the member's number. */
export function changePassword(member: Member, call: Call) {
  const passwd = field(call, 'new_passwd')
  // Checked before the code is redeemed, so that a password that is too short does not use the
  // code up.
  if (passwd.length < 6) refuse('密码不能少于6位')
  redeemCode(member.mobile, field(call, 'sms_code'))
  member.passwd = passwd
  return new Answer({ message: '密码修改成功' })
}

export const passportCalls: Calls = {
  'client/passport/login'(call) {
    const member = whoSignsIn(call)
    const data = { uid: member.uid, token: openSession(member), have_newhb: member.isNewcomer ? '1' : '0' }
    return new Answer({ message: '登录成功', data })
  },

  'client/passport/loginout': call => void sessions().delete(call.token),

  'client/passport/forgot': call =>
    changePassword(memberWithMobile(field(call, 'mobile')) ?? refuse('该手机号还没有注册'), call),
}
