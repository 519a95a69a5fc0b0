import { ref, watch } from 'vue'
import { usePage } from '@/kit/page/page'
import { useTimers } from '@/kit/page/timers'
import type { MallProduct } from './records'
import { msLeft } from './sale'

/**
 * The one clock of a block's sales. It runs while its page is on top and a sale is on, and tells once of each sale
 * that is over. It gives a way to read the time, so that only what reads it is drawn again.
 */
export function useSaleClock(sales: () => MallProduct[], onOver: () => void) {
  const page = usePage()
  const { every } = useTimers()
  const now = ref(Date.now())
  const told = new Set<string>()
  let stopTimer = () => {}

  function tick() {
    now.value = Date.now()
    const over = sales().filter(sale => !msLeft(sale, now.value))
    if (over.length === sales().length) stopTimer()
    for (const sale of over.map(({ product_id, huodong_ltime }) => `${product_id} ${huodong_ltime}`)) {
      if (!told.has(sale)) onOver()
      told.add(sale)
    }
  }

  function restart() {
    stopTimer()
    if (page.isTop) stopTimer = every(50, tick)
  }
  watch([sales, () => page.isTop], restart, { immediate: true })

  return () => now.value
}
