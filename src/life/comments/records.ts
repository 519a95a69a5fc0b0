import type { Id, Loose } from '@/service/loose'

/** What a comment and a reply have in common. */
interface Said {
  uid?: Id
  face?: string
  nickname?: string
  content?: string
  /** A display text. */
  dateline?: string
  is_me?: Loose
}

export interface LifeComment extends Said {
  comment_id?: Id
  reply_count?: Loose
}

export interface LifeReply extends Said {
  reply_id?: Id
  /** Whose reply it answers; 0 when it answers the comment. */
  to_uid?: Id
  to_nickname?: string
}
