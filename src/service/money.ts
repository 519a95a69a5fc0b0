// Amounts arrive as yuan texts. They are computed as whole cents and become texts again only to be shown.
import { count, text, type Loose } from './loose'

/** Yuan as whole cents, half a cent rounded away from zero. Whatever is no amount is 0. */
export function cents(amount: Loose) {
  // 1.005 * 100 is 100.49999…: cutting the noise first rounds it as a person would.
  const exact = Number((count(amount) * 100).toFixed(4))
  return Math.sign(exact) * Math.round(Math.abs(exact)) || 0
}

/** Whether this is an amount of yuan as people type it: no sign, no blank, no other letter. */
export const isAmount = (typed: Loose) => /^[\d.]+$/.test(text(typed)) && Number.isFinite(Number(typed))

/** Cents with two decimals: 1250 is "12.50". */
export const yuan = (amount: number) => (amount / 100).toFixed(2)

/** Cents with no more decimals than needed: 1250 is "12.5", 1200 is "12". */
export const shortYuan = (amount: number) => String(Number(yuan(amount)))
