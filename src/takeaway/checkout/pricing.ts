// Keeps the form and the server's price in step: the opening, and a preview after every change.
import { shallowRef } from 'vue'
import { navigateTo } from '@/kit/navigation/stack'
import { toast } from '@/kit/notices/toast'
import { readRecord } from '@/kit/storage'
import { accepted, ifNoAnswer } from '@/service/client'
import { __CFG } from '@/service/config'
import { count, isOn } from '@/service/loose'
import { useNewest } from '@/ui/newest'
import { openCart, storedOrderCart } from '../cart/storage'
import { rollBackAddOns } from './addOns'
import { afterOpening, afterPreview } from './answers'
import { openCheckout, orderWaimaiPreinfo } from './calls'
import { blankForm, type Change } from './form'
import { PARKED, restored } from './parking'
import type { CheckoutInfo } from './records'
import { previewRequest } from './requests'
import { chooseTab } from './times'

export interface CheckoutQuery {
  shop_id?: string
  /** From the address list: the parked form is taken up. */
  addr_id?: string
  /** "1" from the store's pick-up button. */
  is_ziti?: string
}

export function usePricing({ shop_id = '', addr_id, is_ziti }: CheckoutQuery) {
  const { notice } = openCart(shop_id)
  if (notice) toast(notice)

  const blank = blankForm(shop_id, storedOrderCart(shop_id))
  const form = shallowRef(addr_id ? restored(blank, readRecord(PARKED), addr_id) : blank)
  const info = shallowRef<CheckoutInfo>({})
  /** Set while the screen lacks the price of its form and none is on its way. It asks again. */
  const retry = shallowRef<() => unknown>()

  const change = (fields: Change) => void (form.value = { ...form.value, ...fields })
  const ask = useNewest()
  let hasPreviewed = false

  async function preview() {
    const isNewest = ask()
    hasPreviewed = true
    retry.value = undefined
    const answer = await orderWaimaiPreinfo(previewRequest(form.value)).catch(ifNoAnswer)
    if (!isNewest()) return
    if (answer && accepted(answer)) {
      info.value = answer.data
      return change(afterPreview(form.value, answer.data))
    }
    change(rollBackAddOns(form.value))
    if (!answer || info.value.amount === undefined) retry.value = preview
  }

  async function open() {
    retry.value = undefined
    // Read again, since a second try may follow a visit to the store.
    change({ products: storedOrderCart(shop_id) })
    const request = { shop_id, lng: __CFG.lng, lat: __CFG.lat, products: form.value.products }
    const answer = await openCheckout(request).catch(ifNoAnswer)
    if (!answer) retry.value = open
    else if (accepted(answer)) await begin(answer.data)
    else setTimeout(toStore, 1500)
  }

  async function begin(opening: CheckoutInfo) {
    info.value = opening
    change(afterOpening(opening))
    const picksUp = isOn(is_ziti) && isOn(opening.is_ziti)
    if (picksUp) change(chooseTab(form.value, 1))
    if (!form.value.is_ziti && !count(form.value.addr_id)) toast('请选择一个配送地址')
    // The opening knows nothing of what was chosen while it was on its way.
    if (picksUp || hasPreviewed) await preview()
  }

  function toStore() {
    retry.value = open
    void navigateTo('/waimai/pages/shop/shop', { shop_id })
  }

  void (addr_id ? preview() : open())
  return { form, info, retry, change, preview }
}
