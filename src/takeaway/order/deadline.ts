// The time left to pay. It is read off the clock, so a phone that slept wakes up to the right figure.
import { text, type Loose } from '@/service/loose'
import type { WaimaiOrder } from './records'

const whole = (value: Loose) => parseInt(text(value), 10)

/** By the phone's clock; not a number if the order does not tell. */
export const secondsToPay = ({ dateline, pay_ltime }: Partial<WaimaiOrder>, now: number) =>
  whole(dateline) + 60 * whole(pay_ltime) - Math.floor(now / 1000)

/**
 * When a count-down of so many seconds that starts `now` ends (both in ms). Its first figure comes a second after the start
 * and is the full time left.
 */
export const countDownEnd = (seconds: number, now: number) => now + (seconds + 1) * 1000
