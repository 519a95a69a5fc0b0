// Applications to join the platform as a merchant or a rider.
import { redeemCode, validMobile } from './account/sms'
import { field, refuse, type Calls } from './protocol/call'
import { state } from './protocol/state'

export const applications = state((): { name: string; mobile: string; from: string }[] => [])

export const partnerCalls: Calls = {
  'client/member/signup/join_in'(call) {
    // Trimmed first, so a name of nothing but spaces is refused as well.
    const name = field(call, 'name').trim() || refuse('请填写姓名')
    const mobile = validMobile(field(call, 'mobile'))
    const from = field(call, 'from')
    if (from !== 'shop' && from !== 'paotui') refuse('请选择入驻类型')
    // Comes after the other checks, so a missing name or an unknown kind is refused before the
    // code is touched. If this throws, no application is stored.
    redeemCode(mobile, field(call, 'code'))
    applications().push({ name, mobile, from })
  },
}
