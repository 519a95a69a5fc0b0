// Where a screen reader reads: it begins at what has the focus.
import { onUnmounted, watch, type ShallowRef } from 'vue'

/** Says whether it could go on there. Never in a text field: the keyboard would come up unasked. */
export function readOnAt(place: EventTarget | null) {
  if (!(place instanceof HTMLElement) || place.matches('input, textarea')) return false
  place.focus({ preventScroll: true })
  return document.activeElement === place
}

/** Brings it into a layer that has come up, and back to where it was. */
export function useReaderIn(layer: Readonly<ShallowRef<HTMLElement | null>>) {
  let opener: Element | null = null

  function enter(layer: HTMLElement) {
    if (layer.contains(document.activeElement)) return
    opener = document.activeElement
    // Not to the layer itself: Chromium on Android would go on reading the page below.
    const start = layer.querySelector<HTMLElement>('h1, h2, p, button') ?? layer
    if (start.tabIndex < 0) start.tabIndex = -1
    readOnAt(start)
  }

  function leave() {
    readOnAt(opener)
    opener = null
  }

  watch(layer, layer => (layer ? enter(layer) : leave()), { flush: 'post' })
  onUnmounted(leave)
}
