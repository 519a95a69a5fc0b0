import { useTimers } from '@/kit/page/timers'
import { ifNoAnswer } from '@/service/client'

const PERIOD = 60_000

/** One chain of polls: one timer, one question outstanding, and neither while it is not `allowed`. */
export function usePolling(ask: () => Promise<unknown>, allowed: () => boolean) {
  const { every } = useTimers()
  let stopTimer = () => {}
  let isAsking = false
  let isWanted = false

  async function askIfWanted() {
    if (!isWanted || isAsking || !allowed()) return
    isWanted = false
    isAsking = true
    await ask()
      .catch(ifNoAnswer)
      .finally(() => (isAsking = false))
    await askIfWanted()
  }

  /** At once, or else as soon as it can. */
  function poll() {
    isWanted = true
    void askIfWanted()
  }

  /** Starts the period afresh. */
  function start() {
    stopTimer()
    if (allowed()) stopTimer = every(PERIOD, poll)
    void askIfWanted()
  }

  return { poll, start, pause: () => stopTimer() }
}
