import { beforeEach, expect, test, vi } from 'vitest'
import { onStorageFailure, readList, readRecord, readText, remove, write } from './storage'

beforeEach(() => localStorage.clear())

test('a text is stored as it is, everything else as JSON', () => {
  write('cuntoken', '1-AB')
  write('hisdata', ['面'])
  expect({ ...localStorage }).toEqual({ cuntoken: '1-AB', hisdata: '["面"]' })
})

test.each(['{"cut', 'null', '7'])('the unreadable value %s reads as empty and is left alone', value => {
  localStorage.setItem('key', value)
  expect([readRecord('key'), readList('key'), readText('key')]).toEqual([{}, [], value])
})

test('what a full storage refuses is kept until it takes values again, and reported once', () => {
  const report = vi.fn()
  onStorageFailure(report)
  write('cart', { old: 1 })
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('full', 'QuotaExceededError')
  })
  write('cart', { dish: 1 })
  write('cart', { dish: 2 })
  expect(readRecord('cart')).toEqual({ dish: 2 })
  expect(report).toHaveBeenCalledOnce()
  remove('cart')
  expect(readText('cart')).toBe('')

  write('cart', { dish: 3 })
  vi.restoreAllMocks()
  write('cart', { dish: 4 })
  expect(readRecord('cart')).toEqual({ dish: 4 })
})
