// Publishing a post, and what its author can buy for it.
import { joinCalls } from '../../protocol/call'
import { createCalls } from './create'
import { fundingCalls } from './funding'
import { pinningCalls } from './pinning'
import { posterCalls } from './poster'

export const publishingCalls = joinCalls(createCalls, pinningCalls, fundingCalls, posterCalls)
