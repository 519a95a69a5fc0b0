import { expect, test } from 'vitest'
import { timeLeft } from './timeLeft'

test.each([
  [90_061, '01天01小时'],
  [86_399, '23小时59分钟'],
  [59, '00小时00分钟'],
  [8_640_000, '100天00小时'],
  [0, undefined],
])('%i seconds', (seconds, words) => expect(timeLeft(seconds)).toBe(words))
