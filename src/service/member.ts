// The signed-in member's own record, which the profile, the wallet and the cashier all ask for.
import { call } from './client'
import type { Id, Loose } from './loose'

export interface MemberProfile {
  face?: string
  nickname?: string
  /** 1 male, 2 female; anything else is not chosen. */
  sex?: Loose
  mobile?: Id
  /** The linked outside account; empty without one. */
  wx_openid?: string
  /** The balance in yuan. */
  money?: Loose
}

export const ucenterMemberInfo = call<void, MemberProfile>('client/member/info')
