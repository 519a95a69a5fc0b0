// Every call that gives or takes points.
import { joinCalls } from '../protocol/call'
import { checkInCalls } from './checkIn'
import { exchangeCalls } from './exchanges'
import { lotteryCalls } from './lottery'

export const pointsCalls = joinCalls(checkInCalls, exchangeCalls, lotteryCalls)
