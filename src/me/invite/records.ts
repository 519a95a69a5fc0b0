// Invitations. Figures are shown as they came.
import type { Loose } from '@/service/loose'

interface Friend {
  face?: string
  nickname?: string
}

export interface InviteData {
  /** Rewards received, in yuan. */
  invite_money?: Loose
  /** Friends who have registered and not ordered yet. */
  invite_count?: Loose
  /** Friends successfully invited, in spite of its name. */
  invite_ing?: Loose
}

export interface InviteRank {
  member?: Friend
  invite_count?: Loose
  invite_money?: Loose
}

/** The inviter's side. */
export interface Invitations {
  invite_data?: InviteData
  ranks?: InviteRank[]
  share_url?: string
  cfg?: { intro_format?: string }
}

export interface InviteRecord {
  member?: Friend
  money?: Loose
  dateline?: Loose
}

/** The invited friend's side. */
export interface Invitation {
  member?: Friend
  total_money?: Loose
  inviteCfg?: { intro?: string }
}

/** The account that an invitation's red packets went to. */
export interface Claim {
  uid: Loose
  mobile: string
}
