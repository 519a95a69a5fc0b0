// The badge on a takeaway store: how many lines its cart had when the home page last loaded.
import { text, type Loose } from '@/service/loose'
import { lineCounts } from '@/takeaway/cart/lineCounts'

let counts = new Map<string, number>()

export function readCarts() {
  counts = lineCounts()
}

export const withCartCount = (store: unknown) => ({
  ...(store as object),
  num: counts.get(text((store as { shop_id?: Loose }).shop_id)) ?? 0,
})
