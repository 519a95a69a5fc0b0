// A date and a time as positions on wheels: year, month, day, a spacer, hour, minute.
import { twoDigits } from '@/service/time'

export interface Range {
  startYear: number
  endYear: number
  /** Minutes between two entries. */
  step: number
}

const entries = (first: number, last: number, step = 1) =>
  Array.from({ length: Math.floor((last - first) / step) + 1 }, (_, place) => twoDigits(first + place * step))

/** The entries of each wheel. The days are those of the month under the wheels. */
export function columnsAt({ startYear, endYear, step }: Range, [year = 0, month = 0]: number[]) {
  const lastDay = new Date(startYear + year, month + 1, 0).getDate()
  return [
    entries(startYear, endYear),
    entries(1, 12),
    entries(1, lastDay),
    [''],
    entries(0, 23),
    entries(0, 59, step),
  ]
}

/** Moves whatever lies beyond its wheel onto it, as the 31st does when February comes. */
export const clamped = (range: Range, positions: number[]) =>
  columnsAt(range, positions).map((column, wheel) =>
    Math.max(0, Math.min(positions[wheel] ?? 0, column.length - 1)),
  )

/** The minute is rounded down to the step. */
export const positionsOf = (range: Range, date: Date) =>
  clamped(range, [
    date.getFullYear() - range.startYear,
    date.getMonth(),
    date.getDate() - 1,
    0,
    date.getHours(),
    Math.floor(date.getMinutes() / range.step),
  ])

/** "2019-06-01 08:30". */
export function momentAt(range: Range, positions: number[]) {
  const columns = columnsAt(range, positions)
  const [year, month, day, , hour, minute] = clamped(range, positions).map(
    (place, wheel) => columns[wheel]![place],
  )
  return `${year}-${month}-${day} ${hour}:${minute}`
}
