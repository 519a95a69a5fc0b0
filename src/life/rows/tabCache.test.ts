import { beforeEach, expect, test, vi } from 'vitest'
import { endSession, startSession } from '@/service/session'
import { loadTabsAfresh } from '@/state/store'
import { openShare } from '@/ui/share/share'
import { tabCache } from './tabCache'

const open = (items = [1, 2, 3]) => tabCache('post', () => ({ items, page: 1, status: 2 }))

beforeEach(() => {
  vi.useFakeTimers()
  loadTabsAfresh()
})

test('a list is kept 300 ms later, unless it was emptied meanwhile', () => {
  const cache = open()
  cache.keepSoon()
  cache.reset()
  vi.advanceTimersByTime(300)
  expect(cache.restore()).toBeUndefined()

  cache.keepSoon()
  vi.advanceTimersByTime(299)
  expect(cache.restore()).toBeUndefined()
  vi.advanceTimersByTime(1)
  expect(cache.restore()).toEqual({ items: [1, 2, 3], page: 1, status: 2 })
})

test('what was kept before another page was open does not come back after a share', () => {
  const cache = open()
  cache.keepSoon()
  vi.advanceTimersByTime(300)
  loadTabsAfresh()
  openShare({})
  expect(cache.restore()).toBeUndefined()
})

test('a row that is gone leaves the cache, and a write that was due does not bring it back', () => {
  const cache = open()
  cache.keepSoon()
  vi.advanceTimersByTime(300)
  cache.keepSoon()
  cache.forget(item => item === 2)
  expect(cache.restore()?.items).toEqual([1, 3])
  vi.advanceTimersByTime(300)
  expect(cache.restore()?.items).toEqual([1, 3])
})

test.each([
  ['here', endSession],
  ['in another browser tab', () => localStorage.removeItem('cuntoken')],
])('a session that ends %s leaves neither a list that was kept nor one that was due', (_, end) => {
  startSession('hers')
  const cache = open()
  cache.keepSoon()
  vi.advanceTimersByTime(300)
  cache.keepSoon()
  end()
  expect(cache.restore()).toBeUndefined()
  vi.advanceTimersByTime(300)
  expect(cache.restore()).toBeUndefined()
})

test('forgetting does not keep a tab from loading afresh', () => {
  const cache = open()
  cache.forget(item => item === 2)
  expect(cache.restore()).toBeUndefined()
})
