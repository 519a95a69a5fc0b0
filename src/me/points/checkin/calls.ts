import { call } from '@/service/client'
import type { Loose } from '@/service/loose'

export interface SigninDay {
  day?: Loose
  /** The day's reward: "hongbao" is a red packet of `amount` yuan, "jifen" is points. */
  type?: string
  amount?: Loose
  is_signin?: Loose
}

export interface SigninState {
  /** The days of the cycle. */
  config?: SigninDay[]
  /** Zero while today's check-in is open. */
  today_is_signin?: Loose
  signedCount?: Loose
  /** The days until a red packet is certain. */
  nextHb?: Loose
  /** The rules. */
  intro?: string
  /** The member's totals: points, red-packet yuan and check-ins. */
  tj?: { jifenSum?: Loose; hbSum?: Loose; signinCount?: Loose }
}

const STATE = 'client/member/signin/loadSignin'
export const ucenterSigninLoad = call<void, SigninState>(STATE)
export const loadStateQuietly = call<void, SigninState>(STATE, { quiet: true })
export const ucenterSigninDo = call<void, { msg?: string }>('client/member/signin/doSignin', {
  changes: true,
})
