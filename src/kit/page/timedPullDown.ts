import { onPullDown } from './page'
import { useTimers } from './timers'

/** A pull-down whose indicator turns for so many ms, however long the reload takes. */
export function onTimedPullDown(ms: number, reload?: () => unknown) {
  const { wait } = useTimers()
  onPullDown(() => {
    void reload?.()
    return wait(ms)
  })
}
