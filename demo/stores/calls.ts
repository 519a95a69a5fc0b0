// Every call about takeaway stores.
import type { Calls } from '../protocol/call'
import { listCalls } from './list'
import { menuCalls } from './menu'
import { pageCalls } from './page'
import { reviewCalls } from './reviews'

export const storeCalls: Calls = { ...listCalls, ...menuCalls, ...pageCalls, ...reviewCalls }
