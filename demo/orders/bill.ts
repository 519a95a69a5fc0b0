// What a basket costs: the one price rule behind the preview, the order and the cashier. All in cents.
import { refuse } from '../protocol/call'
import type { Line } from '../stores/cart'
import type { Store } from '../stores/records'
import { firstOrderFor } from '../stores/stores'
import { hasUsesLeft } from '../wallet/cards'
import type { Voucher } from '../wallet/vouchers'
import type { Basket } from './basket'

export type Bill = ReturnType<typeof billOf>
export type Saving = keyof Bill['off']

/** A line before any discount. */
export const listPrice = (line: Line) => line.spec.oldPrice * line.count

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0)
const packingOf = (lines: Line[]) => sum(lines.map(line => line.spec.packing * line.count))
const charged = (lines: Line[]) => sum(lines.map(line => line.amount))

export function billOf(basket: Basket) {
  const { store, lines, addOns, coupon, packet, packageToBuy, cardToBuy } = basket
  const goods = sum(lines.map(listPrice))
  const packing = packingOf(lines)
  const freight = basket.pickUp ? 0 : store.delivery.fee

  // Reductions come off one after another, and the goods never cost less than a cent.
  let left = goods + packing
  function takeOff(amount = 0) {
    const taken = Math.min(amount, left - 1)
    left -= taken
    return taken
  }
  const granted = storeOffers(basket, goods)
  const discount = takeOff(goods - charged(lines))
  const firstOrder = takeOff(granted.firstOrder)
  const tier = takeOff(granted.tiers ? tierAt(store, left) : 0)

  const qualifying = left
  if (coupon && !qualifies(coupon, qualifying)) refuse('未达到优惠券的使用金额')
  if (packet && !qualifies(packet, qualifying)) refuse('未达到红包的使用金额')

  const { usedCard, reduce } = bestCard(basket)
  const off = {
    discount,
    firstOrder,
    tier,
    coupon: takeOff(coupon?.amount),
    packet: takeOff(packet?.amount),
    package: takeOff(packageToBuy?.worth),
    card: Math.min(reduce, freight),
  }
  const amount = left + freight - off.card + (cardToBuy?.price ?? 0) + (packageToBuy?.price ?? 0)
  const addOnAmount = charged(addOns) + packingOf(addOns)

  return {
    goods,
    packing,
    freight,
    off,
    saved: sum(Object.values(off)),
    /** What red packets and coupons measure their least amount against. */
    qualifying,
    /** The held card that gave `off.card`; none when the card bought with the order gave it. */
    usedCard: off.card ? usedCard : undefined,
    /** Everything but the add-ons. */
    amount,
    addOns: {
      packing: packingOf(addOns),
      saved: sum(addOns.map(listPrice)) - charged(addOns),
      amount: addOnAmount,
    },
    total: amount + addOnAmount,
  }
}

export const qualifies = (voucher: Voucher, qualifying: number) => qualifying >= voucher.least

const tierAt = (store: Store, amount: number) =>
  store.tiers.filter(tier => tier.minimum <= amount).at(-1)?.amount ?? 0

/** Discounted goods rule out the tiers. Of two offers that do not combine the larger holds, a tie for the first order. */
function storeOffers({ store, member, lines }: Basket, goods: number) {
  const first = firstOrderFor(store, member)
  const tiers = !lines.some(({ product }) => product.discount)
  if (!first || first.withTiers || !tiers) return { firstOrder: first?.amount, tiers }
  return first.amount >= tierAt(store, goods) ? { firstOrder: first.amount, tiers: false } : { tiers }
}

/** One card helps with an order: the held one, unless the one being bought takes off more. */
function bestCard({ card, cardToBuy }: Basket) {
  const held = card && hasUsesLeft(card) ? card.offer.reduce : 0
  const bought = cardToBuy?.reduce ?? 0
  return bought > held ? { reduce: bought } : { usedCard: card, reduce: held }
}
