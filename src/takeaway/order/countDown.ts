import { watch } from 'vue'
import { useDeadlineClock } from '@/kit/page/clock'
import { countDownEnd } from './deadline'

/**
 * The seconds left to pay an order, while they run. Only the server closes an order, and the phone's clock may be wrong: at
 * the end the page asks.
 */
export function useCountDown(secondsToPay: () => number, ask: () => unknown) {
  const { secondsLeft, start, stop } = useDeadlineClock()

  function follow(seconds: number) {
    if (seconds > 0) return start(countDownEnd(seconds, Date.now()))
    stop()
    secondsLeft.value = undefined
  }
  watch(secondsToPay, follow, { immediate: true })
  watch(secondsLeft, seconds => seconds === 0 && ask())

  return secondsLeft
}
