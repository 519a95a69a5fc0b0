// A line of text to send. Its writer may have begun the next one behind it before the answer comes.
import { until, useEventListener } from '@vueuse/core'
import { ref } from 'vue'

export function useWriting() {
  const draft = ref('')
  const isComposing = ref(false)
  useEventListener('compositionstart', () => (isComposing.value = true))
  useEventListener('compositionend', () => (isComposing.value = false))

  /** Leaves what has been typed behind the sent text. A word that is still composed would break. */
  async function takeOut(sent: string) {
    if (draft.value !== sent) await until(isComposing).toBe(false)
    if (draft.value.startsWith(sent)) draft.value = draft.value.slice(sent.length)
  }

  return { draft, takeOut }
}
