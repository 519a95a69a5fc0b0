// The form's way across the choice of an address: one checkout parks it, and the next one takes it up.
import { toast } from '@/kit/notices/toast'
import { readRecord, write } from '@/kit/storage'
import { isAnothers } from '@/service/envelope'
import { text, type Id } from '@/service/loose'
import { addOnString } from './addOns'
import { boughtCardId, payMethod, proposedCardId, type Form } from './form'
import { timeTitle } from './times'

const PARKED = 'date_storage'

/** For whoever finds a blank form after a sign-in. It may be the same member, who had typed something. */
export const STARTED_OVER = '登录状态已变更，请重新填写订单'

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

export const park = (form: Form) => write(PARKED, parked(form))

/** What has been parked. Another member's is left alone: it may hold a note that no screen shows. */
export function takeUp(): Partial<ReturnType<typeof parked>> {
  const stored = readRecord<ReturnType<typeof parked>>(PARKED)
  if (!isAnothers(text(stored.owner))) return stored
  toast(STARTED_OVER)
  return {}
}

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
