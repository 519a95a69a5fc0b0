import { expect, test } from 'vitest'
import { effectScope } from 'vue'
import { NoAnswer, type ServiceAnswer } from '@/service/client'
import { usePagedList } from './pagedList'

/** A list whose requests wait until the test answers them. */
function setUp(query = { word: 'a' }) {
  const asked: string[] = []
  const waiting: ((answer: Promise<ServiceAnswer<{ items: string[] }>>) => void)[] = []
  const list = effectScope().run(() =>
    usePagedList<string, typeof query>(
      (page, { word }) => (asked.push(`${word}${page}`), new Promise(resolve => waiting.push(resolve))),
      { query },
    ),
  )!
  async function answer(request: number, items: string[] | 'refused' | 'lost') {
    const error = items === 'refused' ? '211' : '0'
    const data = { items: Array.isArray(items) ? items : [] }
    waiting[request]!(
      items === 'lost' ? Promise.reject(new NoAnswer()) : Promise.resolve({ error, message: '', data }),
    )
    await new Promise(resolve => setTimeout(resolve))
  }
  return { list, asked, answer }
}

test('asks one page at a time and stops at the first empty one', async () => {
  const { list, asked, answer } = setUp()
  void list.next()
  await answer(0, ['x'])
  void list.next()
  void list.next()
  await answer(1, [])
  void list.next()
  expect([asked, list.items, list.status]).toEqual([['a1', 'a2'], ['x'], 'ended'])
})

test.each(['refused', 'lost'] as const)('a %s page is asked again', async failure => {
  const { list, asked, answer } = setUp()
  await answer(0, failure)
  expect(list.status).toBe('failed')
  void list.next()
  expect(asked).toEqual(['a1', 'a1'])
})

test('a new question starts at once, and the old one’s answer is dropped', async () => {
  const { list, asked, answer } = setUp()
  void list.restart({ word: 'b' })
  await answer(0, ['old'])
  expect(list.status).toBe('busy')
  await answer(1, ['new'])
  expect([asked, list.items]).toEqual([['a1', 'b1'], ['new']])
})

test('goes on from a given first page with the question it was started with', () => {
  const { list, asked } = setUp()
  const query = { word: 'b' }
  list.resume(['given'], query)
  query.word = 'typed later'
  void list.next()
  expect(asked).toEqual(['a1', 'b2'])
})
