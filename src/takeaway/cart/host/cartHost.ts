// What a page stands on to sell a store's goods. The page calls `useCartHost` and draws <CartHost>; every cart
// control inside the page then finds the cart by itself, so that a tap redraws only the counts that it changed.
import { computed, inject, provide, shallowRef, watch, type InjectionKey } from 'vue'
import { confirm } from '@/kit/notices/dialogs'
import type { ShopContext, WaimaiProduct } from '../../store/records'
import { add, clear, dropOverStock, stepLine, type SpecLabel } from '../changes'
import { cartFigures } from '../figures'
import { getCoudanProducts, isMarket } from '../fillUp'
import type { CartLine, Change, Variant } from '../records'
import { useRowCounts } from './rowCounts'
import { useStoredCart } from './storedCart'

interface Counter {
  /** The store's terms, or nothing while they are not known. */
  shop: () => ShopContext | undefined
  /** The products that the page lists. The cart is held against their stock. */
  products: () => readonly WaimaiProduct[]
  /** All that the fill-up popup may offer. */
  fillUpGoods?: () => WaimaiProduct[]
  /** The bar alone: no tip line, and no struck total. */
  plain?: boolean
  specLabel?: SpecLabel
}

export function useCartHost({ shop, products, fillUpGoods = () => [], plain, specLabel }: Counter) {
  const { cart, apply, isChecking, checkCart } = useStoredCart(shop)
  const figures = computed(() => {
    const terms = shop()
    if (terms && plain) return { ...cartFigures(cart.value, terms), footTipArr: [], have_youhui: false }
    // Only a market's tips depend on its fill-up goods; picking them out of a long menu can wait.
    return terms && cartFigures(cart.value, terms, isMarket(terms) ? fillUpGoods() : [])
  })

  /** The sheet that stands on the cart bar. */
  const sheet = shallowRef<'cart' | 'fillUp'>()
  /** The fill-up popup's rows. They stay as they were when it opened. */
  const couproducts = shallowRef<WaimaiProduct[]>([])
  /** The product in the spec chooser. */
  const specproduct = shallowRef<WaimaiProduct>()

  const listed = computed(() => [...products(), ...(sheet.value === 'fillUp' ? couproducts.value : [])])
  const holdAgainstStock = () => apply(dropOverStock(cart.value, listed.value, specLabel))

  // The server's check goes first: it trims a line to what is left, where the stock alone would drop all of it.
  watch([listed, isChecking], () => isChecking.value || holdAgainstStock())
  watch(figures, now => {
    if (!now?.cart_num && sheet.value === 'cart') sheet.value = undefined
  })

  function applyStep(change: Change) {
    apply(change)
    holdAgainstStock()
  }

  const host = {
    cart,
    figures,
    sheet,
    couproducts,
    specproduct,
    checkCart,
    countOf: useRowCounts(cart),

    addProductNum: (goods: Variant, num: 1 | -1) => applyStep(add(cart.value, goods, num)),
    stepLine: (line: CartLine, num: 1 | -1) => applyStep(stepLine(cart.value, line, num)),
    /** Asks first, and says whether the cart was cleared. */
    async clearCart() {
      const isWanted = await confirm('是否要清空购物车')
      if (isWanted) apply(clear(cart.value))
      return isWanted
    },
    handleCartClick() {
      sheet.value = figures.value?.cart_num ? 'cart' : undefined
    },
    handleCoudanClick() {
      couproducts.value = getCoudanProducts(fillUpGoods(), shop() ?? {}, figures.value?.couprice)
      sheet.value = 'fillUp'
    },
  }
  provide(hostKey, host)
  return host
}

const hostKey: InjectionKey<unknown> = Symbol()

/** The cart host of the page that this component stands in. */
export const usePageCart = () => inject(hostKey) as ReturnType<typeof useCartHost>
