// The cart on its way to the server, as one string, and back from the server's check.
import { count, list, text } from '@/service/loose'
import type { CartCheck } from '../store/records'
import { add, clear } from './changes'
import type { AttrChoice, Change, ECart } from './records'
import { attrsOf, skuId } from './variant'

/** "12:0:2&,15:7:1&-辣度_微辣"; empty for an empty cart. The server expects the texts unescaped. */
export const getOrderCart = ({ shop_cart }: Pick<ECart, 'shop_cart'>) =>
  Object.values(shop_cart)
    .map(line => {
      const attrs = attrsOf(line).map(({ key, val }) => `-${key}_${val}`)
      return `${line.sku_id.replace('-', ':')}:${line.num}&${attrs.join('')}`
    })
    .join(',')

/** Reads "15:7&-辣度_微辣", which may begin with a part of the server's own and a "-". */
function readCartKey(cartkey: string) {
  const [head = '', attrs = ''] = text(cartkey).split('&')
  const [product_id = '', spec_id] = (head.split('-')[1] ?? head).split(':')
  const attr_obj: AttrChoice = {}
  attrs.split('-').forEach((piece, at) => {
    const [key = '', val = ''] = piece.split('_')
    if (piece) attr_obj[at] = { key, val }
  })
  return { sku_id: skuId(product_id, spec_id), attr_obj }
}

/** The cart made anew from the server's check, with the server's counts and prices. */
export function rebuild(cart: ECart, check: CartCheck): Change {
  let change: Change = { ...clear(cart), notice: list(check.errmsgs).join(',') || undefined }
  for (const item of list(check.items)) {
    const next = add(change.cart, { ...item, ...readCartKey(item.cartkey) }, Math.trunc(count(item.num)))
    change = { cart: next.cart, notice: next.notice ?? change.notice }
  }
  return change
}
