import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import type { Loose } from '@/service/loose'
import { useCountDown } from './countDown'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

function started(pay_ltime: Loose) {
  const { LastPayTime, isLastTime, LastPayTimeFn } = effectScope().run(useCountDown)!
  LastPayTimeFn(pay_ltime)
  function after(ms: number) {
    vi.advanceTimersByTime(ms)
    return [LastPayTime.value, isLastTime.value]
  }
  return { after, restart: LastPayTimeFn }
}

test.each([
  [900, 999, '', false],
  ['900', 1000, '支付剩余14分59秒', false],
  [59, 1000, '支付剩余00分58秒', false],
  [7200, 1000, '支付剩余119分59秒', false],
  [3600, 3_599_000, '支付剩余00分01秒', false],
  [1, 1000, '支付已超时', true],
  ['0', 0, '支付已超时', true],
  [-5, 0, '支付已超时', true],
  [undefined, 5000, '', false],
  [null, 5000, '', false],
  ['', 5000, '', false],
  ['soon', 5000, '', false],
])('%j seconds left, %i ms later: "%s"', (pay_ltime, ms, ...expected) => {
  expect(started(pay_ltime).after(ms)).toEqual(expected)
})

test('time that passes while the timers sleep is counted', () => {
  const { after } = started(900)
  vi.setSystemTime(Date.now() + 600_000)
  expect(after(1000)).toEqual(['支付剩余04分59秒', false])
})

test('a new start ends the earlier timer, but does not undo a time-out', () => {
  const { after, restart } = started(2)
  restart(10)
  expect(after(3000)).toEqual(['支付剩余00分07秒', false])
  expect(after(7000)).toEqual(['支付已超时', true])
  expect(vi.getTimerCount()).toBe(0)
  restart(60)
  expect(after(1000)[1]).toBe(true)
})
