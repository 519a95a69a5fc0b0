// Where the city keeps the messages between members.
import { findMember } from '../members'
import type { Member } from '../protocol/member'
import { now, state } from '../protocol/state'
import { sampleMessages } from './sampleMessages'

export interface Message {
  id: number
  from: Member
  to: Member
  content: string
  dateline: number
  isRead: boolean
  /** Those of the two who have not deleted it. */
  keptBy: Member[]
}

/** Oldest first. */
export const messages = state((): Message[] =>
  sampleMessages().map((sample, at) => {
    const from = findMember(sample.from)
    const to = findMember(sample.to)
    return { ...sample, id: at + 1, from, to, keptBy: [from, to] }
  }),
)

export function deliver(from: Member, to: Member, content: string) {
  const id = messages().length + 1
  messages().push({ id, from, to, content, dateline: now(), isRead: false, keptBy: [from, to] })
}

/** A conversation as the first of the two sees it. */
export const between = (me: Member, other: Member) =>
  messages().filter(({ from, to, keptBy }) => keptBy.includes(me) && (from === me ? to : from) === other)

export const unreadOf = (me: Member, other: Member) =>
  between(me, other).filter(({ to, isRead }) => to === me && !isRead)
