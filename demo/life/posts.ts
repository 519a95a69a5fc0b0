// The city's posts, and the list of them.
import { CENTRE, metresBetween, type places } from '../map/places'
import type { Member } from '../members'
import { picture } from '../pictures/address'
import { appLink, field, pageOf, type Call, type Calls } from '../protocol/call'
import { now, state } from '../protocol/state'
import { samplePosts } from './samples'
import { isTied } from './ties'

export const FAMILIES = {
  life: { title: '同城话题', subject: 'speech-balloon' },
  job: { title: '招聘求职', subject: 'briefcase' },
  house: { title: '房屋租售', subject: 'house-with-garden' },
  second: { title: '二手闲置', subject: 'package' },
  community: { title: '社区活动', subject: 'party-popper' },
}
export type Family = keyof typeof FAMILIES

export interface Post {
  id: number
  from: Family
  category: { id: number; title: string }
  author: Member
  /** General posts have none. */
  title: string
  content: string
  photos: string[]
  place: (typeof places)[number]
  dateline: number
  views: number
  likes: number
  comments: { nickname: string; content: string }[]
  /** The fixed attributes of its family. */
  facts: Record<string, string>
  /** When an event's sign-up closes. */
  closes?: number
}

export const posts = state(samplePosts)

/** How long ago, as the server words it. */
export function ago(time: number) {
  const minutes = Math.floor((now() - time) / 60)
  if (minutes < 1) return '刚刚'
  if (minutes < 60) return `${minutes}分钟前`
  return minutes < 24 * 60 ? `${Math.floor(minutes / 60)}小时前` : `${Math.floor(minutes / 24 / 60)}天前`
}

function postRecord(post: Post, call: Call) {
  const { id, from, category, author, title, content, photos, place, facts, closes } = post
  return {
    life_id: String(id),
    ...{ from, title, content, uid: author.uid, nickname: author.nickname, face: author.face },
    cate_id: String(category.id),
    cate_title: category.title,
    tags: [],
    type: photos.length ? '1' : '0',
    media: photos.map((media, index) => ({ id: `${id}${index}`, media })),
    thumb: photos[0] ?? '',
    ...{ addr: place.name, design_addr: place.address, lat: String(place.lat), lng: String(place.lng) },
    format_dateline: ago(post.dateline),
    ...{ views: post.views, zan: post.likes, comments: post.comments.length },
    comment_items: field(call, 'comment_type') === 'not_show' ? [] : post.comments,
    link: appLink(call, `/lifes/pages/postdetails/postdetails?life_id=${id}`),
    is_follow: Number(isTied(call.member, 'follows', author.uid)),
    is_zan: isTied(call.member, 'likes post', id) ? '1' : '0',
    is_me: Number(call.member?.uid === author.uid),
    ...{ is_top: '0', audit: '1', closed: '0' },
    ...{ hongbao_id: 0, hongbao_status: 0, hongbao: '' },
    inherent_attr: closes ? { end_time: new Date(closes * 1000).toISOString().slice(0, 10) } : facts,
    end_time_label: closes,
    total_money:
      from === 'house' ? ((Number(facts.area) * Number(facts.price)) / 10_000).toFixed(0) : undefined,
  }
}

/** The page of posts that a call asks for. Its `status` is 0 newest, 1 popular, 2 followed, 3 nearest or 4 videos. */
export function postList(call: Call, from = field(call, 'from')) {
  const status = Number(field(call, 'status'))
  // Nobody follows anybody yet, and no post has a video.
  if (status === 2 || status === 4) return []
  const categories = field(call, 'cate_id').split(',').map(Number).filter(Boolean)
  const rank = (post: Post) =>
    status === 1
      ? -post.likes
      : status === 3
        ? metresBetween(post.place, call.position ?? CENTRE)
        : -post.dateline
  const found = posts()
    .filter(
      post => (!from || post.from === from) && (!categories.length || categories.includes(post.category.id)),
    )
    .sort((a, b) => rank(a) - rank(b))
  return pageOf(call, found, 5).map(post => postRecord(post, call))
}

export const postCalls: Calls = {
  'life/life/items': call => ({ items: postList(call) }),
  'life/cate/from': () => ({
    items: Object.entries(FAMILIES).map(([from, { title, subject }], index) => ({
      id: String(index + 1),
      from,
      title,
      icon: picture(subject),
    })),
  }),
}
