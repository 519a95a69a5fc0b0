/*
 * Drives a paged list through requests that are answered by hand, in whatever order a test needs.
 * Making the list sends request 0 at once unless it is lazy, so the numbers given to `answer`
 * count from that first `a1`. `asked` notes word and page at the moment of asking, `taken` what
 * the callbacks report, and the tests hold these against rows and status. Calls are left unawaited
 * where their promise settles only after a later `answer`.
 */
import { expect, test } from 'vitest'
import { computed, createApp, effectScope } from 'vue'
import { createPage, pageKey } from '@/kit/page/page'
import { NoAnswer, type ServiceAnswer } from '@/service/client'
import { startSession } from '@/service/session'
import { usePagedList } from './pagedList'

const page = createPage({ route: '', path: '', query: {}, settings: { page: {} } })
/**
 * Stands in for a component: the app context lets the page be injected, and the effect scope gives
 * `onScopeDispose` something to belong to.
 */
const inPage = <Made>(make: () => Made) =>
  createApp({})
    .provide(pageKey, page)
    .runWithContext(() => effectScope().run(make)!)

/** A list whose requests wait until the test answers them. */
function setUp(query = { word: 'a' }) {
  const asked: string[] = []
  /** The first rows of the pages that were taken. */
  const taken: string[] = []
  // Resolvers in the order of asking, so an index is a request's number and not its page.
  const waiting: ((answer: Promise<ServiceAnswer<{ items: string[] }>>) => void)[] = []
  const list = inPage(() =>
    usePagedList<ServiceAnswer<{ items: string[] }>, typeof query>(
      (page, { word }) => (asked.push(`${word}${page}`), new Promise(resolve => waiting.push(resolve))),
      {
        query,
        onPage: ({ data }, page) => taken.push(`${page} ${data.items[0]}`),
        onStart: () => taken.push('top'),
        onDropped: () => taken.push('dropped'),
      },
    ),
  )
  async function answer(request: number, items: string[] | 'refused' | 'lost') {
    const error = items === 'refused' ? '211' : '0'
    const data = { items: Array.isArray(items) ? items : [] }
    waiting[request]!(
      items === 'lost' ? Promise.reject(new NoAnswer()) : Promise.resolve({ error, message: '', data }),
    )
    // A timer fires after the queued promise callbacks, so the list has dealt with the answer, and
    // sent whatever follows from it, before the test goes on.
    await new Promise(resolve => setTimeout(resolve))
  }
  return { list, asked, taken, answer }
}

test('asks one page at a time and stops at the first empty one', async () => {
  const { list, asked, answer } = setUp()
  void list.next()
  await answer(0, ['x'])
  void list.next()
  // Page 2 is still under way, so this only marks further rows as wanted, and the arrival of page
  // 2 clears the mark.
  void list.next()
  await answer(1, [])
  void list.next()
  expect([asked, list.items, list.status]).toEqual([['a1', 'a2'], ['x'], 'ended'])
})

test.each(['refused', 'lost'] as const)('a %s page is asked again', async failure => {
  const { list, asked, answer } = setUp()
  await answer(0, failure)
  expect(list.status).toBe('failed')
  // No page has been taken yet, so the page after the last good one is 0 + 1.
  void list.next()
  expect(asked).toEqual(['a1', 'a1'])
})

test('a new question starts at once, and the old one’s answer is dropped', async () => {
  const { list, asked, answer } = setUp()
  void list.restart({ word: 'b' })
  await answer(0, ['old'])
  // An outdated answer must leave the status alone too, since `busy` now speaks for request 1.
  expect(list.status).toBe('busy')
  await answer(1, ['new'])
  expect([asked, list.items]).toEqual([['a1', 'b1'], ['new']])
})

test('goes on from a given first page with the question it was started with', () => {
  const { list, asked } = setUp()
  const query = { word: 'b' }
  list.resume(['given'], query)
  // `resume` has copied the question, so this change must not reach page 2.
  query.word = 'typed later'
  void list.next()
  expect(asked).toEqual(['a1', 'b2'])
})

test('a reload keeps rows, page and question until its answer is good', async () => {
  const { list, asked, answer } = setUp()
  list.resume(['x', 'y'], { word: 'a' }, 2)
  void list.reload({ word: 'b' })
  expect(list.items).toEqual(['x', 'y'])
  await answer(1, 'refused')
  // The refusal left page 2 and question `a` in force, hence `a3`. The reload that follows makes
  // this request 2 outdated, though it is answered last.
  void list.next()
  void list.reload({ word: 'b' })
  await answer(3, ['new'])
  await answer(2, ['late'])
  void list.next()
  expect([asked, list.items]).toEqual([['a1', 'b1', 'a3', 'b1', 'b2'], ['new']])
})

