// Who has blocked whom. A blocked member's messages are refused.
import { findMember } from '../members'
import { Answer, field, pageOf, refuse, signedIn, type Calls } from '../protocol/call'
import type { Member } from '../protocol/member'
import { between } from './mailbox'
import { ago } from './posts'
import { isTied, setTie, tiesOf } from './ties'

/**
 * A block has one direction: it is kept with the member who set it, and says nothing of the
 * other's blocks.
 */
export const hasBlocked = (me: Member, other: Member) => isTied(me, 'blocks', other.uid)

export const blockCalls: Calls = {
  'life/shield/shield'(call) {
    const me = signedIn(call)
    const other = findMember(Number(field(call, 'shield_uid')))
    // Any status but '1' lifts the block.
    const blocks = field(call, 'status') === '1'
    // Stands before setTie, so no member gets a tie to themselves.
    if (me === other) refuse('不能屏蔽自己')
    setTie(me, 'blocks', other.uid, blocks)
    return new Answer({ message: blocks ? '屏蔽成功' : '已移出屏蔽名单' })
  },

  'life/shield/getShield'(call) {
    const me = signedIn(call)
    // The page is cut first, so members and messages are looked up for its rows alone.
    const items = pageOf(call, tiesOf(me, 'blocks')).map(({ to }) => {
      const other = findMember(to)
      // Undefined when the two never wrote to each other, and message then stays undefined too.
      const last = between(me, other).at(-1)
      const message = last && { content: last.content, dateline: ago(last.dateline) }
      return { shield_uid: String(to), nickname: other.nickname, face: other.face, message }
    })
    return { items }
  },
}
