import { expect, test } from 'vitest'
import { hasLivePacket, payOf, signUpOf } from './facts'

test.each([
  [{}, true],
  [{ audit: 0 }, false],
  [{ closed: '1' }, false],
  [{ closed: undefined }, true],
  [{ hongbao_id: '0' }, false],
  [{ hongbao_status: 0 }, false],
])('a post with a packet and %j is marked: %s', (fields, isMarked) => {
  const post = { life_id: 1, audit: '1', closed: '0', hongbao_id: 7, hongbao_status: '2' }
  expect(hasLivePacket({ ...post, ...fields })).toBe(isMarked)
})

test.each([
  [5000, '5000 /月'],
  ['面议', '面议'],
  [undefined, ''],
])('a salary of %s reads "%s"', (salary, words) => {
  expect(payOf({ life_id: 1, inherent_attr: { salary } })).toBe(words)
})

test.each([
  ['101', true, false],
  [100, false, false],
  [99, false, true],
  ['', true, false],
])('at 100, a deadline of %j is open: %s, and over: %s', (end_time_label, isOpen, isOver) => {
  expect(signUpOf({ life_id: 1, end_time_label }, 100)).toEqual({ isOpen, isOver })
})
