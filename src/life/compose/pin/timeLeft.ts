import { twoDigits } from '@/service/time'

/** What is left of a pinning, in its two largest units; nothing once it has ended. */
export function timeLeft(seconds: number) {
  if (seconds <= 0) return undefined
  const hours = `${twoDigits((seconds / 3600) % 24)}小时`
  return seconds >= 86_400
    ? `${twoDigits(seconds / 86_400)}天${hours}`
    : `${hours}${twoDigits((seconds / 60) % 60)}分钟`
}
