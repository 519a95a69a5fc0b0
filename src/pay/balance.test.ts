import { expect, test } from 'vitest'
import { defaultCode, orderBalanceRow, partPaymentAfter, purchaseBalanceRow, stillToPay } from './balance'

const OFF = { use_money: false, diff_amount: '' }

test.each([
  // amount, deducted, balance → row, its note, method, note on the app's row
  ['27.80', '0.00', 0, 'off', '（¥0）', 'alipay', ''],
  ['27.80', '0.00', 1250, 'switch', '（抵扣¥12.5）', 'alipay', '（还需支付¥15.30）'],
  ['27.80', '0.00', 2779, 'switch', '（抵扣¥27.79）', 'alipay', '（还需支付¥0.01）'],
  ['27.80', '0.00', 2780, 'choice', '（¥27.8）', 'money', ''],
  ['9.00', undefined, 10000, 'choice', '（¥100）', 'money', ''],
  ['0.00', '', 0, 'off', '（¥0）', 'alipay', ''],
  ['27.80', '5.00', 0, 'off', '（抵扣¥5.00）', 'alipay', ''],
  ['27.80', '5.00', 800, 'off', '（抵扣¥5.00）', 'alipay', '（还需支付¥19.80）'],
  ['27.80', '5.00', 5000, 'off', '（抵扣¥5.00）', 'money', ''],
])('an order of %s with %s deducted and a balance of %i cents', (amount, money, balance, ...expected) => {
  const { form, note } = orderBalanceRow({ amount, money }, balance)
  const rest = stillToPay(partPaymentAfter(OFF, { amount, money }, balance))
  expect([form, note, defaultCode(amount, balance), rest]).toEqual(expected)
})

test.each([
  [0, 'off', '（¥0）'],
  [2499, 'off', '（¥24.99）'],
  [2500, 'choice', '（¥25）'],
])('a purchase of 25.00 takes no part payment: balance %i', (balance, form, note) => {
  expect(purchaseBalanceRow('25.00', balance)).toEqual({ form, note })
})

test.each([
  ['went into the order', { amount: '15.30', money: '12.50' }, 0, '（还需支付¥15.30）'],
  ['was spent elsewhere', { amount: '27.80', money: '0.00' }, 0, ''],
  ['has shrunk', { amount: '27.80', money: '0.00' }, 250, '（还需支付¥25.30）'],
  ['covers the order now', { amount: '27.80', money: '0.00' }, 5000, ''],
])('a reload keeps part payment on and its figure true when the balance %s', (_, order, balance, rest) => {
  const part = partPaymentAfter({ use_money: true, diff_amount: '15.30' }, order, balance)
  expect([part.use_money, stillToPay(part)]).toEqual([true, rest])
})
