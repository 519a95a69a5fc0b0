// An order at a table as the city keeps it. It has no deadline: the guest is sitting there.
import type { Payable } from '../orders/records'
import type { Line } from '../stores/cart'
import type { Store } from '../stores/records'
import type { Desk } from './desks'

export interface TableOrder extends Payable {
  stage: 'unpaid' | 'preparing' | 'finished' | 'cancelled'
  store: Store
  desk: Desk
  lines: Line[]
  diners: number
  note: string
  dateline: number
}

/** Nothing is packed and nothing delivered, and the reductions of takeaway do not hold. */
export const billFor = (lines: Line[]) => ({ total: lines.reduce((sum, line) => sum + line.amount, 0) })
