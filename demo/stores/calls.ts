// Every call about takeaway stores.
import { joinCalls } from '../protocol/call'
import { storeCouponCalls } from './coupons'
import { favouriteCalls } from './favourites'
import { listCalls } from './list'
import { menuCalls } from './menu'
import { pageCalls } from './page'
import { reviewCalls } from './reviews'
import { searchCalls } from './search'

/**
 * `joinCalls` throws as this module loads if two of these answer one endpoint, so their order
 * never decides which handler wins.
 */
export const storeCalls = joinCalls(
  favouriteCalls,
  listCalls,
  menuCalls,
  pageCalls,
  reviewCalls,
  searchCalls,
  storeCouponCalls,
)
