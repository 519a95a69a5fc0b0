import { ref, watch } from 'vue'
import { usePage } from '@/kit/page/page'
import { useTimers } from '@/kit/page/timers'
import { watchSales } from '../../micropage/sales'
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
  const hasNewlyEnded = watchSales()
  let stopTimer = () => {}

  function tick() {
    now.value = Date.now()
    if (!sales().some(sale => msLeft(sale, now.value))) stopTimer()
    if (hasNewlyEnded(sales(), now.value)) onOver()
  }

  function restart() {
    stopTimer()
    if (page.isTop) stopTimer = every(50, tick)
  }
  watch([sales, () => page.isTop], restart, { immediate: true })

  return () => now.value
}
