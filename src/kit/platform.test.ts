import { expect, test } from 'vitest'
import { dialAddress } from './platform'

test.each([
  ['400-800-1234,608', 'tel:4008001234,608'],
  ['+86 (571) 8800 1234；12#', 'tel:+8657188001234;12%23'],
  ['暂无，请留言', undefined],
])('%s is dialled as %s', (number, address) => expect(dialAddress(number)).toBe(address))
