// The city's takeaway stores.
import { field, refuse, type Call } from '../protocol/call'
import type { Member } from '../protocol/member'
import { state } from '../protocol/state'
import type { Store } from './records'
import { sampleStores } from './sample/stores'

export const stores = state(sampleStores)

export const findStore = (id: unknown) =>
  stores().find(store => store.id === Number(id)) ?? refuse('商家不存在或已下线')

/** The store that a call names by `shop_id`. */
export const storeOf = (call: Call) => findStore(field(call, 'shop_id'))

/** The first-order discount, while this member can still get it. A guest is shown it too. */
export const firstOrderFor = (store: Store, member?: Member) =>
  member && store.customers.has(member.uid) ? undefined : store.firstOrder
