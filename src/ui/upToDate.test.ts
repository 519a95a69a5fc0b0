import { expect, test } from 'vitest'
import { createApp, effectScope } from 'vue'
import { createPage, pageKey } from '@/kit/page/page'
import { useUpToDate } from './upToDate'

const AFTER = 1
const BEFORE = -1

/** A load that goes out at once, and the answers that are still to come. */
function setUp(isShown = true) {
  const page = createPage({ route: '', path: '', query: {}, settings: { page: {} } })
  const waiting: (() => void)[] = []
  const refreshes: string[] = []
  const { askUpToDate } = createApp({})
    .provide(pageKey, page)
    .runWithContext(() =>
      effectScope().run(() =>
        useUpToDate(
          () => isShown,
          () => refreshes.push('refresh'),
        ),
      ),
    )!
  const ask = () => new Promise<void>(resolve => waiting.push(resolve))
  let isDone = false
  void askUpToDate(ask, () => true).then(() => (isDone = true))
  async function answer() {
    waiting.at(-1)!()
    await new Promise(resolve => setTimeout(resolve, 2))
    return { asked: waiting.length, isDone }
  }
  const change = (begun: number) => page.emit('change', Date.now() + begun * 60_000)
  return { answer, change, refreshes }
}

test('an answer is asked for again as often as a change has overtaken it', async () => {
  const { answer, change, refreshes } = setUp()
  change(BEFORE)
  expect(await answer()).toEqual({ asked: 2, isDone: false })
  change(BEFORE)
  expect(await answer()).toEqual({ asked: 3, isDone: false })
  expect(await answer()).toEqual({ asked: 3, isDone: true })
  expect(refreshes).toEqual([])
})

test('where nothing stands yet it is shown all the same, and then refreshed', async () => {
  const { answer, change, refreshes } = setUp(false)
  change(BEFORE)
  expect(await answer()).toEqual({ asked: 1, isDone: true })
  await expect.poll(() => refreshes).toEqual(['refresh'])
})

test.each([
  ['was out during the whole load', BEFORE, ['refresh']],
  ['began after the answer', AFTER, []],
])('after a change that %s: %s', async (_, begun, expected) => {
  const { answer, change, refreshes } = setUp()
  await answer()
  change(begun)
  expect(refreshes).toEqual(expected)
})
