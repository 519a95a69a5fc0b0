import { expect, test } from 'vitest'
import { firstChoice } from './diners'

test.each([
  [4, 4],
  ['9', 9],
  [12, '其他'],
  ['0', 1],
  [undefined, 1],
])('a table for %j lights the chip %j', (usual, chip) => expect(firstChoice(usual)).toBe(chip))
