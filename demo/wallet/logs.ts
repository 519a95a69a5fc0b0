// The logs of balance and points, read from the ledger: all of it, or one month.
import { dateText } from '../orders/times'
import { field, money, pageOf, signedIn, type Call, type Calls } from '../protocol/call'
import { now } from '../protocol/state'
import { entriesOf, type Account } from './ledger'

const yearOf = (dateline: number) => Number(dateText(dateline).slice(0, 4))

function logOf(call: Call, account: Account, written: (change: number) => string) {
  const entries = entriesOf(signedIn(call), account)
  // The number counts from the oldest entry: of 12 entries the newest ends in 0012. It is set
  // before the month filter, so a row keeps its id in either view.
  const rows = entries.map(({ note, change, dateline }, at) => ({
    log_id: dateText(dateline).replaceAll('-', '') + String(entries.length - at).padStart(4, '0'),
    intro: note,
    number: written(change),
    dateline,
  }))
  // `time` is the start of a date, such as a year and month. An empty one is a prefix of every
  // date and keeps all rows.
  const ofMonth = rows.filter(row => dateText(row.dateline).startsWith(field(call, 'time')))
  // Entries come newest first, so the last is the oldest. Without entries the list holds just the
  // current year.
  const firstYear = yearOf(entries.at(-1)?.dateline ?? now())
  return {
    items: pageOf(call, ofMonth),
    year: Array.from({ length: yearOf(now()) - firstYear + 1 }, (_, passed) => firstYear + passed),
  }
}

export const logCalls: Calls = {
  'client/member/money/log': call => ({
    ...logOf(call, 'balance', money),
    money: money(signedIn(call).balance),
  }),
  'client/member/jifen/log': call => ({ ...logOf(call, 'points', String), jifen: signedIn(call).points }),
}
