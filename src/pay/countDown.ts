import { computed, ref, watch } from 'vue'
import { useDeadlineClock } from '@/kit/page/clock'
import type { Loose } from '@/service/loose'
import { deadlineOf, formatTime } from './deadline'

/** The deadline line of the order cashier. */
export function useCountDown() {
  const { secondsLeft, start, stop } = useDeadlineClock()
  const LastPayTime = computed(() => (secondsLeft.value === undefined ? '' : formatTime(secondsLeft.value)))
  /** Once the time has run out, it stays out. */
  const isLastTime = ref(false)
  watch(secondsLeft, seconds => (isLastTime.value ||= seconds === 0), { flush: 'sync' })

  /** The line keeps what it shows until the first tick. */
  function LastPayTimeFn(pay_ltime: Loose) {
    const deadline = deadlineOf(pay_ltime, Date.now())
    if (deadline !== undefined) return start(deadline)
    stop()
    secondsLeft.value = isLastTime.value ? 0 : undefined
  }

  return { LastPayTime, isLastTime, LastPayTimeFn, stopCountDown: stop }
}
