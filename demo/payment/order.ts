// Paying an order. One order is charged once, whatever is tried and in whatever sequence.
import { settleMeal, tableOrderIn } from '../dinein/orders'
import { orderOf, settle } from '../orders/lifecycle'
import { remainder } from '../orders/orders'
import type { Payable } from '../orders/records'
import { field, money, refuse, type Call, type Calls } from '../protocol/call'
import { now } from '../protocol/state'
import { book } from '../wallet/ledger'
import { charge, methodOf } from './charge'

/** The order that the call names, and what follows when its money is in. */
function dueIn(call: Call): { order: Payable; onPaid: () => void } {
  const meal = tableOrderIn(call)
  if (meal) return { order: meal, onPaid: () => settleMeal(meal) }
  const order = orderOf(call)
  function onPaid() {
    order.cashOnDelivery = false
    settle(order)
  }
  return { order, onPaid }
}

function mustBePayable({ paid, stage }: Payable) {
  if (paid) refuse('订单已支付')
  if (stage === 'cancelled') refuse('订单已取消')
  if (stage === 'expired') refuse('支付已超时，订单已关闭')
}

const noteOn = ({ order_id }: Payable) => `支付订单(${order_id})`

/** Part payment: the order keeps the balance until it is paid or closed. */
function holdBalance(order: Payable) {
  const { member } = order
  // With enough balance the cashier shows no switch, so a `use_money` that is still on was not meant.
  if (member.balance >= remainder(order)) return
  order.fromBalance += member.balance
  book(member, 'balance', -member.balance, noteOn(order))
}

export const orderPaymentCalls: Calls = {
  'client/payment/orderinfo'(call) {
    const { order } = dueIn(call)
    if (order.stage !== 'expired') mustBePayable(order) // The cashier has words of its own for no time left.
    return {
      order: {
        amount: money(remainder(order)),
        money: money(order.fromBalance),
        pay_ltime: order.deadline === undefined ? undefined : Math.max(0, order.deadline - now()),
      },
      money: money(order.member.balance),
    }
  },

  'client/payment/order'(call) {
    const { order, onPaid } = dueIn(call)
    const method = methodOf(call)
    mustBePayable(order)
    if (method !== 'money' && field(call, 'use_money') === 'true') holdBalance(order)

    const amount = remainder(order)
    return charge(order.member, method, amount, noteOn(order), () => {
      // A payment app reports back later, and much may have happened by then.
      mustBePayable(order)
      if (remainder(order) !== amount) refuse('订单金额已变化，请重新支付')
      if (method === 'money') order.fromBalance += amount
      onPaid()
    })
  },
}
