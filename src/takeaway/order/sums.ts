// The figures of an order's bill. Where a value is missing there is no figure, rather than a wrong one.
import { count, list, text, type Loose } from '@/service/loose'
import { cents, shortYuan } from '@/service/money'
import type { WaimaiOrder } from './records'

const isAmount = (value: Loose) => text(value).trim() !== '' && Number.isFinite(Number(value))

/** Amounts added up in cents and written as short as can be; the empty text if one of them is none. */
const yuanSum = (amounts: Loose[]) =>
  amounts.every(isAmount) ? shortYuan(amounts.map(cents).reduce((sum, part) => sum + part, 0)) : ''

export const discountSum = ({ youhui }: Partial<WaimaiOrder>) => yuanSum(list(youhui).map(row => row.amount))

export const orderTotal = ({ amount, money }: Partial<WaimaiOrder>) => yuanSum([amount, money])

/** An amount as it was sent, behind its sign. */
export const priceText = (amount: Loose) => (isAmount(amount) ? `￥${amount}` : '')

export const freightText = (freight: Loose) => (count(freight) > 0 ? priceText(freight) : '免配送费')
