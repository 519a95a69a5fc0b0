// What the list's cards can ask of the server.
import { confirm } from '@/kit/notices/dialogs'
import { SETTLING } from '@/kit/page/timers'
import { takeawayActions, useOrderActions, type ActionTable } from '../order/actions'
import { paotuiOrderCanel, paotuiOrderConfirm, paotuiOrderCui } from './calls'

const BEFORE_CANCELLING = '是否确认取消订单'

const ERRAND_ACTIONS: ActionTable = {
  cui: { send: paotuiOrderCui },
  confirm: { send: paotuiOrderConfirm },
  canel: { send: paotuiOrderCanel, question: BEFORE_CANCELLING },
}

/** A card's button can lie just where the question's "确认" comes up. */
const ask = (question: string) => confirm(question, { pause: SETTLING })

export const useListActions = (reload: () => unknown) => ({
  onTakeaway: useOrderActions(takeawayActions(BEFORE_CANCELLING), reload, ask),
  onErrand: useOrderActions(ERRAND_ACTIONS, reload, ask),
})
