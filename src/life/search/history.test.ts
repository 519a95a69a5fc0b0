import { expect, test } from 'vitest'
import { withTerm } from './history'

test.each([
  ['abcdef', 'c', 'abdefc'],
  ['abcdef', 'g', 'bcdefg'],
  ['aba', 'a', 'abaa'],
  ['aabcde', 'a', 'bcdea'],
])('%s and %s give %s', (history, term, after) => {
  expect(withTerm([...history], term)).toEqual([...after])
})
