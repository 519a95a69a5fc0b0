// A visit to a store: its record, loaded anew at every show, and the menu and the cart that follow from it.
import { computed, ref } from 'vue'
import { navigateTo } from '@/kit/navigation/stack'
import { toast } from '@/kit/notices/toast'
import { onPageShow } from '@/kit/page/page'
import { ucenterCollectUpdate } from '@/me/favourites/calls'
import { accepted } from '@/service/client'
import { handOver } from '@/service/handOver'
import { isOn } from '@/service/loose'
import { useLoaded } from '@/ui/loaded'
import { useSubmit } from '@/ui/submit'
import { shopContext } from '../cart/figures'
import { fillUpGoods } from '../cart/fillUp'
import { useCartHost } from '../cart/host/cartHost'
import { forgetFillUpGoods, saveFillUpGoods } from '../cart/storage'
import { waimaiShopCheckCart, waimaiShopDetail } from './calls'
import { noticeFor, type Notice } from './facts'
import { useMenu } from './menu/menu'
import type { WaimaiShopDetail } from './records'

export function useVisit(shop_id?: string) {
  const shop = useLoaded(
    () => waimaiShopDetail({ shop_id }),
    ({ data: { detail } }) => detail && { ...detail, shop_id: shop_id ?? detail.shop_id },
    { onLoaded },
  )
  const detail = computed(() => shop.data)
  const notice = ref<Notice>()

  const context = computed(() => detail.value && shopContext(detail.value))
  const cheapGoods = computed(() => fillUpGoods(detail.value ?? {}))
  const menu = useMenu(detail)
  const cart = useCartHost({
    shop: () => context.value,
    products: () => menu.allProducts.value,
    fillUpGoods: () => cheapGoods.value,
  })

  function onLoaded(loaded: WaimaiShopDetail) {
    notice.value = noticeFor(loaded) ?? notice.value
    void cart.checkCart(waimaiShopCheckCart)
  }

  forgetFillUpGoods()
  // The first load has begun before the page was drawn.
  onPageShow(() => shop.busy || shop.reload())

  const { submit: collect_update } = useSubmit(async () => {
    if (!detail.value) return
    const status = isOn(detail.value.collect) ? 0 : 1
    const answer = await ucenterCollectUpdate({ status, can_id: detail.value.shop_id, type: 'waimai' })
    if (!accepted(answer)) return
    detail.value.collect = status
    toast(answer.message, { icon: 'success' })
  })

  function handleSearchClick() {
    if (!context.value) return
    saveFillUpGoods(cheapGoods.value)
    void navigateTo(handOver('/waimai/pages/shop/search', { shop_id, detail: JSON.stringify(context.value) }))
  }

  return { shop, detail, notice, menu, collect_update, handleSearchClick }
}
