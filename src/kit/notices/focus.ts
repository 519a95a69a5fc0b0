// Where a screen reader reads: it begins at what has the focus.
import { onUnmounted, watch, type ShallowRef } from 'vue'

/** Says whether it could go on there: not on a covered page, nor in a text field, where the keyboard would come up. */
export function readOnAt(place: EventTarget | null) {
  if (!(place instanceof HTMLElement) || place.closest('[aria-hidden=true], input, textarea')) return false
  place.focus({ preventScroll: true })
  const isThere = () => document.activeElement === place
  if (!isThere()) return false
  // Nobody has come here by a key, so there is no ring to show where that led: also not when the whole app comes back.
  place.style.outline = '0'
  place.onblur = () => {
    if (!isThere()) place.style.outline = ''
  }
  return true
}

/** Brings it into a layer that has come up, and back to where it was. */
export function useReaderIn(layer: Readonly<ShallowRef<HTMLElement | null>>) {
  let opener: Element | null = null

  function enter(layer: HTMLElement) {
    if (layer.contains(document.activeElement)) return
    opener = document.activeElement
    // Not to the layer itself, or Chromium on Android would go on reading the page below. Nor to a button: a second
    // Enter would press it.
    const start = layer.querySelector<HTMLElement>('h1, h2, p') ?? layer.querySelector('div') ?? layer
    start.tabIndex = -1
    readOnAt(start)
  }

  function leave() {
    readOnAt(opener)
    opener = null
  }

  watch(layer, layer => (layer ? enter(layer) : leave()), { flush: 'post' })
  onUnmounted(leave)
}
