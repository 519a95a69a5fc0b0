// What the balance can do for a price: the form of its row, the method to start with, and what is left to pay.
// A balance is in cents.
import { text, type Loose } from '@/service/loose'
import { cents, shortYuan, yuan } from '@/service/money'
import type { OrderToPay, PayCode } from './records'

export interface BalanceRow {
  /** A method like the others, a switch for part payment, or greyed. */
  form: 'choice' | 'switch' | 'off'
  note: string
}

export interface PartPayment {
  use_money: boolean
  /** What a payment app must pay beside the balance, or the empty text. */
  diff_amount: string
}

const covers = (balance: number, amount: Loose) => balance > 0 && cents(amount) <= balance
const fallsShort = (balance: number, amount: Loose) => balance > 0 && cents(amount) > balance
const isPartPaid = (order: OrderToPay) => cents(order.money) > 0

export const defaultCode = (amount: Loose, balance: number): PayCode =>
  covers(balance, amount) ? 'money' : 'alipay'

/** The balance pays a card or a package in full or not at all. */
export const purchaseBalanceRow = (amount: Loose, balance: number): BalanceRow => ({
  form: covers(balance, amount) ? 'choice' : 'off',
  note: `（¥${shortYuan(balance)}）`,
})

export function orderBalanceRow(order: OrderToPay, balance: number): BalanceRow {
  if (isPartPaid(order)) return { form: 'off', note: `（抵扣¥${text(order.money)}）` }
  if (fallsShort(balance, order.amount)) return { form: 'switch', note: `（抵扣¥${shortYuan(balance)}）` }
  return purchaseBalanceRow(order.amount, balance)
}

/** Part payment after a load. A load may turn it on, but never off. */
export function partPaymentAfter(before: PartPayment, order: OrderToPay, balance: number): PartPayment {
  if (fallsShort(balance, order.amount)) {
    return { use_money: true, diff_amount: yuan(cents(order.amount) - balance) }
  }
  // An earlier difference holds only if that balance went into this order.
  return isPartPaid(order) ? before : { ...before, diff_amount: '' }
}

/** The note on the chosen payment app's row. */
export const stillToPay = ({ use_money, diff_amount }: PartPayment) =>
  use_money && diff_amount ? `（还需支付¥${diff_amount}）` : ''
