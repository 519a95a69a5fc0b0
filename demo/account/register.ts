// Accounts by mobile number. A number that has proved itself by an SMS code gets one.
import { members } from '../members'
import { picture } from '../pictures/address'
import type { Member } from '../protocol/member'
import { validMobile } from './sms'

export const memberWithMobile = (mobile: string) => members().find(member => member.mobile === mobile)

export const findOrRegister = (mobile: string) => memberWithMobile(mobile) ?? register(validMobile(mobile))

function register(mobile: string) {
  const member: Member = {
    uid: Math.max(100, ...members().map(({ uid }) => uid)) + 1,
    nickname: `邻居${mobile.slice(-4)}`,
    mobile,
    face: picture('hatching-chick', 45),
    balance: 0,
    points: 0,
    gold: 0,
    isNewcomer: true,
  }
  members().push(member)
  return member
}
