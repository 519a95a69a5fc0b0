// Each member's favourite stores, as the store's page and the list of favourites share them.
import { members } from '../members'
import { Answer, field, pageOf, refuse, signedIn, type Calls } from '../protocol/call'
import type { Member } from '../protocol/member'
import { state } from '../protocol/state'
import { storeCard } from './cards'
import { flag } from './products'
import type { Store } from './records'
import { findStore } from './stores'

/**
 * Keyed by the member object, not the uid, so a copy of a member would have favourites of its own.
 */
const favourites = state(
  () => new Map<Member, Set<Store>>([[members()[0], new Set([3, 5, 6, 7].map(findStore))]]),
)

export function favouritesOf(member: Member) {
  // The new set is stored before it is returned, so what a caller adds or deletes is kept.
  if (!favourites().has(member)) favourites().set(member, new Set())
  return favourites().get(member)!
}

/**
 * A set keeps the order of insertion, so the reversed copy lists the latest favourite first: 7, 6,
 * 5, 3 for the first member at the start.
 */
export const favouriteCalls: Calls = {
  'client/member/collect/index': call => ({
    collect: pageOf(call, [...favouritesOf(signedIn(call))].reverse()).map(store => ({
      ...storeCard(store, call),
      pei_type: flag(store.delivery.by === 'platform'),
    })),
  }),

  'client/member/collect/collect'(call) {
    const mine = favouritesOf(signedIn(call))
    if (field(call, 'type') !== 'waimai') refuse('收藏类型错误')
    const store = findStore(call.data.can_id)
    // Any status but "1" removes the store. Adding one that is already there leaves its place
    // unchanged.
    const adds = field(call, 'status') === '1'
    if (adds) mine.add(store)
    else mine.delete(store)
    return new Answer({ message: adds ? '收藏成功' : '已取消收藏' })
  },
}
