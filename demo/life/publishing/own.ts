import { field, refuse, signedIn, type Call } from '../../protocol/call'
import { findPost } from '../posts'

/** The post that a call names, which only its author may spend on, and only while it stands. */
export function ownPost(call: Call) {
  const member = signedIn(call)
  const post = findPost(Number(field(call, 'life_id')))
  if (post.author !== member) refuse('只能操作自己的帖子')
  return post.closed || post.rejectedFor ? refuse('该帖子已失效') : post
}
