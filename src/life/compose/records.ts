import type { Loose } from '@/service/loose'
import type { LifeTag } from '../records'

/** So many days at the top of a list, for so many gold coins. */
export interface LifeStickOption {
  stick_id: Loose
  stick_day?: Loose
  stick_gold?: Loose
}

/** A fixed field of a post kind. */
export interface LifeInherentAttr {
  /** The name under which its value is sent. */
  field: string
  title?: string
  /** "text", "number", "digit", "location", "select", "time" or "photo". */
  type?: string
  option?: string[]
  unit?: string
}

/** A free text field of a category. */
interface LifeAddAttr {
  attr_id: Loose
  title?: string
}

/** The composer's settings for one category. */
export interface LifePreinfo {
  cate?: { title?: string; parent_id?: Loose }
  tags?: LifeTag[]
  life_stick?: LifeStickOption[]
  inherent_attr?: LifeInherentAttr[]
  add_attr?: LifeAddAttr[]
  mobile?: string
  gold?: Loose
  /** What the post costs without pinning. */
  total_gold?: Loose
  charge_url?: string
  /** "0" every post costs `life_price`, "1" all are free, "2" some are free each `free_type` ("day" or "month"). */
  free_style?: Loose
  free_type?: string
  last_free?: Loose
  life_price?: Loose
  /** The places for pinned posts that are still free. */
  last_top?: Loose
}

export interface PinOffer {
  items?: LifeStickOption[]
  /** When the post's pinning ends. */
  top_time?: Loose
  gold?: Loose
  charge_url?: string
}

/** A red packet as its author sets it up. */
export interface PacketTerms {
  /** In yuan: the total of random shares (`type` "1"), or each of equal ones. */
  amount?: Loose
  type?: Loose
  number?: Loose
  title?: string
  need_comment?: Loose
  need_password?: Loose
  password?: Loose
}

export interface PosterShare {
  cate_title?: string
  title?: string
  link?: string
  poster?: string
}
