// A line that is written and sent: a message, a comment, a reply. Its field is free for the next one at once, and gets the
// text back if that did not go.
import { ref } from 'vue'
import { useSubmit } from '@/ui/submit'

export function useWriting() {
  const draft = ref('')
  let hasSent = false

  /** The second half of a double tap finds the field emptied, and needs no telling. */
  const isEcho = () => !draft.value && hasSent

  /**
   * `send` says whether the text has gone. What is written meanwhile waits in the field for a tap of its own. `belongs` says
   * whether the text may still come back in front of that.
   */
  const { submit: sendDraft, busy } = useSubmit(
    async (send: (content: string) => Promise<boolean>, belongs: () => boolean = () => true) => {
      const content = draft.value
      draft.value = ''
      hasSent = true
      let isSent = false
      try {
        isSent = await send(content)
      } finally {
        if (!isSent && (belongs() || !draft.value)) draft.value = content + draft.value
      }
    },
  )

  return { draft, isEcho, sendDraft, busy }
}
