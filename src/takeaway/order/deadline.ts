// The time left to pay. It is read off the clock, so a phone that slept wakes up to the right figure.
import { text, type Loose } from '@/service/loose'
import { minutesAndSeconds } from '@/service/time'
import type { WaimaiOrder } from './records'

const whole = (value: Loose) => parseInt(text(value), 10)

/**
 * When a count-down of so many seconds that starts `now` ends (both in ms); 0 if the time is up.
 * Its first figure comes a second after the start and is the full time left.
 */
export const countDownEnd = (seconds: number, now: number) => (seconds > 0 ? now + (seconds + 1) * 1000 : 0)

/** The same for an order's own page; nothing if it cannot be told. */
export function endOfCountDown({ dateline, pay_ltime }: Partial<WaimaiOrder>, now: number) {
  const left = whole(dateline) + 60 * whole(pay_ltime) - Math.floor(now / 1000)
  return Number.isNaN(left) ? undefined : countDownEnd(left, now)
}

/** The status and the line under it: the server's own, unless a count-down runs or has run out. */
export function statusLines({ msg, expect_msg }: Partial<WaimaiOrder>, secondsLeft?: number) {
  if (secondsLeft === undefined) return { msg, expect_msg }
  if (secondsLeft === 0) return { msg: '已关闭', expect_msg: '' }
  return { msg, expect_msg: `请于${minutesAndSeconds(secondsLeft)}内付款，超时订单自动关闭` }
}
