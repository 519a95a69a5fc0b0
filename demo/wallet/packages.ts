// The red-packet package on sale, and who bought it when. Money is in cents.
import type { Member } from '../members'
import { money, refuse } from '../protocol/call'
import { now, state } from '../protocol/state'
import { givePacket } from './packets'
import { inDays } from './vouchers'

/** `limit` packets, each `worth` so much on an order of any size. */
export const packageOffer = { package_id: 1, title: '红包套餐', price: 1200, limit: 4, worth: 500, days: 31 }
export type PackageOffer = typeof packageOffer

export const packagePurchases = state((): { uid: number; offer: PackageOffer; dateline: number }[] => [])

export const packageOf = (id: number) =>
  id === packageOffer.package_id ? packageOffer : refuse('红包套餐不存在')

/** Hands over a paid package. Bought with an order, its first packet is already spent on that order. */
export function givePackage({ uid }: Member, offer: PackageOffer, order_id?: number) {
  packagePurchases().push({ uid, offer, dateline: now() })
  const packet = { uid, title: '套餐红包', amount: offer.worth, least: 0, ltime: inDays(offer.days) }
  for (let i = 0; i < offer.limit; i++) givePacket(i === 0 ? { ...packet, order_id } : packet)
}

export const packageRecord = (offer: PackageOffer) => ({
  package_id: String(offer.package_id),
  amount: money(offer.price),
  limit: String(offer.limit),
  hongbao: { amount: money(offer.worth) },
})
