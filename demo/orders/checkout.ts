// The checkout's three calls: the opening, the price preview and the creation of the order.
import { addressesOf, delivers } from '../addresses'
import { CENTRE, metresBetween, type Point } from '../map/places'
import { field, money, refuse, type Calls } from '../protocol/call'
import { cardsOf, hasUsesLeft } from '../wallet/cards'
import { basketOf, type Basket } from './basket'
import { billOf } from './bill'
import { placeOrder } from './lifecycle'
import { previewRecord } from './preview'
import { wantedTime } from './times'

const LONGEST_NOTE = 200

/** Pick-up has no minimum. */
function priced(basket: Basket, mayPickUp = basket.pickUp) {
  const bill = billOf(basket)
  const missing = basket.store.minimum - bill.goods - bill.packing
  if (missing > 0 && !mayPickUp) refuse(`还差${money(missing)}元起送`)
  return bill
}

/** What the checkout opens with: the nearest address in range, and the best card for today. */
function proposals({ member, store }: Basket, here: Point) {
  const [address] = addressesOf(member)
    .filter(one => delivers(store, one))
    .sort((a, b) => metresBetween(a, here) - metresBetween(b, here))
  const [card] = cardsOf(member)
    .filter(hasUsesLeft)
    .sort((a, b) => b.offer.reduce - a.offer.reduce)
  return { address, card }
}

export const checkoutCalls: Calls = {
  'client/waimai/order/order'(call) {
    const plain = basketOf(call, false)
    const basket = { ...plain, ...proposals(plain, call.position ?? CENTRE) }
    // The opening does not say whether the member has come to pick up, so a small cart is let in where they could.
    return previewRecord(basket, priced(basket, basket.store.pickUp))
  },

  'client/waimai/order/preinfo'(call) {
    const basket = basketOf(call, field(call, 'is_ziti') === '1')
    // Named for pick-up too: it is what the screen shows on the way back to delivery.
    const address = addressesOf(basket.member).find(one => one.addr_id === Number(field(call, 'addr_id')))
    return previewRecord({ ...basket, address }, priced(basket))
  },

  'client/waimai/order/create'(call) {
    const basket = basketOf(call, field(call, 'pei_type') === '3')
    const bill = priced(basket)
    const note = field(call, 'intro')
    if (!basket.pickUp && !basket.address) refuse('请选择一个配送地址')
    if ([...note].length > LONGEST_NOTE) refuse(`留言不能超过${LONGEST_NOTE}字`)
    const order = placeOrder(basket, bill, { note, wantedAt: wantedTime(field(call, 'pei_time')) })
    return { order_id: String(order.order_id) }
  },
}
