// Who has signed up for the sample events.
import { members } from '../members'
import type { Member } from '../protocol/member'
import { now } from '../protocol/state'
import type { SignUp } from './model'

const heads: Record<number, number> = { 61: 6, 62: 11, 63: 9 }

/**
 * Sign-ups come ten minutes apart, the third 1,800 seconds after "since", but none later than now.
 * Posts not listed in heads get none.
 */
export const sampleSignUps = (postId: number, author: Member, since: number): SignUp[] =>
  members()
    .filter(member => member.uid > 10 && member !== author)
    .slice(0, heads[postId] ?? 0)
    .map((member, at) => ({
      id: at + 1,
      member,
      name: member.nickname,
      mobile: member.mobile,
      dateline: Math.min(now(), since + (at + 1) * 600),
    }))
