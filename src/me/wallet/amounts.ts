// The wallet's rules on amounts: how a movement is written, what a recharge pays, what may be withdrawn.
import { count, text, withoutCommas, type Loose } from '@/service/loose'
import { isAmount } from '@/service/money'
import type { RechargePackage } from './records'

/** In its shortest form, with its sign: "10.00" is "+10", "-5.50" is "-5.5". */
export const signedAmount = (amount: Loose) => `${count(amount) > 0 ? '+' : ''}${count(amount)}`

/** Whatever has been typed beats the chosen package, unless it is 0. */
export const rechargeAmount = (typed: string, chosen?: RechargePackage) =>
  Number(typed) === 0 ? chosen && withoutCommas(text(chosen.chong)) : typed

/** `amount` is a text as typed, or the balance itself after "全部"; a balance of 0 leaves the field empty in effect. */
export function withdrawalState(amount: string | number, balance: number) {
  if (!amount || amount === '.') return 'empty'
  if (!isAmount(amount)) return 'noAmount'
  return Number(amount) > balance ? 'tooMuch' : 'allowed'
}

export const withdrawalOutcome = (error?: string) =>
  error === '0' ? '提现申请已提交' : '提现失败，请稍后重试'
