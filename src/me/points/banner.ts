import { ref } from 'vue'
import { useTimers } from '@/kit/page/timers'

export const BANNER_MS = 2000

/** The words for a `<ResultBanner>`, and the way to show some for a while. */
export function useBanner() {
  const { later } = useTimers()
  const words = ref('')

  function show(text: string, ms = BANNER_MS) {
    words.value = text
    later(ms, () => (words.value = ''))
  }

  return { words, show }
}
