// The figures of an order's bill. Where one is not known there is none, rather than a wrong one.
import { count, isZero, list, text, type Loose } from '@/service/loose'
import { cents, shortYuan } from '@/service/money'
import type { WaimaiOrder } from './records'

const isGiven = (value: Loose) => text(value).trim() !== ''
const isAmount = (value: Loose) => isGiven(value) && (count(value) !== 0 || isZero(value))

/**
 * Amounts added up in cents and written as short as can be. A missing one adds nothing; if all are missing, or one is no
 * amount, the text is empty.
 */
function yuanSum(amounts: Loose[]) {
  const given = amounts.filter(isGiven)
  const isKnown = given.every(isAmount) && (given.length > 0 || amounts.length === 0)
  return isKnown ? shortYuan(given.reduce<number>((sum, amount) => sum + cents(amount), 0)) : ''
}

export const discountSum = ({ youhui }: Partial<WaimaiOrder>) => yuanSum(list(youhui).map(row => row.amount))

export const orderTotal = ({ amount, money }: Partial<WaimaiOrder>) => yuanSum([amount, money])

/** An amount as it was sent, behind its sign. */
export const priceText = (amount: Loose) => (isAmount(amount) ? `￥${amount}` : '')

export const freightText = (freight: Loose) => (count(freight) > 0 ? priceText(freight) : '免配送费')