test('a refresh asks for all listed pages, and takes them all or none of their rows', async () => {
  const { list, asked, taken, answer } = setUp()
  list.resume(['x', 'y'], { word: 'a' }, 2)
  void list.refresh()
  await answer(1, ['new', 'x'])
  // One refused page spoils the whole refresh for the rows, but `onPage` still gets the good page
  // 1.
  await answer(2, 'refused')
  expect([list.items, list.status, taken]).toEqual([['x', 'y'], 'ready', ['1 new']])
  void list.refresh()
  // Page 2 is answered before page 1, yet the rows must come out in page order.
  await answer(4, ['y'])
  await answer(3, ['new', 'x'])
  void list.next()
  expect([asked, list.items]).toEqual([
    ['a1', 'a1', 'a2', 'a1', 'a2', 'a3'],
    ['new', 'x', 'y'],
  ])
})

test('a page that is asked for during a refresh follows it, and an ended list stays ended', async () => {
  const { list, asked, answer } = setUp()
  await answer(0, ['x'])
  void list.next()
  void list.refresh()
  // The refresh has overtaken this page 2. That it was wanted is remembered, so it is asked again
  // as request 3 once request 2 is in.
  await answer(1, ['dropped'])
  await answer(2, ['x'])
  void list.refresh()
  void list.next()
  await answer(4, ['x'])
  await answer(5, [])
  expect([asked, list.status]).toEqual([['a1', 'a2', 'a1', 'a2', 'a1', 'a2'], 'ended'])
  void list.refresh()
  // `x`, the last row of the ended list, is still among the rows, so the end still holds.
  await answer(6, ['new', 'x'])
  expect([list.items, list.status]).toEqual([['new', 'x'], 'ended'])
  void list.refresh()
  // Now `x` is missing and may have moved on to page 2, so the list has to be open again.
  await answer(7, ['newer', 'new'])
  expect([list.items, list.status]).toEqual([['newer', 'new'], 'ready'])
})

// With rows, the refresh asks first and drops hers when its answer is in. Without, the page is 0
// and the refresh becomes a restart, which drops at once: an empty answer has an owner too.
test.each([[['hers']], [[]]])('a failed reload leaves nothing of %j to the next member', async rows => {
  startSession('hers')
  const { list, taken, answer } = setUp()
  await answer(0, rows)
  startSession('his')
  void list.refresh()
  await answer(1, 'lost')
  expect([list.items, list.status, taken.at(-1)]).toEqual([[], 'failed', 'dropped'])
})

test('one member’s further page does not continue another’s rows', async () => {
  startSession('hers')
  const { list, asked, taken, answer } = setUp()
  await answer(0, ['hers'])
  void list.next()
  startSession('his')
  // This page 2 meets rows of another owner and is thrown away. A refresh asks page 1 instead, and
  // the page that was wanted follows as request 3. As it is a refresh, no second `top` is noted.
  await answer(1, ['his 2'])
  await answer(2, ['his 1'])
  await answer(3, ['his 2'])
  expect([asked, list.items, taken]).toEqual([
    ['a1', 'a2', 'a1', 'a2'],
    ['his 1', 'his 2'],
    ['1 hers', 'top', 'dropped', '1 his 1', '2 his 2'],
  ])
})

test('rows with an id are listed once, redraw when changed, and can be taken out', async () => {
  const pages = [[1, 2], [2], [3]].map(ids => ids.map(id => ({ id, zan: 0 })))
  const ask = async (page: number) => ({ error: '0', message: '', data: pages[page - 1] })
  const list = inPage(() => usePagedList(ask, { lazy: true, pick: ({ data }) => data, id: row => row.id }))
  await list.restart()
  // Page 2 holds only row 2 again. It adds nothing to the list but still counts as a page with
  // rows, so the next call asks page 3.
  await list.next()
  await list.next()
  const likes = computed(() => list.items.map(row => `${row.id}:${row.zan}`))
  expect(likes.value).toEqual(['1:0', '2:0', '3:0'])
  // The list itself is shallow. The computed text sees this change only because each row was made
  // reactive when it was listed.
  list.items[2]!.zan++
  expect(likes.value).toEqual(['1:0', '2:0', '3:1'])
  list.remove(row => row.id === 1)
  expect([likes.value, list.page]).toEqual([['2:0', '3:1'], 3])
})
