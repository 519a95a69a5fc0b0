import { call } from '@/service/client'
import type { Loose } from '@/service/loose'

export interface Session {
  token?: string
  /** A newcomer's red packets are waiting. */
  have_newhb?: Loose
}

export const ucenterLogin = call<{ mobile: string } & ({ passwd: string } | { sms_code: string }), Session>(
  'client/passport/login',
  { signsIn: true },
)
export const appAgreement = call<void, { detail?: { content?: string } }>('client/app/agreement')
