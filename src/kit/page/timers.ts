import { onScopeDispose, ref, watch } from 'vue'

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

/** The ms in which what spends takes no tap: it may have come up late, under a finger that is still tapping. */
export const SETTLING = 700

/** True for the first `SETTLING` ms in which a button that spends is `ready`. */
export function useIsEarly(ready = () => true) {
  const { later } = useTimers()
  const isEarly = ref(true)
  watch(
    ready,
    (isReady, _, onCleanup) => {
      isEarly.value = true
      if (isReady) onCleanup(later(SETTLING, () => (isEarly.value = false)))
    },
    { immediate: true },
  )
  return isEarly
}
