// The form on its way to the server. The preview and the order are made of the same fields, so they cost the same.
import { addOnString, confirmAddOns } from './addOns'
import { boughtCardId, type Form } from './form'

/** Choices that the screen hides for pick-up or cash on delivery go out too: the server knows what counts. */
const priced = (form: Form) => ({
  shop_id: form.shop_id,
  products: form.products,
  addr_id: form.addr_id,
  online_pay: form.online_pay,
  hongbao_id: form.hongbao_id,
  hongbao_package_id: form.hongbao_package_id,
  coupon_id: form.coupon_id,
  peicard_id: form.peicard_id,
  pcard_id: boughtCardId(form),
  hg_products: addOnString(form),
})

const PICK_UP = 3

export const previewRequest = (form: Form) => ({ ...priced(form), is_ziti: form.is_ziti })

export const createRequest = (form: Form) => ({
  ...priced(form),
  pei_time: form.pei_time,
  intro: form.intro,
  ...(form.is_ziti ? { pei_type: PICK_UP } : {}),
})

export type PreviewRequest = ReturnType<typeof previewRequest>
export type CreateRequest = ReturnType<typeof createRequest>

/** An add-on that is named with the count 0 changes no price. */
const question = (form: Form) => Object.values(previewRequest({ ...form, ...confirmAddOns(form) })).join('|')

/** Whether two forms need a preview each. */
export const mayCostOtherwise = (before: Form, after: Form) => question(before) !== question(after)
