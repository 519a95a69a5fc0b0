import { ref } from 'vue'
import { useTimers } from '@/kit/page/timers'

/** The words for a `<ResultBanner>`, and the way to show some for a while. */
export function useBanner() {
  const { later } = useTimers()
  const words = ref('')
  let stopTimer = () => {}

  function show(text: string) {
    stopTimer()
    words.value = text
    stopTimer = later(2000, () => (words.value = ''))
  }

  return { words, show }
}
