// Every call about takeaway stores.
import { joinCalls } from '../protocol/call'
import { listCalls } from './list'
import { menuCalls } from './menu'
import { pageCalls } from './page'
import { reviewCalls } from './reviews'

export const storeCalls = joinCalls(listCalls, menuCalls, pageCalls, reviewCalls)
