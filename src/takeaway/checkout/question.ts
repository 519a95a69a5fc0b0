// The checkout's question to the server. Only the newest counts, and one that the network has lost can go out again.
import { shallowRef } from 'vue'
import { usePage } from '@/kit/page/page'
import { ifNoAnswer, LostAnswer } from '@/service/client'
import { useNewest } from '@/ui/newest'

type Question = () => Promise<void>

export function useQuestion() {
  const page = usePage()
  const newQuestion = useNewest()
  /** Set while the screen lacks the price of its form and none is on its way. It asks again. */
  const retry = shallowRef<Question>()
  /** The newest question while it is out, or once the network has lost it. After any other failure only a tap asks again. */
  let unanswered: Question | undefined

  /** Waits for a question's request. `isNewest()` says whether its answer, or the lack of one, still counts. */
  async function ask<Answer>(question: Question, request: Promise<Answer>) {
    retry.value = undefined
    unanswered = question
    const isNewest = newQuestion()
    let isLost = false
    const answer = await request.catch(error => {
      isLost = error instanceof LostAnswer
      return ifNoAnswer(error)
    })
    if (isNewest() && !isLost) unanswered = undefined
    return { answer, isNewest }
  }

  /** A phone is often taken out a moment before its network is there. */
  const askAgain = () => page.isTop && !document.hidden && unanswered?.()

  return { ask, retry, askAgain }
}
