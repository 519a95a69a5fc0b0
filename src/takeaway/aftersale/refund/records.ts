import { count, type Loose } from '@/service/loose'

export interface RefundStep {
  title?: string
  /** A remark; may be empty. */
  log?: string
  dateline?: Loose
}

interface RefundState {
  msg?: string
  /** The two parts of the sum, in yuan. */
  amount?: Loose
  money?: Loose
  /** -1: the store has refused. */
  refund_status?: Loose
  order_status?: Loose
}

export interface RefundProgress {
  detail?: RefundState
  /** The account that the money goes back to. */
  refund_type?: string
  refund_log?: RefundStep[]
}

/** Customer service steps in where a store has refused and the order is still under way. */
export const mayCallService = ({ refund_status, order_status }: RefundState) =>
  count(refund_status) === -1 && [1, 2, 3, 4].includes(count(order_status))
