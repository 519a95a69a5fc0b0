// A member's own posts: the three lists, revoking and deleting.
import { Answer, field, pageOf, refuse, signedIn, type Calls } from '../protocol/call'
import { book } from '../wallet/ledger'
import type { Post } from './model'
import { activePacket, AUDIT, auditOf, findPost, isPublic, newestFirst, postRecord, posts } from './posts'
import { removedPosts } from './removed'

/** 1 published, 2 under review, 3 no longer valid. */
function listOf(post: Post) {
  // A revoked post lands in 3 whatever its review says, and so does a rejected one. Each post is
  // thus in exactly one list.
  if (isPublic(post)) return 1
  return !post.closed && auditOf(post) === AUDIT.pending ? 2 : 3
}

/** Its pinning is lost, and what is left of its red packet goes back to its author. */
function close(post: Post) {
  // Read before `closed` is set, because `activePacket` gives nothing for a closed post. For the
  // same reason a post that is revoked first and deleted later pays back only once.
  const packet = activePacket(post)
  if (packet) {
    const taken = packet.grabs.reduce((sum, { amount }) => sum + amount, 0)
    // From a packet of 500 cents with grabs of 120 and 80, 300 go back. An unpaid packet isn't
    // active, so nothing is booked for it.
    book(post.author, 'balance', packet.total - taken, '帖子红包退回')
  }
  post.closed = true
  post.pinnedUntil = 0
}

export const ownCalls: Calls = {
  'life/life/myItems'(call) {
    const member = signedIn(call)
    const found = posts().filter(
      post => post.author === member && listOf(post) === Number(field(call, 'status')),
    )
    return { items: pageOf(call, found.sort(newestFirst)).map(post => postRecord(post, call)) }
  },

  'life/life/delete'(call) {
    const member = signedIn(call)
    const post = findPost(Number(field(call, 'life_id')))
    const status = field(call, 'status')
    if (post.author !== member) refuse('只能操作自己的帖子')
    if (status !== '1' && status !== '2') refuse('操作类型不正确')
    // Applies to revoking alone: a revoked post can still be deleted.
    if (status === '2' && post.closed) refuse('帖子已经撤销')
    close(post)
    if (status === '1') {
      posts().splice(posts().indexOf(post), 1)
      // The comments live on here for the lists in `noticeCalls`, which go through removed posts
      // too.
      removedPosts().push({ id: post.id, author: member, comments: post.comments })
    }
    return new Answer({ message: status === '1' ? '删除成功' : '撤销成功' })
  },
}
