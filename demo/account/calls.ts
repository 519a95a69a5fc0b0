import { joinCalls } from '../protocol/call'
import { smsCalls } from './sms'

export const accountCalls = joinCalls(smsCalls)
