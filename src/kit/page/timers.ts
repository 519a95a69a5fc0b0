import { onScopeDispose, ref } from 'vue'

/**
 * Timers that end with the page or component that asked for them, so that nothing navigates, opens or polls after
 * it is gone. Each gives back a function that stops it sooner.
 */
export function useTimers() {
  const running = new Set<number>()
  let ended = false
  onScopeDispose(() => {
    ended = true
    running.forEach(id => clearTimeout(id))
  })

  const timer = (start: 'setTimeout' | 'setInterval') => (ms: number, run: () => unknown) => {
    const id = ended ? 0 : window[start](run, ms)
    running.add(id)
    return () => clearTimeout(id)
  }

  const later = timer('setTimeout')
  /** `later` to await: once the page is gone, the code after it never runs. */
  const wait = (ms: number) => new Promise<void>(resolve => later(ms, resolve))

  return { later, wait, every: timer('setInterval') }
}

/** The ms after a tap in which the next may still be the second half of a double tap. */
export const SETTLING = 700

/** True for a component's first ms, in which a tap may be the second half of the double tap that brought it up. */
export function useIsEarly(ms = 0) {
  const isEarly = ref(ms > 0)
  if (isEarly.value) useTimers().later(ms, () => (isEarly.value = false))
  return isEarly
}
