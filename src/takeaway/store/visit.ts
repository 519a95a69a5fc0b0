// A visit to a store: its record, loaded anew at every show, and the menu and the cart that follow from it.
import { computed, ref, shallowRef } from 'vue'
import { navigateTo } from '@/kit/navigation/stack'
import { toast } from '@/kit/notices/toast'
import { onPageShow } from '@/kit/page/page'
import { accepted, ifNoAnswer } from '@/service/client'
import { isOn } from '@/service/loose'
import { useNewest } from '@/ui/newest'
import { useSubmit } from '@/ui/submit'
import { shopContext } from '../cart/figures'
import { fillUpGoods } from '../cart/fillUp'
import { useCartHost } from '../cart/host/cartHost'
import { forgetFillUpGoods, saveFillUpGoods } from '../cart/storage'
import { ucenterCollectUpdate, waimaiShopCheckCart, waimaiShopDetail } from './calls'
import { noticeFor, type Notice } from './facts'
import { useMenu } from './menu/menu'
import type { WaimaiShopDetail } from './records'

export function useVisit(shop_id?: string) {
  const detail = shallowRef<WaimaiShopDetail>()
  const hasFailed = ref(false)
  const notice = ref<Notice>()

  const context = computed(() => detail.value && shopContext(detail.value))
  const cheapGoods = computed(() => fillUpGoods(detail.value ?? {}))
  const menu = useMenu(detail)
  const cart = useCartHost({
    shop: () => context.value,
    products: () => menu.allProducts.value,
    fillUpGoods: () => cheapGoods.value,
  })

  const newLoad = useNewest()

  async function load() {
    const stillCounts = newLoad()
    hasFailed.value = false
    const answer = await waimaiShopDetail({ shop_id }).catch(ifNoAnswer)
    if (!stillCounts()) return
    const shop = answer && accepted(answer) && answer.data.detail
    hasFailed.value = !shop
    if (!shop) return
    detail.value = { ...shop, shop_id: shop_id ?? shop.shop_id }
    notice.value = noticeFor(shop) ?? notice.value
    await cart.checkCart(waimaiShopCheckCart)
  }

  forgetFillUpGoods()
  onPageShow(load)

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
    void navigateTo('/waimai/pages/shop/search', { shop_id, detail: JSON.stringify(context.value) })
  }

  return { detail, hasFailed, notice, menu, load, collect_update, handleSearchClick }
}
