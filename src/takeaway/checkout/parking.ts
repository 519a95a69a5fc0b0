// The form's way across the choice of an address: one checkout parks it, and the next one takes it up.
import type { Id } from '@/service/loose'
import { addOnString } from './addOns'
import { boughtCardId, payMethod, proposedCardId, type Form } from './form'
import { timeTitle } from './times'

export const PARKED = 'date_storage'

/** The parked checkout, as it is stored, also spells out what follows from the form. It never holds the old address. */
export const parked = (form: Form) => ({
  ...form,
  addr_id: undefined,
  tjTab: form.is_ziti,
  payMethod: payMethod(form.online_pay),
  time_title: timeTitle(form),
  pcard_id: proposedCardId(form),
  is_pcard_id: boughtCardId(form),
  hg_products: addOnString(form),
})

/** Ids come as numbers or as texts, so all plain values are one kind. */
const kindOf = (value: unknown) =>
  Array.isArray(value) ? 'list' : typeof value === 'object' ? 'record' : 'plain'

/** The parked form at a new address. What is missing or of the wrong kind stays as it is in `blank`. */
export function restored(blank: Form, stored: Record<string, unknown>, addr_id: Id): Form {
  const fields = Object.entries(blank).map(([name, initial]) => {
    const value = stored[name] ?? initial
    return [name, kindOf(value) === kindOf(initial) ? value : initial]
  })
  return { ...Object.fromEntries(fields), shop_id: blank.shop_id, addr_id }
}
