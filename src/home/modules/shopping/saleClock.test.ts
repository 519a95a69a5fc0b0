import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { effectScope, nextTick, reactive, ref, shallowRef } from 'vue'
import type { MallProduct } from './records'
import { useSaleClock } from './saleClock'

const page = reactive({ isTop: true })
vi.mock('@/kit/page/page', () => ({ usePage: () => page }))

beforeEach(() => vi.useFakeTimers({ now: 0 }))
afterEach(() => vi.useRealTimers())

const ending = (...ends: number[]) => ends.map((huodong_ltime, product_id) => ({ product_id, huodong_ltime }))

function start(first: MallProduct[]) {
  const sales = shallowRef(first)
  const onOver = vi.fn()
  const inSight = ref(true)
  const scope = effectScope()
  const now = scope.run(() => useSaleClock(() => sales.value, onOver, inSight))!
  return { sales, onOver, inSight, scope, now }
}

test('each sale is told once, even if it comes again; the timer ends with the last and starts for a new one', async () => {
  const { sales, onOver, scope } = start(ending(1, 2))
  vi.advanceTimersByTime(1500)
  expect(onOver).toHaveBeenCalledTimes(1)
  vi.advanceTimersByTime(1000)
  expect([onOver.mock.calls.length, vi.getTimerCount()]).toEqual([2, 0])
  sales.value = ending(1, 2, 9)
  await nextTick()
  vi.advanceTimersByTime(1000)
  expect([onOver.mock.calls.length, vi.getTimerCount()]).toEqual([2, 1])
  scope.stop()
  expect(vi.getTimerCount()).toBe(0)
})

test('it rests under another page, and catches up afterwards', async () => {
  const { onOver, now, scope } = start(ending(1))
  page.isTop = false
  await nextTick()
  vi.advanceTimersByTime(5000)
  expect([now(), onOver.mock.calls.length]).toEqual([0, 0])
  page.isTop = true
  await nextTick()
  vi.advanceTimersByTime(50)
  expect([now(), onOver.mock.calls.length]).toEqual([5050, 1])
  scope.stop()
})

test('scrolled away it stands still, and tells of an end all the same', async () => {
  const { onOver, inSight, now, scope } = start(ending(1, 9))
  inSight.value = false
  await nextTick()
  vi.advanceTimersByTime(5000)
  expect([now(), onOver.mock.calls.length]).toEqual([0, 1])
  inSight.value = true
  await nextTick()
  vi.advanceTimersByTime(50)
  expect(now()).toBe(5050)
  scope.stop()
})
