import { call } from '@/service/client'
import type { OutsideUser } from '@/service/config'
import type { Session } from '../calls'

export interface Identity {
  wx_unionid?: string
  wx_openid?: string
  wx_nickname?: string
  wx_headimgurl?: string
}

export const wxappendata = call<{ endata?: string; iv?: string; code: string }, OutsideUser>(
  'client/wxapp/endata',
  { signsIn: true },
)
export const wxapplogin = call<Identity, Session>('client/passport/login', { signsIn: true })
export const wxappwxbind = call<Identity & { mobile: string; sms_code: ''; check_sms: '' }, Session>(
  'client/passport/wxbind',
  { signsIn: true },
)
