// Reminding, confirming and cancelling an order: the same from its own page and from the list.
import { toast } from '@/kit/notices/toast'
import { useTimers } from '@/kit/page/timers'
import { accepted, type ServiceAnswer } from '@/service/client'
import type { Id } from '@/service/loose'
import { useSubmit } from '@/ui/submit'
import { waimaiOrderCanel, waimaiOrderConfirm, waimaiOrderCui } from './calls'

export type OrderAction = 'cui' | 'confirm' | 'canel'

/** For each action its call, and its question if it asks first. */
export type ActionTable = Record<
  OrderAction,
  { send: (order: { order_id: Id }) => Promise<ServiceAnswer>; question?: string }
>

export const takeawayActions = (beforeCancelling: string): ActionTable => ({
  cui: { send: waimaiOrderCui },
  confirm: { send: waimaiOrderConfirm, question: '确认收货吗？' },
  canel: { send: waimaiOrderCanel, question: beforeCancelling },
})

/** A receipt is told in the server's words. */
const SUCCESS = { cui: '催单成功', confirm: undefined, canel: '取消成功' }
const TIME_TO_READ = 1500

/**
 * Gives the way to carry out an action. The same action on the same order takes no further tap until its toast has
 * been read and the order reloaded; other actions and other orders stay free.
 */
export function useOrderActions(
  table: ActionTable,
  reload: () => unknown,
  ask: (question: string) => Promise<boolean>,
) {
  const { wait } = useTimers()

  async function carryOut(action: OrderAction, order_id: Id) {
    const { send, question } = table[action]
    if (question && !(await ask(question))) return
    const answer = await send({ order_id })
    // What is refused may have been settled elsewhere.
    if (!accepted(answer)) return reload()
    toast(SUCCESS[action] ?? answer.message)
    await wait(TIME_TO_READ)
    if (action !== 'cui') await reload()
  }

  return useSubmit(carryOut, (action, order_id) => `${action} ${order_id}`).submit
}
