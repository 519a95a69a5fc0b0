// A member's own record, and each change to it.
import { members } from '../members'
import { Answer, field, money, refuse, signedIn, type Calls } from '../protocol/call'
import type { Member } from '../protocol/member'
import { keepDataAddress } from '../protocol/uploads'
import { changePassword } from './passport'
import { memberWithMobile } from './register'
import { redeemCode, validMobile } from './sms'

/**
 * Callers work out the fields as arguments, so a refusal among them comes before anything is
 * assigned and the record stays as it was.
 */
function change(member: Member, fields: Partial<Member>, message = '修改成功') {
  Object.assign(member, fields)
  return new Answer({ message })
}

export const profileCalls: Calls = {
  'client/member/info'(call) {
    // Sample or new members may lack sex and wx_openid; they are sent as "0" and an empty text.
    const { face, nickname, sex = 0, mobile, wx_openid = '', balance } = signedIn(call)
    return { face, nickname, sex: String(sex), mobile, wx_openid, money: money(balance) }
  },

  'client/member/updatename'(call) {
    const member = signedIn(call)
    const nickname = field(call, 'nickname').trim() || refuse('昵称不能为空')
    // The member's own record is passed over, so saving an unchanged nickname is accepted. The
    // comparison uses the trimmed name.
    if (members().some(other => other !== member && other.nickname === nickname))
      refuse('这个昵称已经有人用了')
    return change(member, { nickname })
  },

  'client/member/updatesex'(call) {
    const { sex } = call.data
    // Takes the numbers 1 and 2 only; the text "1" is refused, although the member's info sends
    // sex as text.
    return change(signedIn(call), { sex: sex === 1 || sex === 2 ? sex : refuse('请选择性别') })
  },

  'magic/upload_by_data': call =>
    new URL(keepDataAddress(field(call, 'file')) ?? refuse('图片上传失败'), call.site).href,

  'client/member/updateface': call =>
    change(signedIn(call), { face: field(call, 'face') || refuse('请选择头像') }, '头像修改成功'),

  'client/member/updatemobile'(call) {
    const member = signedIn(call)
    const mobile = validMobile(field(call, 'new_mobile'))
    // Also refuses the member's present number, which is found here like another's.
    if (memberWithMobile(mobile)) refuse('该手机号已被注册')
    // The code must have gone to the new number, which proves that the member holds it.
    redeemCode(mobile, field(call, 'sms_code'))
    return change(member, { mobile }, '换绑成功')
  },

  'client/member/passwd': call => changePassword(signedIn(call), call),

  'client/member/nobindweixin': call => change(signedIn(call), { wx_openid: '' }, '解绑成功'),
}
