/** A growing block is painted anew with each card, so it is kept small. Even, for cards that stand in pairs. */
export const BLOCK = 10

/** Cards cut into blocks. A block whose cards are the same as `before` is that same block: a new page leaves it alone. */
export function inBlocks<Item>(all: readonly Item[], before: Item[][] = []) {
  return Array.from({ length: Math.ceil(all.length / BLOCK) }, (_, place) => {
    const block = all.slice(place * BLOCK, (place + 1) * BLOCK)
    const old = before[place]
    return old?.length === block.length && block.every((card, at) => card === old[at]) ? old : block
  })
}
