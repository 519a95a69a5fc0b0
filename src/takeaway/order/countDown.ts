import { watch } from 'vue'
import { useDeadlineClock } from '@/kit/page/clock'
import { isOn } from '@/service/loose'
import { endOfCountDown } from './deadline'
import type { WaimaiOrder } from './records'

/**
 * The seconds left to pay an order, 0 once they have run out. Nothing during the first second, for an order that
 * came without waiting for payment, and as soon as a reload shows that it waits no longer.
 */
export function useCountDown(order: () => WaimaiOrder) {
  const { secondsLeft, start, stop } = useDeadlineClock()
  const end = endOfCountDown(order(), Date.now())
  if (!isOn(order().show_btn?.pay) || end === undefined) return secondsLeft

  start(end)
  watch(order, ({ show_btn }) => {
    if (isOn(show_btn?.pay)) return
    stop()
    secondsLeft.value = undefined
  })
  return secondsLeft
}
