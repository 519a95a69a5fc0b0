// A member's own lists: the likes on their posts, and the comments and replies that they have received and written.
import { findMember } from '../members'
import { pageOf, signedIn, type Call, type Calls } from '../protocol/call'
import type { Member } from '../protocol/member'
import type { Comment, Post, Reply } from './model'
import { ago, postRecord, posts } from './posts'
import { removedPosts, type RemovedPost } from './removed'
import { tiesTo } from './ties'

/**
 * A removed post keeps its id, author and comments but has no `content`; `summary` tells the two
 * apart by that field.
 */
type AnyPost = Post | RemovedPost
/**
 * Without `reply` the remark is the comment itself; with it, the remark is that reply and
 * `comment` is the thread it belongs to.
 */
type Remark = { post: AnyPost; comment: Comment; reply?: Reply }

/**
 * Removed posts are included so that members still find what was said under them. The spread makes
 * a new array, which leaves both stores untouched.
 */
const allPosts = (): AnyPost[] => [...posts(), ...removedPosts()]

const person = ({ uid, nickname, face }: Member) => ({ uid: String(uid), nickname, face })

function summary(post: AnyPost, call: Call) {
  // This must come before `postRecord`, which needs the fields that a removed post has lost.
  if (!('content' in post)) return { life_id: '0', content: '该帖子已被删除' }
  const { life_id, type, thumb } = postRecord(post, call)
  // General posts have no title, so their content stands in for it.
  return { life_id, type, thumb, content: post.title || post.content }
}

/**
 * A comment passes for a reply without `to`. `remarkRecord` relies on this: for a comment `to` is
 * undefined and `to_reply_id` becomes '0'.
 */
const saidIn = ({ comment, reply }: Remark): Reply => reply ?? comment

/** Whom it answers. */
const addresseeOf = ({ post, comment, reply }: Remark) => (reply ? (reply.to ?? comment) : post).author

/**
 * Describes up to three levels: what was said, the comment it hangs under if it is a reply, and
 * the reply that it answers if there is one. That last reply names its own addressee too, which is
 * the author of the comment when it answered the comment directly.
 */
function remarkRecord(remark: Remark, call: Call) {
  const { post, comment, reply } = remark
  const { author, content, dateline, to } = saidIn(remark)
  return {
    ...person(author),
    content,
    format_dateline: ago(dateline),
    life: summary(post, call),
    comment_id: String(comment.id),
    reply_id: String(reply?.id ?? 0),
    to_reply_id: String(to?.id ?? 0),
    comment: reply && { nickname: comment.author.nickname, content: comment.content },
    reply: to && {
      nickname: to.author.nickname,
      to_nickname: (to.to ?? comment).author.nickname,
      content: to.content,
    },
  }
}

/** Newest first. */
function remarkPage(call: Call, isListed: (remark: Remark) => boolean) {
  // Flattens posts into comments and then each comment into itself followed by its replies, so a
  // comment with three replies gives four remarks. Equal times are settled by the higher id.
  const remarks = allPosts()
    .flatMap(post => post.comments.map(comment => ({ post, comment })))
    .flatMap((thread): Remark[] => [thread, ...thread.comment.replies.map(reply => ({ ...thread, reply }))])
    .filter(isListed)
    .sort((a, b) => saidIn(b).dateline - saidIn(a).dateline || saidIn(b).id - saidIn(a).id)
  return { items: pageOf(call, remarks).map(remark => remarkRecord(remark, call)) }
}

export const noticeCalls: Calls = {
  /** One notice a post, with its latest liker. */
  'life/zan/getZan'(call) {
    const me = signedIn(call)
    const liked = allPosts()
      .filter(post => post.author === me)
      .flatMap(post => {
        const likes = tiesTo('likes post', post.id)
        // The first liker in the order of `tiesTo` who isn't the author counts as the latest. A
        // post that only its author has liked gives no notice, though the author's own like is
        // part of `number`.
        const latest = likes.find(({ uid }) => uid !== me.uid)
        return latest ? [{ post, latest, number: likes.length }] : []
      })
      .sort((a, b) => b.latest.dateline - a.latest.dateline)
    const items = pageOf(call, liked).map(({ post, latest, number }) => ({
      ...person(findMember(latest.uid)),
      dateline: ago(latest.dateline),
      number,
      life: summary(post, call),
    }))
    return { items }
  },

  'life/comment/myReceive'(call) {
    const me = signedIn(call)
    // Both tests are needed: a member who replies to their own comment is the addressee as well as
    // the speaker, and that remark belongs only in the list of what they wrote.
    return remarkPage(call, remark => addresseeOf(remark) === me && saidIn(remark).author !== me)
  },

  'life/comment/mySend'(call) {
    const me = signedIn(call)
    return remarkPage(call, remark => saidIn(remark).author === me)
  },
}
