// The city's members and their sessions.
import { randomUUID } from 'node:crypto'
import { picture } from './pictures/address'
import { field, refuse, type Calls } from './protocol/call'
import { state } from './protocol/state'

export interface Member {
  uid: number
  nickname: string
  mobile: string
  face: string
  /** In cents. */
  balance: number
}

/** Every sample member signs in with this. It opens nothing but the demo city. */
export const SAMPLE_PASSWORD = process.env.DEMO_PASSWORD ?? '123456'

export const members = state((): [Member, Member] => [
  { uid: 1, nickname: '林小满', mobile: '13800000001', face: picture('woman-light'), balance: 2000 },
  { uid: 2, nickname: '周远山', mobile: '13800000002', face: picture('man-light'), balance: 50000 },
])

export const sessions = state(() => new Map<string, Member>())

export function openSession(member: Member) {
  const token = `${member.uid}-KT${randomUUID().replaceAll('-', '').toUpperCase()}`
  sessions().set(token, member)
  return token
}

/** The member behind a token. No token and the fallback token are a guest; any other has ended. */
export function memberOf(token: string) {
  if (!token || token === process.env.VITE_FALLBACK_TOKEN) return undefined
  return sessions().get(token) ?? refuse('登录已过期，请重新登录', '101')
}

export const memberCalls: Calls = {
  'client/passport/login'(call) {
    const member = members().find(({ mobile }) => mobile === field(call, 'mobile'))
    if (!member || field(call, 'passwd') !== SAMPLE_PASSWORD) refuse('手机号或密码不正确')
    return { uid: member.uid, token: openSession(member) }
  },
}
