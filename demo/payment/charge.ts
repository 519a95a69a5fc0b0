// Takes money from a member: from the balance at once, or through a payment app.
import { Answer, field, refuse, type Call } from '../protocol/call'
import type { Member } from '../protocol/member'
import { openTrade } from '../trades'
import { book } from '../wallet/ledger'

type Method = 'money' | 'wxpay' | 'alipay'

export function methodOf(call: Call): Method {
  const code = field(call, 'code')
  return code === 'money' || code === 'wxpay' || code === 'alipay' ? code : refuse('请选择支付方式')
}

/** Gives the pay answer. `deliver` runs when the money is in; `note` stands in the balance's log. */
export function charge(member: Member, method: Method, amount: number, note: string, deliver: () => void) {
  if (method !== 'money') return openTrade(method, amount, deliver)
  if (member.balance < amount) refuse('余额不足')
  deliver()
  book(member, 'balance', -amount, note)
  return new Answer({ message: '余额支付成功' })
}
