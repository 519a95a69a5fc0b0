import { ref, watch } from 'vue'
import { useTimers } from '@/kit/page/timers'
import { isOn } from '@/service/loose'
import { endOfCountDown, secondsUntil } from './deadline'
import type { WaimaiOrder } from './records'

/**
 * The seconds left to pay an order, 0 once they have run out. Nothing during the first second, for an order that
 * came without waiting for payment, and as soon as a reload shows that it waits no longer.
 */
export function useCountDown(order: () => WaimaiOrder) {
  const secondsLeft = ref<number>()
  const end = endOfCountDown(order(), Date.now())
  if (!isOn(order().show_btn?.pay) || end === undefined) return secondsLeft

  const countDown = () => {
    secondsLeft.value = secondsUntil(end, Date.now())
    if (!secondsLeft.value) stop()
  }
  const stop = useTimers().every(1000, countDown)
  if (!end) countDown()

  watch(order, ({ show_btn }) => {
    if (isOn(show_btn?.pay)) return
    stop()
    secondsLeft.value = undefined
  })
  return secondsLeft
}
