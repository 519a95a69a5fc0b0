// Dining at a table.
import { joinCalls } from '../protocol/call'
import { tableMenuCalls } from './menu'
import { tableOrderCalls } from './ordering'

/**
 * Joins the menu calls and the order calls into one table.
 */
export const dineinCalls = joinCalls(tableMenuCalls, tableOrderCalls)
