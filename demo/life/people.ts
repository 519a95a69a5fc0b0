// Members as the life pages show them: their page, whom they follow and what they collect, and whom to follow.
import { findMember, members } from '../members'
import { field, pageOf, signedIn, type Call, type Calls } from '../protocol/call'
import type { Member } from '../protocol/member'
import { isPublic, newestFirst, postRecord, posts } from './posts'
import { isTied, tiesOf, tiesTo } from './ties'

/**
 * A new array on each call, so the homepage may sort it in place. Posts under review, rejected or
 * revoked are left out, and their likes don't count towards `zan`.
 */
const postsBy = (member: Member) => posts().filter(post => post.author === member && isPublic(post))

function memberRecord(member: Member, call: Call) {
  // `collects` counts a member's followers, while `zan` adds up the likes on their public posts.
  const { uid, nickname, face } = member
  return {
    uid,
    nickname,
    face,
    collects: tiesTo('follows', uid).length,
    zan: postsBy(member).reduce((sum, post) => sum + tiesTo('likes post', post.id).length, 0),
    is_collect: Number(isTied(call.member, 'follows', uid)),
    is_me: Number(call.member === member),
  }
}

/**
 * `life/collect/recommend` needs no sign-in. It builds the records first and then uses their
 * flags, which are the numbers 0 and 1, to drop the viewer and those already followed. The most
 * liked come first, and the list isn't paged.
 */
export const peopleCalls: Calls = {
  'life/life/homepage'(call) {
    const member = findMember(Number(field(call, 'uid')))
    const items = pageOf(call, postsBy(member).sort(newestFirst)).map(post => postRecord(post, call))
    return { member: memberRecord(member, call), items }
  },

  'life/collect/getCollects'(call) {
    const viewer = signedIn(call)
    if (field(call, 'type') === 'life_member')
      return {
        // The flag's column is filled only where others are listed too.
        items: pageOf(call, tiesOf(viewer, 'follows')).map(({ to }) => ({
          ...memberRecord(findMember(to), call),
          is_collect: '0',
        })),
      }
    // Goes through the ties rather than the posts, so the order is that of the collecting. A post
    // that has been deleted or is no longer public drops out before paging, which keeps the pages
    // full.
    const collected = tiesOf(viewer, 'collects post').flatMap(({ to }) =>
      posts().filter(post => post.id === to && isPublic(post)),
    )
    return { items: pageOf(call, collected).map(post => postRecord(post, call)) }
  },

  'life/collect/recommend': call => ({
    items: members()
      .map(member => memberRecord(member, call))
      .filter(({ is_me, is_collect }) => !is_me && !is_collect)
      .sort((a, b) => b.zan - a.zan),
  }),
}
