// A flash sale that has ended makes the home page load again, but each sale only once:
// the server may well send it again.
import { count } from '@/service/loose'
import type { Sale } from './records'

/** Gives a test of whether one of these sales has ended that it has not seen ended before. */
export function watchSales() {
  const ended = new Set<string>()
  return (sales: Sale[], now: number) => {
    const before = ended.size
    for (const { product_id, huodong_ltime } of sales)
      if (count(huodong_ltime) * 1000 <= now) ended.add(`${product_id} ${huodong_ltime}`)
    return ended.size > before
  }
}
