// The places of the popups that are open, from the lowest.
const taken = new Set<number>()

/** Gives the place above all others, and holds it until `onEnd` fires. */
export function takePlace(onEnd: (giveUp: () => void) => void) {
  const place = Math.max(-1, ...taken) + 1
  taken.add(place)
  onEnd(() => taken.delete(place))
  return place
}
