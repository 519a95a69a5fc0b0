// The time left to pay.
import { text, type Loose } from '@/service/loose'
import { minutesAndSeconds } from '@/service/time'

/** The moment, in ms, at which the server's seconds run out. Whatever is no number sets no deadline. */
export function deadlineOf(pay_ltime: Loose, now: number) {
  const seconds = Number(text(pay_ltime).trim() || NaN)
  return Number.isFinite(seconds) ? now + seconds * 1000 : undefined
}

export const formatTime = (seconds: number) =>
  seconds > 0 ? `支付剩余${minutesAndSeconds(seconds)}` : '支付已超时'
