/*
 * Checks which answers may replace a single loaded record, and when a failure shows. Making the
 * loader sends request 0 at once, and each `reload` adds another, which `answer` settles by its
 * number and in any order.
 */
import { expect, test } from 'vitest'
import { createApp, effectScope } from 'vue'
import { createPage, pageKey } from '@/kit/page/page'
import { NoAnswer, type ServiceAnswer } from '@/service/client'
import { startSession } from '@/service/session'
import { useLoaded } from './loaded'

function setUp() {
  const waiting: ((answer: Promise<ServiceAnswer<string | undefined>>) => void)[] = []
  const scope = effectScope()
  const ask = () => new Promise<ServiceAnswer<string | undefined>>(resolve => waiting.push(resolve))
  const page = createPage({ route: '', path: '', query: {}, settings: { page: {} } })
  const loaded = createApp({})
    .provide(pageKey, page)
    .runWithContext(() => scope.run(() => useLoaded(ask, ({ data }) => data)))!
  // Without `data` the answer is good but holds no record, which has to count as a failed load.
  async function answer(request: number, data?: string) {
    const error = data === 'refused' ? '211' : '0'
    waiting[request]!(
      data === 'lost' ? Promise.reject(new NoAnswer()) : Promise.resolve({ error, message: '', data }),
    )
    await new Promise(resolve => setTimeout(resolve))
  }
  return { loaded, answer, scope }
}

test.each(['refused', 'lost', undefined])(
  'a first load that is %s fails, a later one keeps the record',
  async failure => {
    const { loaded, answer } = setUp()
    await answer(0, failure)
    expect(loaded).toMatchObject({ data: undefined, failed: true })
    void loaded.reload()
    await answer(1, 'good')
    void loaded.reload()
    // With a record standing, the same failure changes nothing but `busy`: `failed` means that
    // there is nothing to show.
    await answer(2, failure)
    expect(loaded).toMatchObject({ data: 'good', failed: false, busy: false })
  },
)

test('a member’s record does not outlast a refused reload by the next one', async () => {
  startSession('hers')
  const { loaded, answer } = setUp()
  await answer(0, 'hers')
  startSession('his')
  void loaded.reload()
  // The record was taken under another member's token, so here the refusal empties it instead of
  // leaving it.
  await answer(1, 'refused')
  expect(loaded).toMatchObject({ data: undefined, failed: true })
})

test('only the newest load counts, and none after the page is gone', async () => {
  const { loaded, answer, scope } = setUp()
  void loaded.reload()
  await answer(1, 'new')
  await answer(0, 'old')
  void loaded.reload()
  // Stopping the scope counts as a newer question, so request 2 is outdated when its answer comes.
  scope.stop()
  await answer(2, 'late')
  expect(loaded.data).toBe('new')
})
