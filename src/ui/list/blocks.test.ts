/*
 * Compares blocks by identity: `true` means that the very array from the earlier cut came back.
 */
import { expect, test } from 'vitest'
import { BLOCK, inBlocks } from './blocks'

test('only the blocks whose cards have changed are new', () => {
  // 25 cards make blocks of 10, 10 and 5, so the last one has room to grow.
  const cards = Array.from({ length: 2.5 * BLOCK }, () => ({}))
  const before = inBlocks(cards)
  const kept = (all: object[]) => inBlocks(all, before).map((block, place) => block === before[place])
  expect(kept([...cards, {}])).toEqual([true, true, false])
  expect(kept(cards.map((card, at) => (at === BLOCK + 1 ? {} : card)))).toEqual([true, false, true])
  expect(kept(cards.slice(0, 1.5 * BLOCK))).toEqual([true, false])
})
