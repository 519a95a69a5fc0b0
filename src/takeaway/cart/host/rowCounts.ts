import { shallowReactive, watch, type Ref } from 'vue'
import { text } from '@/service/loose'
import type { WaimaiProduct } from '../../store/records'
import { linesOf, rowCount } from '../counts'
import type { ECart } from '../records'

/** The count on a product's row. Only rows that have been in the cart follow it; a thousand others do no work. */
export function useRowCounts(cart: Ref<ECart>) {
  const inCart = shallowReactive(new Set<string>())
  watch(cart, now => linesOf(now).forEach(line => inCart.add(text(line.product_id))), { flush: 'sync' })
  return (product: WaimaiProduct) =>
    inCart.has(text(product.product_id)) ? rowCount(cart.value, product) : 0
}
