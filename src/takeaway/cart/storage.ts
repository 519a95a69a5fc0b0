// Carts live in the phone's storage, one a store. Several pages may hold one at a time, so every write
// reads the stored map again and touches only its own store.
import { readList, readRecord, remove, write } from '@/kit/storage'
import { count, isOn, list, text, type Id, type Loose } from '@/service/loose'
import type { WaimaiProduct } from '../store/records'
import { CARTS } from './lineCounts'
import { getOrderCart } from './orderCart'
import { construct } from './quota'
import type { CartLine, Change, ECart, Lines } from './records'

const TITLES = 'waimai_title_list'
const DISCOUNTS = 'waimai_discount_list'
const REMINDED = 'quotaRemind'
const FILL_UP_GOODS = 'allCouProductList'

type Discount = { quota?: Loose }

const byStore = <T>(key: string) => readRecord<Record<Id, T>>(key)

/** Replaces one store's entry; without a value, deletes it. */
const put = (key: string, shop_id: Id, value?: unknown) => write(key, { ...byStore(key), [shop_id]: value })

/** Whatever in a stored cart is no line with units is left out, also one that names no product: "0", "778". */
function soundLines(stored: unknown): Lines {
  const lines: Lines = {}
  for (const [key, line] of Object.entries<CartLine | null>(Object(stored))) {
    const num = Math.trunc(count(line?.num))
    if (typeof line?.sku_id === 'string' && line.sku_id.includes('-') && num > 0)
      lines[key] = { ...line, num }
  }
  return lines
}

const storedLines = (shop_id: Id) => soundLines(byStore(CARTS)[shop_id])

export const saveCart = (cart: ECart) => put(CARTS, cart.shop_id, cart.shop_cart)

/** A store's cart, priced afresh and saved. The first title given stays; a discount record replaces the last. */
export function openCart(shop_id: Id, shop_title?: string, discount?: Discount): Change {
  if (shop_title && !byStore(TITLES)[shop_id]) put(TITLES, shop_id, shop_title)
  if (discount) put(DISCOUNTS, shop_id, discount)
  const opened = construct({
    shop_id,
    shop_title,
    shop_cart: storedLines(shop_id),
    quota: count(byStore<Discount>(DISCOUNTS)[shop_id]?.quota),
    is_remind: isOn(byStore<Loose>(REMINDED)[shop_id]),
  })
  saveCart(opened.cart)
  return opened
}

/** The order string of the cart as it is stored this moment, whichever page changed it last. */
export const storedOrderCart = (shop_id: Id) => getOrderCart({ shop_cart: storedLines(shop_id) })

export interface ShopCartSummary {
  shop_id: string
  title: string
  products: CartLine[]
}

/** Every cart that holds something, by rising store id. */
export function storedCarts(): ShopCartSummary[] {
  const titles = byStore<string>(TITLES)
  return Object.entries(byStore(CARTS))
    .map(([shop_id, lines]) => ({
      shop_id,
      title: text(titles[shop_id]),
      products: Object.values(soundLines(lines)),
    }))
    .filter(({ products }) => products.length)
}

export const forgetCart = (shop_id: Id) => [CARTS, TITLES].forEach(key => put(key, shop_id))
export const forgetAllCarts = () => [CARTS, TITLES].forEach(key => remove(key))

// The store page leaves its fill-up goods here for the search within the store.
export const saveFillUpGoods = (goods: WaimaiProduct[]) => write(FILL_UP_GOODS, goods)
export const storedFillUpGoods = () => list(readList<WaimaiProduct>(FILL_UP_GOODS))
export const forgetFillUpGoods = () => remove(FILL_UP_GOODS)
