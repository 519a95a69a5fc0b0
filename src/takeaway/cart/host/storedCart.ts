// A page's hold on a stored cart: read again at every show, saved at every change, and checked with the server.
import { clamp } from '@vueuse/core'
import { ref, shallowRef, watch } from 'vue'
import { toast } from '@/kit/notices/toast'
import { onPageShow, usePage } from '@/kit/page/page'
import { accepted, type ServiceAnswer } from '@/service/client'
import type { Id } from '@/service/loose'
import { useNewest } from '@/ui/newest'
import type { CartCheck, ShopContext } from '../../store/records'
import { stepLine } from '../changes'
import { rebuild } from '../orderCart'
import type { Change, ECart } from '../records'
import { openCart, saveCart, storedOrderCart } from '../storage'

type AskCheck = (request: { shop_id: Id; products: string }) => Promise<ServiceAnswer<CartCheck>>

const ordersPlaced = ref(0)

/** After an order: takes it out of the store's cart, whichever page is on top by then. What was added since stays. */
export function takeOutOrdered({ shop_id, shop_cart }: ECart) {
  let { cart } = openCart(shop_id)
  for (const line of Object.values(shop_cart)) cart = stepLine(cart, line, -line.num).cart
  saveCart(cart)
  ordersPlaced.value++
}

export function useStoredCart(shop: () => ShopContext | undefined) {
  const page = usePage()
  const cart = shallowRef<ECart>({ shop_id: '', shop_cart: {}, quota: 0, is_remind: false })

  function take(change: Change) {
    cart.value = change.cart
    // Told only once, and it may name every dish that has gone: it stays until it can have been read.
    if (change.notice) toast(change.notice, { ms: clamp(change.notice.length * 80, 1500, 8000) })
  }

  function initEcart() {
    const terms = shop()
    if (terms) take(openCart(terms.shop_id, terms.title, { quota: terms.quota }))
  }
  onPageShow(initEcart)
  watch(shop, initEcart, { flush: 'sync' })
  watch(ordersPlaced, () => page.isTop && initEcart())

  /** A covered page changes nothing: the page above may have changed the cart since this one read it. */
  function apply(change: Change) {
    if (!page.isTop) return
    if (change.cart !== cart.value) saveCart(change.cart)
    take(change)
  }

  const newCheck = useNewest()
  const isChecking = ref(false)

  /** Makes the cart anew from the server's view of it. If it has changed meanwhile, the server is asked again. */
  async function checkCart(ask: AskCheck) {
    const stillCounts = newCheck()
    const { shop_id } = cart.value
    isChecking.value = true
    try {
      while (page.isTop) {
        const products = storedOrderCart(shop_id)
        if (!products) return
        const answer = await ask({ shop_id, products })
        if (!stillCounts() || !accepted(answer)) return
        if (products === storedOrderCart(shop_id)) return apply(rebuild(cart.value, answer.data))
      }
    } finally {
      if (stillCounts()) isChecking.value = false
    }
  }

  return { cart, apply, isChecking, checkCart }
}
