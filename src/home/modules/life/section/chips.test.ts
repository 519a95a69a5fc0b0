import { expect, test } from 'vitest'
import { nextTick, ref } from 'vue'
import { currentToast } from '@/kit/notices/toast'
import type { Loose } from '@/service/loose'
import { useChips } from './chips'

/** "+1" ticks or unticks category 1 in the panel, "ok" confirms, and "1" taps its chip. */
async function play(steps: string) {
  const selectid = ref<Loose>(0)
  const filters: unknown[] = []
  const chips = useChips({
    selected: () => selectid.value,
    select: id => (selectid.value = id),
    filter: cate_id => filters.push(cate_id),
  })
  for (const step of steps.split(' ')) {
    if (step === 'ok') chips.confirm()
    else if (step.startsWith('+')) chips.toggle({ cate_id: Number(step) })
    else chips.tap(Number(step))
    await nextTick()
  }
  return { filters, selected: selectid.value }
}

// prettier-ignore
test.each([
  ['ok', [], 0],
  ['+2 +1 ok ok', [[2, 1], [2, 1]], 0],
  ['+1 +2 ok 1 1', [[1, 2], 1, [1, 2]], 0],
  ['+1 1 1', [1, 0], 0],
  ['+1 ok 1 +2 ok', [[1], 1], 1],
  ['+1 +2 ok 1 +1 ok', [[1, 2], 1, [2]], 0],
  ['+1 ok 1 +1 ok', [[1], 1, 0], 0],
  ['+1 ok +1 ok ok', [[1], 0], 0],
])('%s filters by %j', async (steps, filters, selected) => {
  expect(await play(steps)).toEqual({ filters, selected })
})

test('a ninth category is refused', async () => {
  expect((await play('+1 +2 +3 +4 +5 +6 +7 +8 +9 ok')).filters).toEqual([[1, 2, 3, 4, 5, 6, 7, 8]])
  expect(currentToast.value?.text).toBe('最多添加八个二级分类')
})
