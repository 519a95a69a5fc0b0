import { expect, test } from 'vitest'
import { format_yy_peitime, noticeFor } from './facts'

test.each([
  ['1', '1', '0', undefined],
  [1, 1, 1, 'outOfRange'],
  ['1', '0', '1', 'closed'],
  ['0', '1', '0', 'closed'],
  [undefined, undefined, undefined, 'closed'],
])('open %s, within hours %s, far %s: %s', (yy_status, yysj_status, is_distance, notice) => {
  expect(noticeFor({ yy_status, yysj_status, is_distance })).toBe(notice)
})

test('periods in words', () => {
  const periods = [
    { stime: '09:00', ltime: '13:00' },
    { stime: '17:00', ltime: '21:00' },
  ]
  expect(format_yy_peitime(periods, '-')).toBe('09:00-13:00,17:00-21:00')
  expect(format_yy_peitime(undefined, '至')).toBe('')
})
