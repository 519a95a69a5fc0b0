// One post or article in full, with the first page of its comments; liking an article, and reporting a post.
import { CENTRE, distanceLabel, metresBetween } from '../map/places'
import { Answer, appLink, field, refuse, signedIn, type Call, type Calls } from '../protocol/call'
import { state } from '../protocol/state'
import { commentPage, hasCommented } from './comments'
import type { Post } from './model'
import { findArticle, newsCategories, newsRecord } from './news'
import { packetFields } from './packets'
import { AUDIT, auditOf, dateAndTime, findPost, postRecord } from './posts'
import { signUpFields } from './signUps'
import { isTied, setTie, tiesTo } from './ties'

/**
 * `life/life/report` keeps this to one entry for a member and a post, by looking for the pair
 * before it adds one.
 */
export const reports = state((): { uid: number; postId: number; reason: string }[] => [])

/**
 * Indexed by the values of `AUDIT`: 0 pending, 1 approved, 2 rejected. The order must follow those
 * numbers.
 */
const AUDIT_LABELS = ['帖子审核中，通过后大家就能看到', '审核通过', '帖子未通过审核']

/**
 * The order of the spreads matters. `packetFields` comes after `postRecord` and replaces its
 * `hongbao`. Without an active packet it also sets `hongbao_id` to 0, where the list record still
 * gives the id of an unpaid or revoked one; with an active packet it leaves the id from
 * `postRecord` in place.
 */
const detailOf = (post: Post, call: Call) => ({
  ...postRecord(post, call),
  ...packetFields(post, call),
  ...signUpFields(post, call),
  mobile: post.mobile,
  add_attr: post.extras,
  top_time: post.pinnedUntil,
  status_label: AUDIT_LABELS[auditOf(post)],
  reason: post.rejectedFor ?? '',
  is_lz: Number(post.author === call.member),
  is_collect: Number(isTied(call.member, 'collects post', post.id)),
  is_comment: Number(hasCommented(post, call)),
  collects: tiesTo('collects post', post.id).length,
  juli_label: post.place?.point
    ? distanceLabel(metresBetween(post.place.point, call.position ?? CENTRE))
    : '未知',
})

export const detailCalls: Calls = {
  'life/life/detail'(call) {
    const post = findPost(Number(field(call, 'life_id')))
    // Authors can open their own post in any state. Only the review counts here, so a revoked post
    // that was approved still opens for everybody.
    if (auditOf(post) !== AUDIT.approved && post.author !== call.member) refuse('帖子还没有通过审核')
    // Counted before the record is built, so the answer includes this view.
    post.views++
    return { detail: detailOf(post, call), items: commentPage(post, call) }
  },

  'life/life/report'(call) {
    const { uid } = signedIn(call)
    const post = findPost(Number(field(call, 'life_id')))
    if (reports().some(report => report.uid === uid && report.postId === post.id))
      refuse('您已经举报过该帖子了', '213')
    // Reached only by a first report, as `refuse` ends the call for a second one.
    reports().push({ uid, postId: post.id, reason: field(call, 'content') })
    return new Answer({ message: '举报成功' })
  },

  'news/news/detail'(call) {
    const article = findArticle(Number(field(call, 'news_id')))
    article.views++
    // `newsRecord` comes first and the fields after it add what a list leaves out, such as the
    // markup and the full time. The likes are ties of their own kind, 'likes news', so an article
    // and a post with the same id don't share them.
    const detail = {
      ...newsRecord(article),
      type_label: 'news',
      content: article.markup,
      uid: '0',
      closed: '0',
      cate_title: newsCategories.find(({ cate_id }) => cate_id === article.cate_id)?.title,
      update_time: dateAndTime(article.dateline),
      link: appLink(call, `/lifes/pages/postdetails/postdetails?news_id=${article.id}`),
      zan: tiesTo('likes news', article.id).length,
      is_zan: Number(isTied(call.member, 'likes news', article.id)),
    }
    return { detail, items: commentPage(article, call) }
  },

  'news/zan/zan'(call) {
    // The article is looked up first, so that no tie is made to an id that doesn't exist. Any
    // `status` but '1' passes false to `setTie`.
    const { id } = findArticle(Number(field(call, 'news_id')))
    setTie(signedIn(call), 'likes news', id, field(call, 'status') === '1')
  },
}
