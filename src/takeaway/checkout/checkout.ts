// The checkout as its screen and sheets see it: the state, and what each tap does.
import { useEventListener } from '@vueuse/core'
import { proxyRefs, shallowRef, watch } from 'vue'
import { openLocation } from '@/kit/maps/places'
import { navigateTo } from '@/kit/navigation/stack'
import { onChange, onPageShow } from '@/kit/page/page'
import type { Peicard } from '@/me/cards/calls'
import { count, isOn, same, type Id, type Loose } from '@/service/loose'
import { onBusEvent } from '@/state/bus'
import { stepAddOn } from './addOns'
import type { Change } from './form'
import { park } from './parking'
import { usePlacing } from './placing'
import { usePricing, type CheckoutQuery } from './pricing'
import type { Day, Slot } from './records'
import { mayCostOtherwise } from './requests'
import { chooseSlot, chooseTab } from './times'

export type Sheet = 'payment' | 'time' | 'cardOffers' | 'ownCards' | 'packets' | 'coupons' | 'note'

export function useCheckout(query: CheckoutQuery) {
  const { form, info, isReady, isPriced, retry, change, preview, renew, askAgain, isAsSeen, doubtPrice } =
    usePricing(query)
  const placing = usePlacing(form, isAsSeen)
  const sheet = shallowRef<Sheet>()

  const opener = (name: Sheet) => () => void (sheet.value = name)
  const closeShadow = () => void (sheet.value = undefined)

  function reprice(fields: Change) {
    change(fields)
    void preview()
  }

  /** Asks for a price only where the choice can make a difference. */
  function choose(fields: Change) {
    const before = form.value
    change(fields)
    if (mayCostOtherwise(before, form.value)) void preview()
  }

  function chooseAndClose(fields: Change) {
    closeShadow()
    choose(fields)
  }

  /** An order that is out, or placed, keeps the price that it was made at. */
  const renewUnlessFinal = () => placing.isFinal.value || renew()
  onPageShow(() => {
    doubtPrice()
    return renewUnlessFinal()
  })
  // Most changes cost nothing here. Until that is known the price stands, and the tap that orders looks again.
  onChange(() => {
    if (!isReady.value || placing.isFinal.value) return
    doubtPrice()
    void preview()
  })
  watch(placing.isFinal, renewUnlessFinal)
  useEventListener('online', () => placing.isFinal.value || askAgain())

  // The server prices no order to an address that is gone.
  onBusEvent('addressDropped', addr_id => {
    if (!placing.isFinal.value && same(form.value.addr_id, addr_id)) reprice({ addr_id: 0 })
  })

  const hongbao_list = opener('packets')
  const tapClick = (hongbao_id: Id) => choose({ hongbao_id })
  function tapHonBao() {
    const isHon = !form.value.isHon
    reprice({ isHon, hongbao_package_id: (isHon && info.value.hongbaoPackage?.package_id) || 0 })
  }

  const coupon_list = opener('coupons')
  const tapClickYouhui = (coupon_id: Id) => choose({ coupon_id })

  const select_peicard = opener('ownCards')
  const choose_peicard = (card: Peicard) => chooseAndClose({ peicard_id: card.cid ?? 0 })
  const tapPs = opener('cardOffers')
  const choosePSFn = (peicard: Peicard) => chooseAndClose({ peicard })
  const tapPeisong = () => reprice({ isPei: !form.value.isPei })

  return proxyRefs({
    form,
    info,
    isReady,
    isPriced,
    retry,
    sheet,
    closeShadow,
    ...placing,

    tabFn: (tab: 0 | 1) => reprice(chooseTab(form.value, tab)),
    to_addr() {
      park(form.value)
      void navigateTo('/waimai/pages/order/orderaddress', { shop_id: form.value.shop_id })
    },
    map() {
      const { shop_lat, shop_lng, shop_title: name, shop_addr: address } = info.value
      void openLocation({ lat: count(shop_lat), lng: count(shop_lng), name, address })
    },

    tapTime() {
      void renew()
      sheet.value = 'time'
    },
    change_day: (time_day: Day) => change({ time_day }),
    select_time: (slot: Slot) => chooseAndClose(chooseSlot(form.value, slot)),

    clickPayMethods: opener('payment'),
    choosePM: (online_pay: 0 | 1, accepts: Loose) => chooseAndClose(isOn(accepts) ? { online_pay } : {}),

    openPackets: hongbao_list,
    choosePacket: tapClick,
    togglePacketPackage: tapHonBao,
    openCoupons: coupon_list,
    chooseCoupon: tapClickYouhui,

    openOwnCards: select_peicard,
    chooseOwnCard: choose_peicard,
    openCardOffers: tapPs,
    chooseCardOffer: choosePSFn,
    toggleCardOffer: tapPeisong,

    changehuanggou: ({ product_id, num }: { product_id: Id; num: number }) =>
      reprice(stepAddOn(form.value, product_id, num)),

    msg: opener('note'),
    writeNote: (intro: string) => change({ intro }),
  })
}

export type Checkout = ReturnType<typeof useCheckout>
