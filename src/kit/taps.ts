// Drops the second half of a double tap, and whatever follows it without a pause, when it would land on something that
// the first has brought up. It did not mean what lies there now: a dialog's button, a row that has moved up, the page
// below.

/** Taps belong together within so many ms and px. */
const MOST_MS = 500
const MOST_PX = 30

/** The tap that counted last. `at` moves on with those that are dropped after it. */
let counted: { at: number; x: number; y: number; control: Element | null } | undefined

const controlOf = (element: Element | null) => element?.closest('a, button, label') ?? element

function missesItsControl({ timeStamp, clientX, clientY }: MouseEvent) {
  if (!counted || timeStamp - counted.at > MOST_MS) return false
  const { x, y, control } = counted
  if (Math.hypot(clientX - x, clientY - y) > MOST_PX) return false
  return controlOf(document.elementFromPoint(x, y)) !== control
}

function onClick(event: MouseEvent) {
  if (!event.detail) return // From a keyboard, a screen reader or a script.
  const { timeStamp: at, clientX: x, clientY: y, target } = event
  if (missesItsControl(event)) {
    counted!.at = at
    event.preventDefault()
    event.stopPropagation()
  } else counted = { at, x, y, control: controlOf(target as Element) }
}

const startAfresh = () => (counted = undefined)

export function guardTaps() {
  addEventListener('click', onClick, true)
  // A finger that begins to scroll cancels its tap.
  for (const event of ['pointercancel', 'wheel', 'keydown'])
    addEventListener(event, startAfresh, { capture: true, passive: true })
}
