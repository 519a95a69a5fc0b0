import { call } from '@/service/client'

export interface NewPassword {
  new_passwd: string
  sms_code: string
}

export const ucenterForgot = call<NewPassword & { mobile: string }>('client/passport/forgot', {
  signsIn: true,
})
export const ucenterChangePwd = call<NewPassword>('client/member/passwd', { personal: true })
