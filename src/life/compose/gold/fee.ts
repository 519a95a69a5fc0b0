// What a post costs in gold coins before it is pinned, and how that is worded.
import { count, isOff, text } from '@/service/loose'
import type { LifePreinfo } from '../records'

export function postingFee({ free_style, last_free, life_price }: LifePreinfo) {
  const isDue = isOff(free_style) || (text(free_style) === '2' && count(last_free) <= 0)
  return isDue ? count(life_price) : 0
}

const PERIODS: Record<string, string | undefined> = { day: '当日', month: '当月' }

/** The line above the total. Its `figure` stands out. */
export function feeLine({ free_style, free_type = '', last_free, life_price }: LifePreinfo) {
  const period = PERIODS[free_type] ?? ''
  const price = `${count(life_price)}金币`
  const lines: Record<string, { before?: string; figure: string; after?: string } | undefined> = {
    0: { figure: price },
    1: { figure: '免费' },
    2:
      count(last_free) > 0
        ? { before: `${period}剩余免费发帖次数`, figure: `${count(last_free)}条` }
        : { before: `${period}免费发帖次数用完，需支付`, figure: price, after: '发帖费用' },
  }
  return lines[isOff(free_style) ? '0' : text(free_style)]
}
