// The city's posts, their states, and the record that lists carry of one.
import { appLink, field, money, refuse, type Call } from '../protocol/call'
import { now, state } from '../protocol/state'
import { FAMILIES } from './categories'
import type { Post } from './model'
import { samplePosts } from './samples'
import { isTied, tiesTo } from './ties'

/**
 * `posts()` gives the stored array itself, not a copy. Deleting a post and `manyPosts` change it
 * in place with `splice`, so sort a filtered copy and not this.
 */
export const posts = state(samplePosts)

/**
 * Gives a post or ends the call through `refuse`. The state of the post isn't looked at, so
 * callers must check for themselves whether the viewer may see it.
 */
export const findPost = (id: number) => posts().find(post => post.id === id) ?? refuse('帖子不存在或已删除')

/**
 * The numbers go to the client as `audit` and index the status labels, so they can't be changed
 * alone.
 */
export const AUDIT = { pending: 0, approved: 1, rejected: 2 }

export function auditOf(post: Post) {
  // A rejection outweighs the time of approval. Otherwise the state follows from the clock and
  // nothing has to be switched: a post counts as approved from the very second of `approvedAt`.
  if (post.rejectedFor) return AUDIT.rejected
  return now() < post.approvedAt ? AUDIT.pending : AUDIT.approved
}

/** Everybody's lists show it. */
export const isPublic = (post: Post) => auditOf(post) === AUDIT.approved && !post.closed

export const isPinned = (post: Post) => post.pinnedUntil > now()

/**
 * The id settles equal times, so posts of the same second keep one order from page to page.
 */
export const newestFirst = (a: Post, b: Post) => b.dateline - a.dateline || b.id - a.id

/** The red packet that readers see. */
export const activePacket = (post: Post) => (post.packet?.isPaid && !post.closed ? post.packet : undefined)

/** How long ago, as the server words it. */
export function ago(time: number) {
  // Each unit is rounded down: 59 seconds are under a minute and get the first wording, 90 minutes
  // are 1 hour and 47 hours are 1 day. A time in the future gives a negative number and the first
  // wording too.
  const minutes = Math.floor((now() - time) / 60)
  if (minutes < 1) return '刚刚'
  if (minutes < 60) return `${minutes}分钟前`
  return minutes < 24 * 60 ? `${Math.floor(minutes / 60)}小时前` : `${Math.floor(minutes / 24 / 60)}天前`
}

/** "2026-03-08 19:30" on the city's clocks, which are 8 hours ahead of UTC. */
export const dateAndTime = (time: number) =>
  new Date((time + 8 * 3600) * 1000).toISOString().slice(0, 16).replace('T', ' ')

export function postRecord(post: Post, call: Call) {
  const { id, from, category, author, title, content, photos, video, place, facts, closes, packet } = post
  // A video takes the place of the photos, also for `type` and `thumb` below.
  const files = video ? [video.address] : photos
  // `hongbao_id` and `hongbao` are filled for an unpaid or closed packet as well; this flag tells
  // whether readers can use it.
  const active = Number(Boolean(activePacket(post)))
  // Comments are stored oldest first, so the preview shows the two earliest.
  const previewed = field(call, 'comment_type') === 'not_show' ? [] : post.comments.slice(0, 2)
  // Without files `media` is an empty string, not an empty list. A file's id is the post's id
  // followed by its position: the second photo of post 41 is '411'. `total_money` is set for
  // houses alone: an area of 90 at a price of 20000 gives '180', and facts that aren't numbers
  // give '0'. `end_time_label` is the raw closing time in seconds, while `end_time` is the same
  // moment as text.
  return {
    life_id: String(id),
    from,
    from_label: FAMILIES[from].title,
    title,
    content,
    uid: author.uid,
    nickname: author.nickname,
    face: author.face,
    cate_id: String(category.id),
    cate_title: category.title,
    tags: post.tags.map(tag => ({ tag_id: String(tag.id), title: tag.title, color: tag.colour })),
    type: video ? '2' : photos.length ? '1' : '0',
    media: files.length ? files.map((media, index) => ({ id: `${id}${index}`, media })) : '',
    thumb: video?.cover ?? photos[0] ?? '',
    addr: place?.name ?? '',
    design_addr: place?.address ?? '',
    lat: String(place?.point?.lat ?? ''),
    lng: String(place?.point?.lng ?? ''),
    format_dateline: ago(post.dateline),
    dateline: ago(post.dateline),
    views: post.views,
    zan: String(tiesTo('likes post', id).length),
    comments: post.comments.length,
    comment_items: previewed.map(({ author, content }) => ({ nickname: author.nickname, content })),
    link: appLink(call, `/lifes/pages/postdetails/postdetails?life_id=${id}`),
    is_follow: Number(isTied(call.member, 'follows', author.uid)),
    is_zan: isTied(call.member, 'likes post', id) ? '1' : '0',
    is_me: Number(call.member?.uid === author.uid),
    is_top: isPinned(post) ? '1' : '0',
    audit: String(auditOf(post)),
    closed: post.closed ? '1' : '0',
    hongbao_id: packet?.id ?? 0,
    hongbao_status: active,
    is_hongbao: active,
    hongbao: packet ? { hongbao_amount: money(packet.total), title: packet.title } : '',
    inherent_attr: closes ? { ...facts, end_time: dateAndTime(closes) } : facts,
    end_time_label: closes,
    total_money:
      from === 'house' ? ((Number(facts.area) * Number(facts.price)) / 10_000 || 0).toFixed(0) : undefined,
  }
}
