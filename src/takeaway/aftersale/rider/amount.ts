import { text } from '@/service/loose'
import { cents } from '@/service/money'

/** A tip in yuan as it is sent: a number from a card or a step, a text as typed, or nothing. */
export type Amount = number | string | undefined

/** One yuan more or less. A text that begins with no number stays, and so does what would not be above 0. */
export function stepped(money: Amount, step: 1 | -1) {
  const value = money ? parseFloat(text(money)) : 0
  const next = cents(value) + step * 100
  return Number.isFinite(value) && next > 0 ? next / 100 : money
}
