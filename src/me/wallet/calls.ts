import type { PayApp, PayParameters } from '@/pay/records'
import { call } from '@/service/client'
import type { Loose } from '@/service/loose'
import type { LogPage, LogQuestion, RechargePackage } from './records'

export const memberMoneyLog = call<LogQuestion, LogPage>('client/member/money/log')
export const ucenterJiFen = call<LogQuestion, LogPage>('client/member/jifen/log')

export const paymentPackage = call<void, { items?: RechargePackage[] }>('client/payment/package')
export const loadRechargePackages = paymentPackage
export const paymentMoney = call<{ code: PayApp; amount: Loose }, PayParameters>('client/payment/money', {
  spends: true,
})
export const ucenterWithdraw = call<{ money: string | number; intro: string }>('client/member/money/apply', {
  spends: true,
})
