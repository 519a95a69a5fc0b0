// All that the home page asks of the cart. It stands apart, so that the first screen does not carry the cart's rules.
import { readRecord } from '@/kit/storage'

export const CARTS = 'WmECart'

/** How many lines each stored cart has, by store id. */
export const lineCounts = () =>
  new Map(
    Object.entries(readRecord(CARTS)).map(([shop_id, lines]) => [
      shop_id,
      lines && typeof lines === 'object' ? Object.keys(lines).length : 0,
    ]),
  )
