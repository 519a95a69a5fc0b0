import { ref } from 'vue'
import { toast } from '@/kit/notices/toast'
import { onPageShow, usePage } from '@/kit/page/page'
import { useTimers } from '@/kit/page/timers'

/** The words for a `<ResultBanner>`, and the way to show some for a while. */
export function useBanner() {
  const page = usePage()
  const { later } = useTimers()
  const words = ref('')
  let stopTimer = () => {}

  function show(text: string) {
    // Untold, whoever has left the page would exchange again.
    if (!page.isTop) return toast(text)
    stopTimer()
    words.value = text
    if (!document.hidden) stopTimer = later(2000, () => (words.value = ''))
  }
  // It has come while another app was in front.
  onPageShow(() => words.value && show(words.value))

  return { words, show }
}
