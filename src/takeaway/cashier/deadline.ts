// The time left to pay. It is read off the clock, never counted: a web view's timers sleep in the background.
import { text, type Loose } from '@/service/loose'
import { minutesAndSeconds } from '@/service/time'

/** The moment, in ms, at which the server's seconds run out. Whatever is no number sets no deadline. */
export function deadlineOf(pay_ltime: Loose, now: number) {
  const seconds = Number(text(pay_ltime).trim() || NaN)
  return Number.isFinite(seconds) ? now + seconds * 1000 : undefined
}

/** To the nearest second, so that a tick that comes a little early or late skips none. */
export const secondsLeft = (deadline: number, now: number) => Math.round((deadline - now) / 1000)

export const formatTime = (seconds: number) =>
  seconds > 0 ? `支付剩余${minutesAndSeconds(seconds)}` : '支付已超时'
