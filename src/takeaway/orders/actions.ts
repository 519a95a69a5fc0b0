// What the list's cards can ask of the server.
import { confirm } from '@/kit/notices/dialogs'
import { takeawayActions, useOrderActions, type ActionTable } from '../order/actions'
import { paotuiOrderCanel, paotuiOrderConfirm, paotuiOrderCui } from './calls'

const BEFORE_CANCELLING = '是否确认取消订单'

/**
 * Confirming has no question here, so useOrderActions sends it without asking.
 */
const ERRAND_ACTIONS: ActionTable = {
  cui: { send: paotuiOrderCui },
  confirm: { send: paotuiOrderConfirm },
  canel: { send: paotuiOrderCanel, question: BEFORE_CANCELLING },
}

/**
 * Both handlers take the same action names and an order id but call different endpoints, so a card
 * must use the one for its own kind.
 */
export const useListActions = (reload: () => unknown) => ({
  onTakeaway: useOrderActions(takeawayActions(BEFORE_CANCELLING), reload, confirm),
  onErrand: useOrderActions(ERRAND_ACTIONS, reload, confirm),
})
