import { expect, test } from 'vitest'
import { dialAddress } from './platform'

test.each([
  ['400-800-1234,608', 'tel:4008001234'],
  ['+86 (571) 8800—1234；12#', 'tel:+8657188001234'],
  ['电话１３８ 0000 0001转608', 'tel:13800000001'],
  ['*21*13900000000#', undefined],
  ['暂无，请留言', undefined],
])('%s is dialled as %s', (number, address) => expect(dialAddress(number)).toBe(address))
