// Drops the second half of a double tap when it would land on something that the first has brought up. It then did
// not mean what lies there now: a dialog's button, a row that has moved up, the page below.

/** Two taps count as a double tap within so many ms and px. */
const MOST_MS = 500
const MOST_PX = 30

interface Tap {
  at: number
  x: number
  y: number
  control: Element | null
}

let first: Tap | undefined

const controlOf = (element: Element | null) => element?.closest('a, button, label') ?? element

function isSecondHalf(first: Tap, { timeStamp, clientX, clientY }: MouseEvent) {
  if (timeStamp - first.at > MOST_MS) return false
  if (Math.hypot(clientX - first.x, clientY - first.y) > MOST_PX) return false
  return controlOf(document.elementFromPoint(first.x, first.y)) !== first.control
}

function onClick(event: MouseEvent) {
  if (!event.detail) return // From a keyboard, a screen reader or a script.
  if (first && isSecondHalf(first, event)) {
    first.at = event.timeStamp // A third tap may follow.
    event.preventDefault()
    event.stopPropagation()
    return
  }
  const { timeStamp, clientX, clientY, target } = event
  first = { at: timeStamp, x: clientX, y: clientY, control: controlOf(target as Element) }
}

const startAfresh = () => (first = undefined)

export function guardTaps() {
  addEventListener('click', onClick, true)
  // A finger that begins to scroll cancels its tap.
  for (const event of ['pointercancel', 'wheel', 'keydown'])
    addEventListener(event, startAfresh, { capture: true, passive: true })
}
