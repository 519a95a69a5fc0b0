// Posts, people and messages.
import { joinCalls } from '../protocol/call'
import { blockCalls } from './blocks'
import { commentCalls } from './comments'
import { detailCalls } from './detail'
import { feedCalls } from './feed'
import { messageCalls } from './messages'
import { newsCalls } from './news'
import { noticeCalls } from './notices'
import { ownCalls } from './own'
import { packetCalls } from './packets'
import { publishingCalls } from './publishing/calls'
import { peopleCalls } from './people'
import { reactionCalls } from './reactions'
import { signUpCalls } from './signUps'

/**
 * Joins the tables of calls, each keyed by its path such as 'life/shield/shield', into the one
 * that this folder offers. A new table has to be imported and listed here, or its paths are absent
 * from lifeCalls.
 */
export const lifeCalls = joinCalls(
  feedCalls,
  newsCalls,
  ownCalls,
  peopleCalls,
  reactionCalls,
  detailCalls,
  commentCalls,
  packetCalls,
  publishingCalls,
  signUpCalls,
  messageCalls,
  blockCalls,
  noticeCalls,
)
