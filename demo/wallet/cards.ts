// Delivery cards: those on sale and those that members hold. Money is in cents.
import { backdrop } from '../pictures/address'
import { money, pageOf, refuse, signedIn, type Calls } from '../protocol/call'
import type { Member } from '../protocol/member'
import { daysAgo, now, state } from '../protocol/state'
import { inDays } from './vouchers'

export interface CardOffer {
  card_id: number
  title: string
  price: number
  /** Orders a day that it helps with. */
  limits: number
  /** The most that it takes off one delivery fee. */
  reduce: number
  days: number
}

/**
 * A card held by a member. `ltime` is the second at which it runs out, and `uses` has one entry
 * for each delivery fee that it lowered, with `saved` in cents.
 */
export interface Card {
  cid: number
  uid: number
  offer: CardOffer
  ltime: number
  uses: { order_id: number; dateline: number; saved: number }[]
}

/**
 * The tuple type promises both offers, so `cardOffers[0]` can be used below without a check for
 * undefined.
 */
export const cardOffers: [CardOffer, CardOffer] = [
  { card_id: 1, title: '配送月卡', price: 1000, limits: 2, reduce: 200, days: 30 },
  { card_id: 2, title: '配送季卡', price: 2500, limits: 3, reduce: 500, days: 90 },
]

/**
 * Each sample use saved the full 200 of the monthly card, so the four together show as 8.00.
 */
const earlierUse = (age: number) => ({ order_id: 0, dateline: daysAgo(age), saved: cardOffers[0].reduce })

export const cards = state((): Card[] => [
  { cid: 1, uid: 2, offer: cardOffers[0], ltime: inDays(21), uses: [8.2, 5.9, 4.1, 1.2].map(earlierUse) },
])

export const cardOffer = (id: number) =>
  cardOffers.find(offer => offer.card_id === id) ?? refuse('配送会员卡不存在')

/**
 * Cards that have run out stay in the list and are only filtered out here, so their uses still
 * count towards the savings.
 */
export const cardsOf = (member: Member) =>
  cards().filter(card => card.uid === member.uid && card.ltime > now())

export function giveCard(member: Member, offer: CardOffer) {
  // Numbering by length gives unique ids only as long as no card is ever removed from the list.
  const card: Card = { cid: cards().length + 1, uid: member.uid, offer, ltime: inDays(offer.days), uses: [] }
  cards().push(card)
  return card
}

/**
 * Tells whether the card can help once more today. With a limit of 2, two uses since midnight make
 * it false until the next day.
 */
export function hasUsesLeft({ uses, offer }: Card) {
  // `setHours` returns milliseconds, while `dateline` is in seconds, hence the division. Midnight
  // is that of the server's own time zone.
  const midnight = new Date().setHours(0, 0, 0, 0) / 1000
  return uses.filter(use => use.dateline >= midnight).length < offer.limits
}

const terms = ({ title, limits, reduce, days }: CardOffer) => ({
  photo: backdrop('motor-scooter', days > 30 ? 232 : 10),
  title,
  limits: String(limits),
  reduce: money(reduce),
})

export const cardOfferRecord = (offer: CardOffer) => ({
  card_id: String(offer.card_id),
  ...terms(offer),
  amount: money(offer.price),
  days: String(offer.days),
})

export const cardRecord = (card: Card) => ({ cid: String(card.cid), ...terms(card.offer), ltime: card.ltime })

/** Newest first, of cards that have run out too. */
const usesOf = ({ uid }: Member) =>
  cards()
    .flatMap(card => (card.uid === uid ? card.uses : []))
    .sort((a, b) => b.dateline - a.dateline)

export const cardCalls: Calls = {
  'client/member/peicard/peicard': () => ({ items: cardOffers.map(cardOfferRecord) }),

  'client/member/peicard/mycard'(call) {
    const member = signedIn(call)
    // Adds up what was saved at the time of each use, not the offer's present `reduce`.
    const saved = usesOf(member).reduce((sum, use) => sum + use.saved, 0)
    return { moneys: money(saved), items: cardsOf(member).map(cardRecord) }
  },

  'client/member/peicard/cardlogs': call => ({
    items: pageOf(call, usesOf(signedIn(call))).map(({ dateline, saved }) => ({
      dateline,
      money: money(saved),
    })),
  }),
}
