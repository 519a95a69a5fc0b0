// The activity ticker's lines: their words, and which of them are kept.
import { text, type Loose } from '@/service/loose'
import type { BarrageLine, MicropageModule } from '../../micropage/micropage'

export interface TickerModule extends MicropageModule {
  show_face?: Loose
}

const MOST_LINES = 50

export function wordsOf({ from, title, format_time }: BarrageLine) {
  if (from === 'waimai' || from === 'mall') return `${text(title)}${text(format_time)}下了单`
  return from === 'shop' ? `恭喜${text(title)}入驻` : ''
}

export interface Reel {
  lines: BarrageLine[]
  index: number
}

export const stepped = ({ lines, index }: Reel): Reel => ({
  lines,
  index: index + 1 < lines.length ? index + 1 : 0,
})

/** The oldest lines make room, and the index moves with the line that it points to. */
export function extended({ lines, index }: Reel, more: BarrageLine[]): Reel {
  const dropped = Math.max(0, lines.length + more.length - MOST_LINES)
  return { lines: [...lines, ...more].slice(dropped), index: Math.max(0, index - dropped) }
}
