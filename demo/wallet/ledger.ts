// The one book of balance, points and gold coins. Every change goes through it, and the logs are read from it.
import { members } from '../members'
import { refuse } from '../protocol/call'
import type { Member } from '../protocol/member'
import { daysAgo, now, state } from '../protocol/state'
import { HISTORY } from './history'

const SHORT = { balance: '余额不足', points: '积分不足', gold: '金币不足' }
export type Account = keyof typeof SHORT

interface Entry {
  uid: number
  account: Account
  /** In cents for the balance. Below 0 when something was taken. */
  change: number
  note: string
  dateline: number
}

/** An account's sample history. Whatever that does not explain is carried over before it. */
function pastOf(member: Member, account: Account): Entry[] {
  const history = HISTORY[member.uid]?.[account] ?? []
  const rest = history.reduce((left, [, change]) => left - change, member[account])
  const past: typeof history = rest ? [[450, rest, '往期结转'], ...history] : history
  return past.map(([days, change, note]) => ({
    uid: member.uid,
    account,
    change,
    note,
    dateline: daysAgo(days),
  }))
}

/** Each account's entries stand oldest first. */
const entries = state((): Entry[] =>
  members().flatMap(member => (Object.keys(SHORT) as Account[]).flatMap(account => pastOf(member, account))),
)

/** Adds to an account or takes from it. Refuses to take more than there is. */
export function book(member: Member, account: Account, change: number, note: string) {
  if (member[account] + change < 0) refuse(SHORT[account])
  if (!change) return
  entries().push({ uid: member.uid, account, change, note, dateline: now() })
  member[account] += change
}

/** Newest first. They add up to what the member holds. */
export const entriesOf = ({ uid }: Member, account: Account) =>
  entries()
    .filter(entry => entry.uid === uid && entry.account === account)
    .reverse()
