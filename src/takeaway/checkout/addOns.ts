// The add-on counts. A tap changes `hg_cart` at once; the rows follow only when the server has priced it.
import type { Id } from '@/service/loose'
import type { Change, Form } from './form'

/** "12:1,40:2", by rising product id. */
export const addOnString = ({ hg_cart }: Form) =>
  Object.entries(hg_cart)
    .sort(([a], [b]) => Number(a) - Number(b))
    .map(entry => entry.join(':'))
    .join(',')

/** A row still shows 1 while its minus is tapped again, so the count must stop at 0 by itself. */
export const stepAddOn = ({ hg_cart }: Form, product_id: Id, num: number): Change => ({
  hg_cart: { ...hg_cart, [product_id]: Math.max(0, (hg_cart[product_id] ?? 0) + num) },
})

/** The server has priced the counts: the rows show them. */
export const confirmAddOns = ({ hg_cart, huanggous }: Form): Change => ({
  hg_cart: Object.fromEntries(Object.entries(hg_cart).filter(([, units]) => units > 0)),
  huanggous: huanggous.map(row => ({ ...row, number: hg_cart[row.product_id] ?? 0 })),
})

/** It has not: the order must buy no more and no less than the rows show. */
export const rollBackAddOns = ({ huanggous }: Form): Change => ({
  hg_cart: Object.fromEntries(huanggous.map(row => [row.product_id, row.number])),
})
