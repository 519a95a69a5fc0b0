import { call } from '@/service/client'
import type { Loose } from '@/service/loose'

/** `sms_code` 0: the SMS is on its way. 1: none was sent, and the captcha comes first. */
export const sendSms = call<{ mobile: string; img_code?: string; uni_sign?: string }, { sms_code?: Loose }>(
  'magic/sendsms',
  { signsIn: true },
)
