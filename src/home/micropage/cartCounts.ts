// The badge on a takeaway store: how many lines its cart had when the home page was last shown.
import { shallowReactive } from 'vue'
import { text, type Loose } from '@/service/loose'
import { lineCounts } from '@/takeaway/cart/lineCounts'

const counts = shallowReactive(new Map<string, number>())

export function readCarts() {
  const stored = lineCounts()
  for (const shop_id of [...counts.keys(), ...stored.keys()]) counts.set(shop_id, stored.get(shop_id) ?? 0)
}

export const withCartCount = (store: unknown) => ({
  ...(store as object),
  /** Looked up as its card is drawn: a card is drawn again only when its own count has changed. */
  get num() {
    return counts.get(text((store as { shop_id?: Loose }).shop_id)) ?? 0
  },
})
