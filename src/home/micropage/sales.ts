// A flash sale that has ended makes the home page load again, but each sale only once:
// the server may well send it again.
import { count, list } from '@/service/loose'
import type { MicropageModule } from './micropage'
import type { SaleModule } from './records'

/** Gives a test of whether a sale among these modules has ended that it has not seen ended before. */
export function watchSales() {
  const ended = new Set<string>()
  return (modules: MicropageModule[], now: number) => {
    const before = ended.size
    const sales = modules.flatMap(module =>
      module.module === 'qiang' ? list((module as SaleModule).items) : [],
    )
    for (const { product_id, huodong_ltime } of sales)
      if (count(huodong_ltime) * 1000 <= now) ended.add(`${product_id} ${huodong_ltime}`)
    return ended.size > before
  }
}
