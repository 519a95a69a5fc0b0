// The time left until a deadline. It is read off the clock, never counted: a web view's timers sleep in the background.
import { ref } from 'vue'
import { useTimers } from './timers'

/** To the nearest second, so that a tick that comes a little early or late neither skips one nor repeats it. */
export const secondsUntil = (deadline: number, now: number) =>
  Math.max(0, Math.round((deadline - now) / 1000))

/** One timer at most runs. It ends at 0, and with the page. */
export function useDeadlineClock() {
  const { every } = useTimers()
  /** Nothing until the first tick. */
  const secondsLeft = ref<number>()
  let stopTimer = () => {}

  /** `deadline` is a moment in ms. The first tick comes in a second, or at once if told or if the time is up. */
  function start(deadline: number, { atOnce = false } = {}) {
    function tick() {
      secondsLeft.value = secondsUntil(deadline, Date.now())
      if (!secondsLeft.value) stopTimer()
    }
    stopTimer()
    stopTimer = every(1000, tick)
    if (atOnce || deadline <= Date.now()) tick()
  }

  return { secondsLeft, start, stop: () => stopTimer() }
}
