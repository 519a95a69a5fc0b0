// A post or a news article as its own page receives it, and what is read off it.
import { count, isOn, list, text, type Id, type Loose } from '@/service/loose'
import type { LifeComment } from '../comments/records'
import type { LifeHongbao } from '../packet/calls'
import type { LifePost } from '../records'
import type { LifeSignLog } from './event/button'

export interface LifePostDetail extends Partial<Omit<LifePost, 'hongbao'>> {
  /** The viewer is the author. */
  is_lz?: Loose
  is_collect?: Loose
  is_comment?: Loose
  mobile?: Loose
  /** How the review stands, and why. */
  status_label?: string
  reason?: string
  /** When its pinning ends, in Unix seconds. */
  top_time?: Loose
  add_attr?: { title?: string; value?: Loose }[]
  hongbao?: LifeHongbao | ''
  /** Empty until the viewer has grabbed a share. */
  hongbao_log?: unknown
  /** The seconds to wait before the packet opens. */
  get_hongbao?: Loose
  /** An event's sign-ups, and the viewer's own. */
  huodong_count?: Loose
  huodong_log?: LifeSignLog | ''
  /** A job's distance, and how many have collected it. */
  juli_label?: string
  collects?: Loose
  /** "news" for an article, whose `from` is then the name of its source. */
  type_label?: string
  news_id?: Id
  update_time?: string
  video_url?: string
}

/** The one record of an open page. Reloads and the reader's actions change it in place. */
export interface OpenPost extends LifePostDetail {
  firstComments: LifeComment[]
  /** In Unix seconds. Times left are told from this moment, and do not count down. */
  loadedAt: number
}

export const isNews = (post: LifePostDetail) => post.type_label === 'news'
export const isOwn = (post: LifePostDetail) => isOn(post.is_lz)
export const isApproved = (post: LifePostDetail) => isNews(post) || isOn(post.audit)
export const isLive = (post: LifePostDetail) => isApproved(post) && !count(post.closed)

const KINDS = ['second', 'house', 'job', 'community'] as const

/** Which body draws it; none for a kind that the app does not know. */
export function kindOf(post: LifePostDetail) {
  if (isNews(post)) return [0, 1].includes(count(post.type)) ? 'news' : undefined
  return post.from === 'life' ? 'life' : KINDS.find(kind => kind === post.from)
}

/** How long it stays pinned: "2天5时", "3时7分", and nothing in its last minute. */
export function stickTiem({ top_time, loadedAt }: Pick<OpenPost, 'top_time' | 'loadedAt'>) {
  const minutes = Math.floor((count(top_time) - loadedAt) / 60)
  const hours = Math.floor(minutes / 60)
  if (minutes < 1) return ''
  return hours < 24 ? `${hours}时${minutes % 60}分` : `${Math.floor(hours / 24)}天${hours % 24}时`
}

/** The free attributes that have a value. */
export const attributesOf = (post: LifePostDetail) => list(post.add_attr).filter(row => text(row.value))

export function placeOf({ lng, lat, addr, design_addr }: LifePostDetail) {
  if (count(lng) && count(lat))
    return { lng: count(lng), lat: count(lat), name: text(addr), address: text(design_addr) }
}
