// What the buttons of an order's page do, apart from those that only open a page.
import { confirm } from '@/kit/notices/dialogs'
import { toast } from '@/kit/notices/toast'
import { onPageShow } from '@/kit/page/page'
import { useTimers } from '@/kit/page/timers'
import { accepted } from '@/service/client'
import { goPay } from '@/service/goPay'
import type { OrderAction } from './buttons'
import { waimaiOrderCanel, waimaiOrderConfirm, waimaiOrderCui } from './calls'

const RELOAD_AFTER = 1500

const ask = (question: string) => confirm(question, { confirmText: '确定', insist: true })

export function useOrderActions(order_id: string, reload: () => unknown): Record<OrderAction, () => unknown> {
  const { later } = useTimers()

  async function waimai_cui() {
    if (accepted(await waimaiOrderCui({ order_id }))) toast('催单成功')
  }

  async function waimai_confirm() {
    if (!(await ask('确认收货吗？'))) return
    const answer = await waimaiOrderConfirm({ order_id })
    if (!accepted(answer)) return
    toast(answer.message)
    later(RELOAD_AFTER, reload)
  }

  async function waimai_canel() {
    if (!(await ask('确定取消订单？')) || !accepted(await waimaiOrderCanel({ order_id }))) return
    toast('取消成功')
    later(RELOAD_AFTER, reload)
  }

  // This page stays under the cashier. Uncovered again, it must not ask for money that has been paid meanwhile.
  let atCashier = false
  async function pay() {
    if (await goPay('waimai', { order_id })) atCashier = true
  }
  onPageShow(() => {
    if (!atCashier) return
    atCashier = false
    return reload()
  })

  return { cui: waimai_cui, confirm: waimai_confirm, canel: waimai_canel, pay }
}
