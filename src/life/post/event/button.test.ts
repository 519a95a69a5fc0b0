import { expect, test } from 'vitest'
import { signUpButton } from './button'

const open = { loadedAt: 100, end_time_label: '101', huodong_count: '0', is_lz: 0 }
const ended = { ...open, end_time_label: 100 }
const huodong_log = { log_id: '7' }

// prettier-ignore
test.each([
  [{ ...open, is_lz: '1' }, { label: '0人报名', opens: 'list' }],
  [{ ...ended, is_lz: '1' }, { label: '报名已结束', isGrey: true, opens: 'list' }],
  [{ ...open, huodong_log: '' as const }, { label: '我要报名', opens: 'form' }],
  [{ ...open, huodong_log: { log_id: '0' } }, { label: '我要报名', opens: 'form' }],
  [{ ...open, huodong_log }, { label: '您已报名该活动', isGrey: true }],
  [{ ...ended, huodong_log }, { label: '报名已结束', isGrey: true }],
  [{ ...open, end_time_label: undefined }, { label: '我要报名', opens: 'form' }],
  [{ ...open, end_time_label: '0' }, { label: '我要报名', opens: 'form' }],
])('%j gives %j', (event, button) => {
  expect(signUpButton(event)).toEqual(button)
})
