import type { Id, Loose } from '@/service/loose'
import type { LifePost } from '../records'

/** A time in these records is a display text, except in a chat message. */
export interface LifeConversation {
  /** The other person. */
  obj_uid?: Id
  to_nickname?: string
  face?: string
  /** Unread messages. */
  number?: Loose
  content?: string
  dateline?: string
}

export interface LifeChatMessage {
  uid?: Id
  face?: string
  content?: string
  /** Unix seconds. */
  dateline?: Loose
  is_me?: Loose
}

export interface ShieldedUser {
  shield_uid?: Id
  face?: string
  nickname?: string
  message?: { content?: string; dateline?: string }
}

/** A removed post has the id 0, and as its content what the server says in its place. */
export type PostSummary = Partial<Pick<LifePost, 'life_id' | 'type' | 'content' | 'thumb'>>

/** Who has done something about a post. */
export interface Notice {
  uid?: Id
  face?: string
  nickname?: string
  life?: PostSummary | []
}

export interface PraiseNotice extends Notice {
  dateline?: string
  /** How many like the post. */
  number?: Loose
}

/** A comment, or a reply in a comment's thread. */
export interface CommentNotice extends Notice {
  comment_id?: Id
  reply_id?: Id
  to_reply_id?: Id
  format_dateline?: string
  content?: string
  /** The thread's comment, and the reply that this one answers. */
  comment?: { nickname?: string; content?: string } | []
  reply?: { nickname?: string; to_nickname?: string; content?: string } | []
}
