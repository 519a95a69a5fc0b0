// The bars of the store page pin themselves, by sticky positioning. These move the page to where that begins.
import { measure } from '@/kit/page/measure'

/** The px of the tab bar with its line. Everything else pins under it. */
export const TAB_BAR = 49

const areaOf = (block: Element) => block.closest('.scroll-area')!

/** The offset at which the block's top meets the pinned tab bar. */
const pinnedAt = (block: Element) => measure(block).top - TAB_BAR

/** Offsets are rounded to the screen's pixels, hence the one to spare. */
export const isPinned = (block: Element) => areaOf(block).scrollTop >= pinnedAt(block) - 1

export function pin(block: Element) {
  areaOf(block).scrollTop = pinnedAt(block)
}

/** For a block with new rows: shows the first of them, unless the page has not scrolled that far. */
export const rewind = (block: Element | null) => block && isPinned(block) && pin(block)
