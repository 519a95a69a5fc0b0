// A post as lists carry it, and a member's card. Each list sends only some of the fields.
import { count, isOn, list, text, type Id, type Loose } from '@/service/loose'

export interface LifeTag {
  tag_id?: Id
  title?: string
  color?: string
}

export interface Category {
  cate_id: Loose
  title?: string
}

/** A group of categories. Only a `child` can be chosen. */
export interface LifeCate {
  title?: string
  child?: Category[]
}

export interface LifePost {
  life_id: Id
  /** The author. */
  uid?: Id
  nickname?: string
  face?: string
  is_me?: Loose
  is_follow?: Loose
  /** The kind: "life", "house", "job", "second" or "community". */
  from?: string
  from_label?: string
  cate_id?: Id
  cate_title?: string
  tags?: LifeTag[]
  /** 0 text, 1 pictures, 2 video. */
  type?: Loose
  content?: string
  title?: string
  media?: { id?: Id; media?: string }[] | ''
  /** The cover picture. */
  thumb?: string
  /** The place's name, and its street address. */
  addr?: string
  design_addr?: string
  lat?: Loose
  lng?: Loose
  /** Both are display texts. */
  format_dateline?: string
  dateline?: string
  views?: Loose
  /** Likes. */
  zan?: Loose
  is_zan?: Loose
  comments?: Loose
  comment_items?: { nickname?: string; content?: string }[]
  link?: string
  is_top?: Loose
  hongbao_id?: Id
  hongbao_status?: Loose
  hongbao?: { hongbao_amount?: Loose; title?: string } | ''
  is_hongbao?: Loose
  /** 0 under review, 1 approved, 2 rejected. */
  audit?: Loose
  closed?: Loose
  /** The fixed attributes of its kind. */
  inherent_attr?: Record<string, Loose>
  /** A home's price in 10,000 yuan. */
  total_money?: Loose
  /** When an event's sign-up closes, in Unix seconds. */
  end_time_label?: Loose
}

export interface LifeMember {
  uid?: Id
  nickname?: string
  face?: string
  /** Fans. */
  collects?: Loose
  zan?: Loose
  /** The viewer follows them. */
  is_collect?: Loose
  is_me?: Loose
}

/** What a post shows; nothing for a type that the app does not know. */
export const bodyOf = ({ type }: Pick<LifePost, 'type'>) =>
  (['text', 'pictures', 'video'] as const)[count(type)]

/** The addresses of a post's pictures, or of its video. */
export const mediaOf = ({ media }: Pick<LifePost, 'media'>) => list(media || []).map(file => text(file.media))

/** The words that stand for a post in a short row. */
export const headlineOf = (post: LifePost) => text(post.from === 'life' ? post.content : post.title)

/** Notes a like or its end that the server has taken. Hearing the same twice counts once. */
export function setLiked(record: Pick<LifePost, 'is_zan' | 'zan'>, liked: boolean) {
  if (isOn(record.is_zan) !== liked) record.zan = Math.max(0, count(record.zan) + (liked ? 1 : -1))
  record.is_zan = liked ? '1' : '0'
}
