// The figures of a flash sale: the time and the stock that are left.
import { count } from '@/service/loose'
import type { MallProduct } from './records'

export const msLeft = (product: MallProduct, now: number) =>
  Math.max(0, count(product.huodong_ltime) * 1000 - now)

/** Hours (not wrapped at 24), minutes, seconds and tenths. */
export function overTime(ms: number) {
  if (ms <= 0) return ['00', '00', '00', '00']
  const seconds = ms / 1000
  const whole = [seconds / 3600, (seconds / 60) % 60, seconds % 60].map(part => String(Math.floor(part)))
  return [...whole.map(part => part.padStart(2, '0')), String(Math.floor(ms / 100) % 10)]
}

/** In per cent, from 0 to 100. */
export function stockShare({ huodong_stock, stock }: MallProduct) {
  const share = count(stock) > 0 ? (count(huodong_stock) / count(stock)) * 100 : 0
  return Math.min(100, Math.max(0, share))
}
