import { call } from '@/service/client'
import type { Loose } from '@/service/loose'

interface SmsRequest {
  mobile: string
  img_code?: string
  uni_sign?: string
}

/** `sms_code` 0: the SMS is on its way. 1: none was sent, and the captcha comes first. */
export const sendSms = call<SmsRequest, { sms_code?: Loose }>('magic/sendsms', { personal: true })
/** The same, for whoever signs in with the code, or with the password that it proves. */
export const sendSignInSms: typeof sendSms = call('magic/sendsms', { signsIn: true })
