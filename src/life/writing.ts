// A line that is written and sent: a message, a comment, a reply. Its field is free for the next one at once, and gets the
// text back if that did not go.
import { ref } from 'vue'

export function useWriting() {
  const draft = ref('')
  let hasSent = false
  let sending: Promise<unknown> = Promise.resolve()

  /** The second half of a double tap finds the field emptied, and needs no telling. */
  const isEcho = () => !draft.value && hasSent

  /** Sends one text after the other, so that they arrive in their order. `send` says whether its text has gone. */
  function sendDraft(send: (content: string) => Promise<boolean>) {
    const content = draft.value
    draft.value = ''
    hasSent = true
    async function deliver() {
      let isSent = false
      try {
        isSent = await send(content)
      } finally {
        if (!isSent) draft.value = content + draft.value
      }
    }
    sending = sending.then(deliver, deliver)
    return sending
  }

  return { draft, isEcho, sendDraft }
}
