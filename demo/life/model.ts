// What the city knows of a post. Its likes and collections are ties.
import type { Point } from '../map/places'
import type { Member } from '../protocol/member'
import type { Category, Family, Tag } from './categories'

/** Times are Unix seconds. */
export interface Post {
  id: number
  from: Family
  category: Category
  tags: Tag[]
  author: Member
  /** The number to call. */
  mobile: string
  /** General posts have none. */
  title: string
  content: string
  photos: string[]
  /** A post has pictures or a video, never both. */
  video?: { address: string; cover: string }
  /** The map may know nothing of a place but its name. */
  place?: { name: string; address: string; point?: Point }
  dateline: number
  views: number
  /** The fixed attributes of its family, by their fields. */
  facts: Record<string, string>
  /** The free attributes of its category. */
  extras: { title: string; value: string }[]
  /** It is under review until then. */
  approvedAt: number
  /** Why the review has turned it down, if it has. */
  rejectedFor?: string
  /** Its author has revoked it. */
  closed: boolean
  /** 0 if it has never been pinned. */
  pinnedUntil: number
  packet?: Packet
  /** Oldest first, like their replies. */
  comments: Comment[]
  /** When an event's sign-up closes. */
  closes?: number
  signUps: SignUp[]
}

export interface Reply {
  id: number
  author: Member
  content: string
  dateline: number
  /** The reply that it answers; none when it answers the comment. */
  to?: Reply
}

export interface Comment extends Omit<Reply, 'to'> {
  replies: Reply[]
}

/** A post's red packet. Money is in cents. */
export interface Packet {
  id: number
  title: string
  total: number
  shares: number
  /** Otherwise all shares are equal. */
  isRandom: boolean
  /** Readers see it only once it is paid. */
  isPaid: boolean
  needsComment: boolean
  /** Empty for none. */
  password: string
  /** The seconds that a reader stays before it opens. */
  wait: number
  /** Oldest first. */
  grabs: { member: Member; amount: number; dateline: number }[]
}

export interface SignUp {
  id: number
  member: Member
  name: string
  mobile: string
  dateline: number
}
