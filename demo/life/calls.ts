// Posts, people and messages.
import { joinCalls } from '../protocol/call'
import { postCalls } from './posts'

export const lifeCalls = joinCalls(postCalls)
