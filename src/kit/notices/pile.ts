// What lies over the pages, from the lowest: the popups of a page, and the overlays, which lie over all pages.
import type { OpenPage } from '../page/page'

interface Layer {
  /** An overlay has none. */
  page?: OpenPage
  /** Asks whoever opened it, who may leave it open. A mere notice has none. */
  close?: () => void
}

const pile = new Map<Layer, number>()

/** Gives the layer's place above all others, and the way to take it off again. */
export function layOnTop(layer: Layer) {
  const place = Math.max(-1, ...pile.values()) + 1
  pile.set(layer, place)
  return { place, takeOff: () => pile.delete(layer) }
}

/** For the phone's back: asks the topmost to close, and says whether there was one to ask. */
export function closeTopmost() {
  const inSight = [...pile.keys()].filter(({ page }) => !page || page.isTop)
  const close = inSight.pop()?.close
  close?.()
  return Boolean(close)
}
