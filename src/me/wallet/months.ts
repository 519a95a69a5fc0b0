// The month picker's columns, and where its wheels start.
import { count, list, type Loose } from '@/service/loose'

export const MONTHS = ['01', '02', '03', '04', '05', '06', '07', '08', '09', '10', '11', '12']

/** Every year from the lowest to the highest that the server names; this year if it names none. */
export function yearRange(named: Loose[] | undefined, today: Date) {
  const years = list(named)
    .map(count)
    .filter(year => /^\d{4}$/.test(String(year)))
  if (!years.length) return [today.getFullYear()]
  const first = Math.min(...years)
  return Array.from({ length: Math.max(...years) - first + 1 }, (_, passed) => first + passed)
}

/** This month, in the year that is nearest to this one. */
export function startPositions(years: number[], today: Date) {
  const yearsGoneBy = years.filter(year => year < today.getFullYear()).length
  return [Math.min(yearsGoneBy, years.length - 1), today.getMonth()]
}
