import { expect, test } from 'vitest'
import type { CheckoutInfo } from './records'
import { totalsOf } from './totals'

test.each<[CheckoutInfo, string, string]>([
  [{}, '', ''],
  [{ amount: 20, total_youhui: '1.5' }, '20', '1.5'],
  [{ amount: 20, total_youhui: 1, huangou_amount: 0 }, '20', '1'],
  [{ amount: 20, total_youhui: 1, huangou_amount: '0' }, '20.00', '1.00'],
  [{ amount: '12.5', total_youhui: 0.1, huangou_amount: '3.00', huangou_youhui: 0.2 }, '15.50', '0.30'],
])('%j costs %j and saves %j', (info, amount, saved) => expect(totalsOf(info)).toEqual({ amount, saved }))
