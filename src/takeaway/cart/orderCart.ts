// The cart on its way to the server, as one string, and back from the server's check.
import { count, list, text } from '@/service/loose'
import type { CartCheck } from '../store/records'
import { clear, stepLine } from './changes'
import { linesOf } from './counts'
import type { AttrChoice, CartLine, Change, ECart } from './records'
import { attrsOf, getAddInfo, lineKey, skuId } from './variant'

const attrText = (line: CartLine) =>
  attrsOf(line)
    .map(({ key, val }) => `-${key}_${val}`)
    .join('')

/** "12:0:2&,15:7:1&-辣度_微辣"; empty for an empty cart. The server expects the texts unescaped. */
export const getOrderCart = ({ shop_cart }: Pick<ECart, 'shop_cart'>) =>
  Object.values(shop_cart)
    .map(line => `${line.sku_id.replace('-', ':')}:${line.num}&${attrText(line)}`)
    .join(',')

function readAttrs(attrs: string) {
  const attr_obj: AttrChoice = {}
  attrs.split('-').forEach((piece, at) => {
    const [key = '', val = ''] = piece.split('_')
    if (piece) attr_obj[at] = { key, val }
  })
  return attr_obj
}

/**
 * Reads "15:7&-辣度_微辣", which may begin with a part of the server's own and a "-". A value like "2-3人份" can only
 * be told by the line that was sent.
 */
function readCartKey(cartkey: string, sent: CartLine[]) {
  const [head = '', ...rest] = text(cartkey).split('&')
  const [product_id = '', spec_id] = (head.split('-')[1] ?? head).split(':')
  const attrs = rest.join('&')
  const line = sent.find(line => attrText(line) === attrs)
  return { sku_id: skuId(product_id, spec_id), attr_obj: line?.attr_obj ?? readAttrs(attrs) }
}

/**
 * The cart made anew from the server's check, with the server's counts and prices. Where nothing is left of it, the list
 * may be null, or missing beside the message. A check that says neither leaves the cart as it is.
 */
export function rebuild(cart: ECart, check: CartCheck): Change {
  const notices = new Set(list(check.errmsgs))
  if (check.items === undefined && !notices.size) return { cart }
  let rebuilt = clear(cart).cart
  for (const item of list(check.items)) {
    const line = getAddInfo({ ...item, ...readCartKey(item.cartkey, linesOf(cart)) }, cart.shop_title)
    // The check may know no picture of it.
    line.photo ||= cart.shop_cart[lineKey(line)]?.photo ?? ''
    const next = stepLine(rebuilt, line, Math.trunc(count(item.num)))
    rebuilt = next.cart
    if (next.notice) notices.add(next.notice)
  }
  return { cart: rebuilt, notice: [...notices].join() || undefined }
}
