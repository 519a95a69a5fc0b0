import { count, type Loose } from './loose'

/** The whole part of a number, as a clock writes it: 7.5 is "07". */
export const twoDigits = (number: number) => String(Math.floor(number)).padStart(2, '0')

/** A time left, in total minutes: 7199 seconds are "119分59秒". */
export const minutesAndSeconds = (seconds: number) =>
  `${twoDigits(Math.floor(seconds / 60))}分${twoDigits(seconds % 60)}秒`

/**
 * A server time (Unix seconds) in the phone's local time. The letters Y, m, d, H, i and s of the pattern
 * become the parts of that moment; no valid time gives the empty text.
 */
export function format_time(pattern: string, seconds: Loose) {
  const date = new Date(count(seconds) * 1000)
  if (!(date.getTime() > 0)) return ''
  const parts: Record<string, number> = {
    Y: date.getFullYear(),
    m: date.getMonth() + 1,
    d: date.getDate(),
    H: date.getHours(),
    i: date.getMinutes(),
    s: date.getSeconds(),
  }
  return pattern.replace(/[YmdHis]/g, letter => twoDigits(parts[letter]!))
}
