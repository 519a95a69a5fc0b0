// In which store an order at a table was placed. The phone keeps it, since the server's record may not say.
import { readRecord, write } from '@/kit/storage'
import { isId, type Id } from '@/service/loose'

const STORES = 'dinein_stores'

const storesByOrder = () => readRecord<Record<Id, Id>>(STORES)

export const rememberStore = (order_id: Id, shop_id: Id) =>
  write(STORES, { ...storesByOrder(), [order_id]: shop_id })

/** `named` is the store in the server's record. Gives nothing for an order from elsewhere that names none. */
export const storeOf = (order_id: Id, named?: Id) => (isId(named) ? named : storesByOrder()[order_id])
