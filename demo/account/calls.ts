/*
 * Joins the account folder's separate call tables into the one table that it exports.
 */
import { joinCalls } from '../protocol/call'
import { agreementCalls } from './agreement'
import { outsideCalls } from './outside'
import { passportCalls } from './passport'
import { profileCalls } from './profile'
import { smsCalls } from './sms'

export const accountCalls = joinCalls(agreementCalls, outsideCalls, passportCalls, profileCalls, smsCalls)
