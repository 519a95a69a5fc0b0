// The one book of balance, points and gold coins. Every change goes through it, and the logs are read from it.
import { members, type Member } from '../members'
import { refuse } from '../protocol/call'
import { now, state } from '../protocol/state'

const SHORT = { balance: '余额不足', points: '积分不足', gold: '金币不足' }
export type Account = keyof typeof SHORT

export interface Entry {
  uid: number
  account: Account
  /** In cents for the balance. Below 0 when something was taken. */
  change: number
  note: string
  dateline: number
}

/** Oldest first. What a member holds when the book is opened is its first entry. */
const entries = state((): Entry[] =>
  members().flatMap(member =>
    (Object.keys(SHORT) as Account[])
      .filter(account => member[account])
      .map(account => ({
        uid: member.uid,
        account,
        change: member[account],
        note: '往期结转',
        dateline: now() - 86_400,
      })),
  ),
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
