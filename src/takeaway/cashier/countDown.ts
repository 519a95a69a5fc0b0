import { ref } from 'vue'
import { useTimers } from '@/kit/page/timers'
import type { Loose } from '@/service/loose'
import { deadlineOf, formatTime, secondsLeft } from './deadline'

/** The deadline line of the order cashier. One timer at most runs, and it ends with the page. */
export function useCountDown() {
  const { every } = useTimers()
  const LastPayTime = ref('')
  /** Once the time has run out, it stays out. */
  const isLastTime = ref(false)
  let stopTimer = () => {}

  function show(seconds: number) {
    LastPayTime.value = formatTime(seconds)
    if (seconds > 0) return
    isLastTime.value = true
    stopTimer()
  }

  /** The line keeps what it shows until the first tick. */
  function LastPayTimeFn(pay_ltime: Loose) {
    stopTimer()
    const deadline = deadlineOf(pay_ltime, Date.now())
    if (deadline === undefined) LastPayTime.value = isLastTime.value ? formatTime(0) : ''
    else if (deadline <= Date.now()) show(0)
    else stopTimer = every(1000, () => show(secondsLeft(deadline, Date.now())))
  }

  return { LastPayTime, isLastTime, LastPayTimeFn, stopCountDown: () => stopTimer() }
}
