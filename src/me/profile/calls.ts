import { call, http } from '@/service/client'

export const ucenterChangeName = call<{ nickname: string }>('client/member/updatename', { personal: true })
export const ucenterChangeSex = call<{ sex: number }>('client/member/updatesex', { personal: true })
export const ucenterChangePhone = call<{ new_mobile: string; sms_code: string }>(
  'client/member/updatemobile',
  { personal: true },
)
export const ucenterNoBindWeixin = call<void>('client/member/nobindweixin', { personal: true })
/** Nobody signs in for it. Like what spends, it is not repeated with another token, and so ends no other session. */
export const ucenterLoginout = () => http('client/passport/loginout', {}, { signsIn: true, spends: true })

/** `file` is a data address; the answer is the stored picture's address. */
export const uploadByData = call<{ file: string }, string>('magic/upload_by_data', { personal: true })
export const ucenterChangeFace = call<{ face: string }>('client/member/updateface', { personal: true })
