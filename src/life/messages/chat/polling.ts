import { useTimers } from '@/kit/page/timers'
import { ifNoAnswer, LostAnswer } from '@/service/client'

const PERIOD = 60_000

/** One chain of polls: one timer, one question outstanding, and neither while it is not `allowed`. */
export function usePolling(ask: () => Promise<unknown>, allowed: () => boolean) {
  const { every } = useTimers()
  let stopTimer = () => {}
  let isAsking = false
  let isWanted = false
  /** The user has declined to sign in. Only what they do themselves may ask them again. */
  let isDeclined = false

  /** Gives the answer to any question of the chat, or nothing. */
  function answerTo<Answer>(question: Promise<Answer>) {
    isDeclined = false
    return question.catch(error => {
      isDeclined = !(error instanceof LostAnswer)
      return ifNoAnswer(error)
    })
  }

  async function askIfWanted() {
    if (!isWanted || isAsking || isDeclined || !allowed()) return
    isWanted = false
    isAsking = true
    await answerTo(ask()).finally(() => (isAsking = false))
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

  return { answerTo, poll, start, pause: () => stopTimer() }
}
