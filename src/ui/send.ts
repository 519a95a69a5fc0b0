// The end of a form: send, say how it went, let that be read, move on.
import { watch } from 'vue'
import { navigateBack } from '@/kit/navigation/stack'
import { toast } from '@/kit/notices/toast'
import { usePage } from '@/kit/page/page'
import { useTimers } from '@/kit/page/timers'
import { accepted, type ServiceAnswer } from '@/service/client'
import { useSubmit } from './submit'

/** Gives a way to move on after some ms: back, unless told. It moves only if its own page is then on top. */
export function useLeave() {
  const page = usePage()
  const { wait } = useTimers()
  return async (ms = 1500, move: () => unknown = () => navigateBack()) => {
    await wait(ms)
    if (page.isTop) await move()
  }
}

interface Ending<Answer, Values extends unknown[]> {
  /** The toast's words; the server's message unless told. */
  say?: string
  /** What it says if the server has sent no message. */
  unsaid?: string
  icon?: 'success'
  /** The ms before the move; 1500 unless told. */
  after?: number
  /** Back unless told. */
  move?: (answer: Answer) => unknown
  /** Runs after a refusal. What a list could not delete may be gone already: it asks again for its rows. */
  refused?: (row: Values[0]) => unknown
  /** Empties what must not stay on the stack, like a password. It runs after a success and under a new page. */
  forget?: () => void
  /** For the rows of a list, each sent by itself: `rowOf` of `useSubmit`. */
  row?: (...values: Values) => unknown
}

/**
 * A send that leaves its page when it has succeeded. No tap counts from the first until then; a refusal is shown
 * and frees the button. `send` gives nothing when it has found a reason not to send.
 */
export function useSend<Answer extends ServiceAnswer, Values extends unknown[]>(
  send: (...values: Values) => Promise<Answer | undefined | void> | void,
  { say, unsaid = '', icon, after, move, refused, forget, row }: Ending<Answer, Values> = {},
) {
  const page = usePage()
  const leave = useLeave()
  watch(
    () => page.isTop,
    isTop => isTop || forget?.(),
  )

  return useSubmit(async (...values: Values) => {
    const answer = await send(...values)
    if (!answer) return
    if (!accepted(answer)) return refused?.(values[0])
    toast(say ?? (answer.message || unsaid), { icon })
    await leave(after, move && (() => move(answer)))
    forget?.()
  }, row)
}
