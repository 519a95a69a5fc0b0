import type { Loose } from '@/service/loose'

/** Who is signed in, and what they hold. A visitor has no `uid` above 0. */
export interface MemberSummary {
  uid?: Loose
  face?: string
  nickname?: string
  mobile?: string
  money?: Loose
  hongbao_count?: Loose
  coupon_count?: Loose
  jifen?: Loose
  msg_new_count?: Loose
  have_peicard?: Loose
}

/** An entry that the site has configured. */
export interface CustomModuleItem {
  type?: string
  title?: string
  photo?: string
  intro?: string
  phone?: Loose
  link?: string
}

export interface MemberCenter {
  detail?: MemberSummary
  site?: {
    have_signin?: Loose
    /** The grid, then two blocks of rows. */
    customModule?: CustomModuleItem[][]
  }
}
