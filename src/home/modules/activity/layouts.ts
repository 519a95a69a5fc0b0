// How the campaign tiles lie. A fixed layout is a grid of twelve columns.

interface Tile {
  /** Of the twelve. */
  columns?: number
  rows?: number
  /** Its height as a share of its width. */
  share: number
  /** It is as high as its picture, if it has one. */
  followsPicture?: boolean
}

const tiles = (count: number, columns: number, share: number): Tile[] => Array(count).fill({ columns, share })
const wide = (share: number): Tile => ({ columns: 12, share, followsPicture: true })

/** The places of a layout for so many entries. An unknown layout has none at all. */
export function placesOf(layout: string | undefined, entries: number): Tile[] | undefined {
  switch (layout) {
    case 'stA':
      return Array(entries).fill({ share: 320 / 240 })
    case 'stB':
      return Array(entries).fill({ share: 0.6 })
    case 'stC':
      return [{ columns: 6, rows: 2, share: 1.2 }, ...tiles(2, 6, 0.6)]
    case 'stD':
    case 'stI':
      return tiles(4, 6, 0.6)
    case 'stE':
      return [wide(0.6), ...tiles(1, 6, 0.6), ...tiles(2, 3, 1.24)]
    case 'stF':
      return [...tiles(2, 6, 0.6), ...tiles(4, 3, 1.2)]
    case 'stG':
      return [wide(0.32)]
    case 'stH':
      return tiles(6, 4, 0.7)
  }
}
