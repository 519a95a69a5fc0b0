// The pages of this room, each with its title and bar.
import type { PageList } from '@/kit/navigation/pageList'

// prettier-ignore
export const payPages = {
  '/pages/payment/friendPay': { title: '**外卖', page: () => import('./FriendPayPage.vue') },
  '/pages/payment/pay': { title: '支付订单', page: () => import('./OrderCashierPage.vue') },
  '/pages/payment/payTwo': { title: '支付订单', page: () => import('./PurchaseCashierPage.vue') },
  '/pages/payment/wxjspay': { title: '订单支付', bar: 'none', page: () => import('./BrowserPayPage.vue') },
} satisfies PageList
