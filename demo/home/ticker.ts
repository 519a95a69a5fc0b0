// The lines of the activity ticker: who has ordered, and which store has joined.
import { ago } from '../life/posts'
import { members } from '../members'
import { orders } from '../orders/orders'
import { SAMPLE_ORDERS } from '../orders/samples'
import { appLink, type Call } from '../protocol/call'
import { now, state } from '../protocol/state'
import { stores } from '../stores/stores'
import { toStore } from './modules'

/**
 * Spreading the nickname splits it by code points, so a first character outside the basic plane,
 * such as an emoji, isn't cut in half. 小明 becomes 小**.
 */
const orderLine = (call: Call, buyer: { nickname: string; face: string }, storeId: number, time: number) => ({
  from: 'waimai',
  title: `${[...buyer.nickname][0]}**`,
  photo: buyer.face,
  format_time: ago(time),
  link: appLink(call, toStore(storeId)),
})

/** What a page starts with. */
export const firstLines = (call: Call) => [
  ...members()
    .slice(2, 6)
    .map((buyer, index) => orderLine(call, buyer, [1, 2, 6, 5][index] ?? 1, now() - (1 + index * 3) * 60)),
  ...stores()
    .filter(store => store.isNew)
    .map(({ id, title, logo }) => ({ from: 'shop', title, photo: logo, link: appLink(call, toStore(id)) })),
]

/**
 * Starts out with the sample orders, so newLines doesn't announce them as fresh.
 */
const told = state(() => new Set<number>(Object.values(SAMPLE_ORDERS)))

/** The orders placed since the last call. */
export function newLines(call: Call) {
  // The filter is finished before any id is marked below; these are the orders that no earlier
  // call returned.
  const placed = orders().filter(({ order_id }) => !told().has(order_id))
  // Marking them makes a second call return an empty list until another order is placed.
  for (const { order_id } of placed) told().add(order_id)
  return placed.map(({ member, store, dateline }) => orderLine(call, member, store.id, dateline))
}
