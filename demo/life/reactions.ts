// Liking and collecting a post, and following a member.
import { findMember } from '../members'
import { Answer, field, refuse, signedIn, type Call, type Calls } from '../protocol/call'
import { findPost } from './posts'
import { setTie } from './ties'

/**
 * Every status other than "1" switches the tie off.
 */
const turnsOn = (call: Call) => field(call, 'status') === '1'

export const reactionCalls: Calls = {
  'life/zan/zan'(call) {
    // The post is looked up before the tie is set, and the stored id is that of the post found.
    setTie(signedIn(call), 'likes post', findPost(Number(field(call, 'life_id'))).id, turnsOn(call))
    return new Answer({ message: turnsOn(call) ? '点赞成功' : '取消点赞成功' })
  },

  'life/collect/collect'(call) {
    const member = signedIn(call)
    const type = field(call, 'type')
    const id = Number(field(call, 'can_id'))
    if (type === 'life') {
      // This runs whatever the status, so an author cannot undo a collection of their own post
      // either.
      if (findPost(id).author === member) refuse('不能收藏自己的帖子')
      setTie(member, 'collects post', id, turnsOn(call))
    } else if (type === 'life_member') {
      if (findMember(id) === member) refuse('不能关注自己')
      setTie(member, 'follows', id, turnsOn(call))
    } else refuse('收藏类型不正确')
  },
}
