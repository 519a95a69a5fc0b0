// A line that is written and sent: a message, a comment, a reply. Its field is free for the next one at once, and gets the
// text back if that did not go.
import { computed, reactive } from 'vue'
import { toast } from '@/kit/notices/toast'
import { useSubmit } from '@/ui/submit'

/** The second half of a double tap comes within these ms, finds the field emptied, and needs no telling. */
const ECHO = 1000

/**
 * `deliver` says whether the text has gone. `subject` says what the line is about: each subject has a text of its own, so that
 * none goes to another.
 */
export function useWriting(
  deliver: (content: string) => Promise<boolean | void>,
  subject: () => string = () => '',
) {
  const drafts = reactive<Record<string, string>>({})
  const draft = computed({
    get: () => drafts[subject()] ?? '',
    set: text => (drafts[subject()] = text),
  })
  let sentAt = 0

  const { submit, busy } = useSubmit(async () => {
    const about = subject()
    const content = draft.value
    draft.value = ''
    sentAt = Date.now()
    let isSent: boolean | void = false
    try {
      isSent = await deliver(content)
    } finally {
      if (!isSent) drafts[about] = content + drafts[about]
    }
  })

  function send() {
    if (!draft.value && Date.now() - sentAt < ECHO) return
    return busy.value ? toast('上一条还在发送，请稍后再试') : submit()
  }

  return { draft, send, busy }
}
