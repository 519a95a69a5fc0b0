// Keeps the form and the server's price in step.
//
// `open` asks first what there is to choose from, and fills the form. After that `preview` asks what the form costs: when a
// choice may have changed that, and by `renew` when time may have (the page was covered, a day has gone, another member has
// signed in). `info` is the last answer, and `pricedForm` the form that it answers. The price stands on the screen only
// while the two forms would cost the same: `isPriced`.
import { computed, shallowRef } from 'vue'
import { navigateTo } from '@/kit/navigation/stack'
import { toast } from '@/kit/notices/toast'
import { useTimers } from '@/kit/page/timers'
import { accepted } from '@/service/client'
import { __CFG } from '@/service/config'
import { isAnothers, memberToken } from '@/service/envelope'
import { isId, isOn, same } from '@/service/loose'
import { openCart, storedOrderCart } from '../cart/storage'
import { rollBackAddOns } from './addOns'
import { afterOpening, afterPreview, offers } from './answers'
import { openCheckout, orderWaimaiPreinfo } from './calls'
import { blankForm, type Change, type Form } from './form'
import { restored, STARTED_OVER, takeUp } from './parking'
import { useQuestion } from './question'
import type { CheckoutInfo } from './records'
import { mayCostOtherwise, previewRequest } from './requests'
import { chooseTab } from './times'
import { totalsOf } from './totals'

export interface CheckoutQuery {
  shop_id?: string
  /** From the address list: the parked form is taken up. */
  addr_id?: string
  /** "1" from the store's pick-up button. */
  is_ziti?: string
}

const today = () => new Date().toDateString()

export function usePricing({ shop_id = '', addr_id, is_ziti }: CheckoutQuery) {
  const { notice } = openCart(shop_id)
  if (notice) toast(notice)

  const blank = blankForm(shop_id, storedOrderCart(shop_id))
  const stored = addr_id ? takeUp() : {}
  const form = shallowRef(addr_id ? restored(blank, stored, addr_id) : blank)
  /** The form has had its opening, here or in the checkout that parked it. Before that nothing can be chosen. */
  const isReady = shallowRef(Object.keys(stored).length > 0)

  const info = shallowRef<CheckoutInfo>({})
  /** The form that `info` prices, and the day on which it came. */
  const pricedForm = shallowRef<Form>()
  let pricedOn = ''
  /** The page has been covered since, or something has been changed elsewhere, such as the address. */
  let isDoubtful = false
  /** Whether the price is that of what is chosen now. */
  const isPriced = computed(() => !!pricedForm.value && !mayCostOtherwise(pricedForm.value, form.value))

  const { ask, retry, askAgain } = useQuestion()
  const change = (fields: Change) => void (form.value = { ...form.value, ...fields })
  const { later } = useTimers()

  function show(answer: CheckoutInfo, priced: Form) {
    info.value = answer
    pricedForm.value = priced
    pricedOn = today()
    isDoubtful = false
    change({ owner: memberToken() })
    isReady.value = true
  }

  async function preview() {
    const asked = form.value
    const { answer, isNewest } = await ask(preview, orderWaimaiPreinfo(previewRequest(asked)))
    if (!isNewest()) return
    const isTaken = answer && accepted(answer)
    // Whose a token is cannot be told from it. But an address is shown only to its own member.
    const knowsAddress = isTaken && isId(asked.addr_id) && same(answer.data.m_addr?.addr_id, asked.addr_id)
    if (!knowsAddress && isAnothers(asked.owner)) {
      info.value = {}
      pricedForm.value = undefined
      if (answer) return startOver()
    }
    if (!isTaken) {
      change(rollBackAddOns(form.value))
      if (!isPriced.value) retry.value = preview
      return
    }
    if (!isReady.value) change(offers(answer.data))
    change(afterPreview(form.value, answer.data))
    show(answer.data, asked)
    // What was ticked and is no longer on offer has left the form, and the price follows.
    if (!isPriced.value) await preview()
  }

  /** What one member has chosen and typed is not the next one's. */
  async function startOver() {
    form.value = blank
    isReady.value = false
    pricedOn = ''
    await open()
    // Last, since the opening may ask for an address.
    toast(STARTED_OVER)
  }

  /** What has been ordered meanwhile needs no price any more. */
  const doubtPrice = () => void (isDoubtful = form.value.products === storedOrderCart(shop_id))

  /** What stands here may no longer hold: an address, a fee, the days, or the member. */
  const isOutdated = () =>
    pricedOn !== '' && (isDoubtful || pricedOn !== today() || isAnothers(form.value.owner))

  /** The price goes until the server has named it again. So do days that would call yesterday "今天". */
  async function renew() {
    // An opening that was lost has no price to renew.
    if (!isOutdated()) return void (retry.value && askAgain())
    if (pricedOn !== today()) info.value = { ...info.value, day_dates: undefined }
    pricedForm.value = undefined
    await preview()
    later(2000, () => retry.value && askAgain())
  }

  /** What the server decides about the order itself. The times and offers beside it change by themselves. */
  function terms() {
    const { addr, house, contact, mobile } = info.value.m_addr ?? {}
    return [addr, house, contact, mobile, form.value.time_have, totalsOf(info.value).amount].join()
  }

  /** Whether the order will be the one that stands here. If not, the screen shows what it would be now. */
  async function isAsSeen() {
    if (!isOutdated()) return true
    const asked = form.value
    const seen = terms()
    await renew()
    return pricedForm.value === asked && terms() === seen
  }

  async function open() {
    // Read again, since a second try may follow a visit to the store.
    change({ products: storedOrderCart(shop_id) })
    const request = { shop_id, lng: __CFG.lng, lat: __CFG.lat, products: form.value.products }
    const { answer, isNewest } = await ask(open, openCheckout(request))
    if (!isNewest()) return
    if (!answer) retry.value = open
    else if (accepted(answer)) await begin(answer.data)
    else later(1500, toStore)
  }

  async function begin(opening: CheckoutInfo) {
    change(afterOpening(form.value, opening))
    // The server may have applied a packet or a coupon by itself. The order will hold only what the user chooses.
    const { hongbao_id, coupon_id } = opening
    show(opening, { ...form.value, hongbao_id: hongbao_id || 0, coupon_id: coupon_id || 0 })
    const picksUp = isOn(is_ziti) && isOn(opening.is_ziti)
    if (picksUp) change(chooseTab(form.value, 1))
    if (!form.value.is_ziti && !isId(form.value.addr_id)) toast('请选择一个配送地址')
    if (!isPriced.value) await preview()
  }

  function toStore() {
    retry.value = open
    void navigateTo('/waimai/pages/shop/shop', { shop_id })
  }

  void (addr_id ? preview() : open())
  return { form, info, isReady, isPriced, retry, change, preview, renew, askAgain, isAsSeen, doubtPrice }
}
