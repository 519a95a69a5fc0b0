// The red-packet package on sale, and who bought it when. Money is in cents.
import { money, pageOf, refuse, signedIn, type Calls } from '../protocol/call'
import type { Member } from '../protocol/member'
import { daysAgo, now, state } from '../protocol/state'
import { givePacket, packets, walletPacket, type Packet } from './packets'
import { inDays } from './vouchers'

/** `limit` packets, each `worth` so much on an order of any size. */
export const packageOffer = { package_id: 1, title: '红包套餐', price: 1200, limit: 4, worth: 500, days: 31 }
export type PackageOffer = typeof packageOffer

/**
 * `packagePacketsOf` recognises the packets by this title, so no other kind of packet may carry
 * it.
 */
const PACKET_TITLE = '套餐红包'

export const packagePurchases = state((): { uid: number; offer: PackageOffer; dateline: number }[] => [])

export const packageOf = (id: number) =>
  id === packageOffer.package_id ? packageOffer : refuse('红包套餐不存在')

/** Hands over a paid package. Bought with an order, its first packet is already spent on that order. */
export function givePackage({ uid }: Member, offer: PackageOffer, order_id?: number) {
  packagePurchases().push({ uid, offer, dateline: now() })
  // `least` is 0, so a packet fits an order of any size. Its time starts with the purchase.
  const packet = {
    uid,
    title: PACKET_TITLE,
    amount: offer.worth,
    least: 0,
    ltime: inDays(offer.days),
    source: offer.title,
  }
  // Only the first packet gets the `order_id`. Bought with an order, three of the four are left to
  // spend; bought alone, `order_id` is undefined and all four are.
  for (let i = 0; i < offer.limit; i++) givePacket(i === 0 ? { ...packet, order_id } : packet)
}

export const packageRecord = (offer: PackageOffer) => ({
  package_id: String(offer.package_id),
  amount: money(offer.price),
  limit: String(offer.limit),
  hongbao: { amount: money(offer.worth) },
})

/** Packages of months ago, with every packet used. */
const earlierPurchases = state(() =>
  [118, 64].map(age => ({ uid: 1, offer: packageOffer, dateline: daysAgo(age) })),
)

/**
 * Both lists run from oldest to newest and the earlier one comes first, so reversing the joined
 * list puts the newest on top.
 */
const purchasesOf = ({ uid }: Member) =>
  [...earlierPurchases(), ...packagePurchases()].filter(purchase => purchase.uid === uid).reverse()

const packagePacketsOf = ({ uid }: Member) =>
  packets().filter(packet => packet.uid === uid && packet.title === PACKET_TITLE)

/**
 * The old sample purchases have no packets of their own here, so used packets are counted as all
 * those bought less those unspent. Two purchases with none unspent give 2 × 4 × 500 = 40.00.
 * Buying a third alone adds four and takes off four, so the sum stays the same until one is spent.
 */
function savedBy(member: Member) {
  const unused = packagePacketsOf(member).filter(packet => !packet.order_id)
  return (purchasesOf(member).length * packageOffer.limit - unused.length) * packageOffer.worth
}

export const packageCalls: Calls = {
  'client/member/hongbaopackage/index'(call) {
    const member = signedIn(call)
    const { limit, worth, days } = packageOffer
    // Spent packets count as held too, so the package is not offered again until the last of them
    // has run out.
    const held = packagePacketsOf(member).filter(packet => packet.ltime > now())
    // A preview of what a purchase would bring, shown while nothing is held. It is never stored,
    // hence the id 0.
    const promised = {
      hongbao_id: 0,
      uid: member.uid,
      title: PACKET_TITLE,
      amount: worth,
      least: 0,
      ltime: inDays(days),
    }
    // `fill` puts the same object in all places, which will do because the packets are only turned
    // into records here.
    const shown: Packet[] = held.length ? held : Array(limit).fill(promised)
    return {
      sum_reduce_freight: money(savedBy(member)),
      packagelog: { next_by_time: held.at(-1)?.ltime ?? 0 },
      hongbaos: shown.map(walletPacket),
      package: held.length ? [] : packageRecord(packageOffer),
    }
  },

  'client/member/hongbaopackage/packagelog': call => ({
    items: pageOf(call, purchasesOf(signedIn(call))).map(({ offer, dateline }) => ({
      hb_amount: money(offer.worth),
      limit: String(offer.limit),
      dateline,
      hongbao_amount: money(offer.price),
    })),
  }),
}
