// Posts, people and messages.
import { joinCalls } from '../protocol/call'
import { commentCalls } from './comments'
import { detailCalls } from './detail'
import { feedCalls } from './feed'
import { messageCalls } from './messages'
import { packetCalls } from './packets'
import { publishingCalls } from './publishing/calls'
import { reactionCalls } from './reactions'
import { signUpCalls } from './signUps'

export const lifeCalls = joinCalls(
  feedCalls,
  reactionCalls,
  detailCalls,
  commentCalls,
  packetCalls,
  publishingCalls,
  signUpCalls,
  messageCalls,
)
