import { expect, test, vi } from 'vitest'
import { dialAddress } from './platform'

test.each([
  ['an iPad', 5, 'ios'],
  ['a Macintosh', 0, 'other'],
])('%s', async (_, maxTouchPoints, expected) => {
  const userAgent = 'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) AppleWebKit/605.1.15 (KHTML, like Gecko)'
  vi.stubGlobal('navigator', { userAgent, maxTouchPoints })
  vi.resetModules()
  expect((await import('./platform')).platform).toBe(expected)
})

test.each([
  ['400-800-1234,608', 'tel:4008001234'],
  ['+86 (571) 8800—1234；12#', 'tel:+8657188001234'],
  ['电话１３８ 0000 0001转608', 'tel:13800000001'],
  ['*21*13900000000#', undefined],
  ['暂无，请留言', undefined],
])('%s is dialled as %s', (number, address) => expect(dialAddress(number)).toBe(address))
