// Every call about takeaway stores.
import { joinCalls } from '../protocol/call'
import { favouriteCalls } from './favourites'
import { listCalls } from './list'
import { menuCalls } from './menu'
import { pageCalls } from './page'
import { reviewCalls } from './reviews'

export const storeCalls = joinCalls(favouriteCalls, listCalls, menuCalls, pageCalls, reviewCalls)
