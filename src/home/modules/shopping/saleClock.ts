import { ref, watch, type Ref } from 'vue'
import { usePage } from '@/kit/page/page'
import { useTimers } from '@/kit/page/timers'
import { watchSales } from '../../micropage/sales'
import type { MallProduct } from './records'
import { msLeft } from './sale'

/**
 * The one clock of a block's sales. It runs while its page is on top and a sale is on, and tells once of each sale
 * that is over. It gives a way to read the time, so that only what reads it is drawn again.
 */
export function useSaleClock(sales: () => MallProduct[], onOver: () => void, inSight: Ref<boolean>) {
  const page = usePage()
  const { every } = useTimers()
  const now = ref(Date.now())
  const hasNewlyEnded = watchSales()
  let stopTimer = () => {}

  function tick() {
    const time = Date.now()
    if (inSight.value) now.value = time
    if (!sales().some(sale => msLeft(sale, time))) stopTimer()
    if (hasNewlyEnded(sales(), time)) onOver()
  }

  function restart() {
    stopTimer()
    // Scrolled away it only looks for an end: a new figure would have the browser draw the whole page again.
    if (page.isTop) stopTimer = every(inSight.value ? 50 : 1000, tick)
  }
  watch([sales, () => page.isTop, inSight], restart, { immediate: true })

  return () => now.value
}
