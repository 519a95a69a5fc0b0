// Grabbing a share of a post's red packet, and the log of who got what.
import { Answer, field, money, pageOf, refuse, signedIn, type Call, type Calls } from '../protocol/call'
import { now } from '../protocol/state'
import { earnIntoBalance } from '../wallet/rewards'
import { hasCommented } from './comments'
import type { Packet, Post } from './model'
import { activePacket, findPost, isPublic, posts } from './posts'

/**
 * Summed from the grabs each time, so there is no separate total to keep in step with them.
 */
const taken = (packet: Packet) => packet.grabs.reduce((sum, grab) => sum + grab.amount, 0)

/**
 * Compares member objects, not ids. A guest has no member and so matches no grab.
 */
const ownGrab = (packet: Packet, call: Call) => packet.grabs.find(grab => grab.member === call.member)

const counts = (packet: Packet) => ({
  title: packet.title,
  hongbao_amount: money(packet.total),
  pick_amount: money(taken(packet)),
  number: String(packet.shares),
  pick_number: String(packet.grabs.length),
})

/** What a post's own page is told of its red packet. An unpaid one is nobody's business yet. */
export function packetFields(post: Post, call: Call) {
  const packet = activePacket(post)
  // The zero and the empty strings replace what `postRecord` says of an unpaid or closed packet.
  if (!packet) return { hongbao_id: 0, hongbao: '', hongbao_log: '', get_hongbao: 0 }
  const grab = ownGrab(packet, call)
  return {
    hongbao: {
      ...counts(packet),
      need_comment: packet.needsComment ? '1' : '0',
      need_password: packet.password ? '1' : '0',
    },
    hongbao_log: grab ? { amount: money(grab.amount) } : '',
    get_hongbao: packet.wait,
  }
}

/** A random share is less than twice the average of what is left, so every later one gets a cent at least. */
function nextShare(packet: Packet) {
  // A random share lies between 1 and twice the average less 1. With 10 cents for 3 shares the
  // average is 3, so the first gets 1 to 5 and at least 5 remain for two. The last share takes the
  // whole rest. Equal shares are rounded down and the last gets the remainder: 3, 3 and 4. This
  // needs at least one cent for each share that is left.
  const sharesLeft = packet.shares - packet.grabs.length
  const average = Math.floor((packet.total - taken(packet)) / sharesLeft)
  return packet.isRandom && sharesLeft > 1 ? 1 + Math.floor(Math.random() * (2 * average - 1)) : average
}

export const packetCalls: Calls = {
  'life/hongbao/getHongbao'(call) {
    const member = signedIn(call)
    const post = findPost(Number(field(call, 'life_id')))
    const packet = activePacket(post)
    // Without an active packet the id is undefined and equals no number, so this one test covers a
    // missing, unpaid or closed packet and a wrong id.
    if (!isPublic(post) || packet?.id !== Number(field(call, 'hongbao_id'))) refuse('红包不存在')
    // Asked before the count, so a member who has a share is told so even when the packet is
    // empty.
    if (ownGrab(packet, call)) refuse('您已经抢过该红包了')
    if (packet.grabs.length >= packet.shares) refuse('红包已被抢完')
    if (packet.needsComment && !hasCommented(post, call)) refuse('评论后才能领取红包')
    if (packet.password && packet.password !== field(call, 'password').trim()) refuse('口令不正确')
    // Drawn before the push, because `nextShare` works out the remaining money and shares from the
    // grabs. Nothing is awaited from the checks to the push, so no other call can slip in and take
    // the same share.
    const amount = nextShare(packet)
    packet.grabs.push({ member, amount, dateline: now() })
    earnIntoBalance(member, post.author, amount, '领取帖子红包')
    return new Answer({ message: '领取成功' })
  },

  'life/hongbao/logs'(call) {
    // Asks only that the packet is paid, so the log can still be read after the author has revoked
    // the post.
    const post = posts().find(
      ({ packet }) => packet?.isPaid && packet.id === Number(field(call, 'hongbao_id')),
    )
    if (!post?.packet) refuse('红包不存在')
    const { packet, author } = post
    // Without grabs this is -Infinity, which does no harm as there are no items to compare.
    // Several equal largest shares are all marked, and none is in a packet of equal shares.
    const largest = Math.max(...packet.grabs.map(grab => grab.amount))
    return {
      hongbao: {
        ...counts(packet),
        face: author.face,
        nickname: author.nickname,
        my_amount: money(ownGrab(packet, call)?.amount ?? 0),
      },
      items: pageOf(call, [...packet.grabs].reverse()).map(({ member, amount }) => ({
        face: member.face,
        nickname: member.nickname,
        amount: money(amount),
        is_max: Number(packet.isRandom && amount === largest),
      })),
    }
  },
}
