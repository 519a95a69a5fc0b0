// The badge on a takeaway store: how many lines its cart had when the home page last loaded.
import { readRecord } from '@/kit/storage'
import { text, type Loose } from '@/service/loose'

let carts: Record<string, unknown> = {}

export function readCarts() {
  carts = readRecord('WmECart')
}

export function withCartCount(store: unknown) {
  const cart = carts[text((store as { shop_id?: Loose }).shop_id)]
  return { ...(store as object), num: cart && typeof cart === 'object' ? Object.keys(cart).length : 0 }
}
