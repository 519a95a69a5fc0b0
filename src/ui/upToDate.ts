import { onChange } from '@/kit/page/page'
import { useTimers } from '@/kit/page/timers'

/**
 * Keeps what is loaded in step with what its reader does meanwhile: an answer that a like, a payment or any other change
 * has overtaken may not know of it.
 */
export function useUpToDate(isShown: () => boolean, refresh: () => unknown = () => {}) {
  const { later } = useTimers()
  let changes = 0
  /** 0 while an answer is on its way. */
  let answeredAt = 0
  onChange(begunAt => {
    changes++
    if (answeredAt > begunAt) void refresh()
  })

  const noteAnswer = () => (answeredAt = Date.now())

  /** Asks, and asks again if something has been changed by the time of an answer that still counts. */
  async function askUpToDate<Answer>(
    ask: () => Promise<Answer>,
    stillCounts: () => boolean,
  ): Promise<Answer> {
    const changesBefore = changes
    answeredAt = 0
    const answer = await ask()
    if (!stillCounts()) return answer
    if (changes > changesBefore) {
      if (isShown()) return askUpToDate(ask, stillCounts)
      // Where nothing stands yet, an older answer is better than none.
      later(0, refresh)
    }
    noteAnswer()
    return answer
  }

  return { askUpToDate, noteAnswer }
}
