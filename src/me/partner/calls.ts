import { call } from '@/service/client'

/** `from` is what the applicant wants to be: "shop" a merchant, "paotui" a rider. */
export const memberSignupJoinin = call<{ name: string; mobile: string; code: string; from: string }>(
  'client/member/signup/join_in',
  { personal: true },
)
