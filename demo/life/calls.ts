// Posts, people and messages.
import { joinCalls } from '../protocol/call'
import { feedCalls } from './feed'
import { reactionCalls } from './reactions'

export const lifeCalls = joinCalls(feedCalls, reactionCalls)
