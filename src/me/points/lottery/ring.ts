// The way of the light around the board. A cell is named by its prize's index:
//   0 1 2
//   3 · 4
//   5 6 7
const RING = [0, 1, 2, 4, 7, 6, 5, 3]
const PASSES = 3
const MOST_STEPS = RING.length * (PASSES + 1)

/** Each step takes longer than the one before. */
const msOf = (step: number) => 3 * step * step

/** When the result shows, however early the light has stopped. */
export const RESULT_MS = msOf(MOST_STEPS)

/** Which cell lights when. The light stops on `win` once it has come to the top left for the third time. */
export function lightSteps(from: number, win: number) {
  const start = RING.indexOf(from)
  const steps = RING.includes(win) ? PASSES * RING.length - start + RING.indexOf(win) : MOST_STEPS
  return Array.from({ length: steps }, (_, done) => ({
    ms: msOf(done + 1),
    cell: RING[(start + done + 1) % RING.length]!,
  }))
}
