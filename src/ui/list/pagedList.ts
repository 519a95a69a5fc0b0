import { shallowReactive } from 'vue'
import { accepted, ifNoAnswer, isGood, type ServiceAnswer } from '@/service/client'
import { list } from '@/service/loose'
import { useNewest } from '../newest'

type AskPage<Item, Query> = (page: number, query: Query) => Promise<ServiceAnswer<{ items?: Item[] }>>

interface Options<Query> {
  /** The first question. */
  query?: Query
  /** Asks nothing until `restart` or `resume`. */
  lazy?: boolean
  /** A refused page shows no message. */
  silent?: boolean
}

export interface PagedList<Item, Query = void> {
  readonly items: readonly Item[]
  readonly status: 'waiting' | 'ready' | 'busy' | 'failed' | 'ended'
  /** Asks for the page after the last good one. Does nothing while waiting, busy or ended. */
  next(): Promise<void>
  /** Empties the list and asks page 1 of a new question at once. Answers to older questions are dropped. */
  restart(query: Query): Promise<void>
  /** Starts from a first page that came some other way; `next` then asks page 2. */
  resume(firstPage: readonly Item[], query: Query): void
}

/** A list that asks one page at a time and stops at the first empty one. */
export function usePagedList<Item, Query = void>(ask: AskPage<Item, Query>, options: Options<Query> = {}) {
  const newQuestion = useNewest()
  let query = options.query as Query
  let lastPage = 0

  const paged = shallowReactive({
    items: [] as readonly Item[],
    status: 'waiting' as PagedList<Item>['status'],
    next,
    restart,
    resume,
  })

  async function next() {
    if (paged.status !== 'ready' && paged.status !== 'failed') return
    const stillCounts = newQuestion()
    paged.status = 'busy'
    try {
      const answer = await ask(lastPage + 1, query).catch(ifNoAnswer)
      if (!stillCounts() || !answer || !(options.silent ? isGood : accepted)(answer)) return
      const items = list(answer.data.items)
      lastPage++
      paged.items = [...paged.items, ...items]
      paged.status = items.length ? 'ready' : 'ended'
    } finally {
      if (stillCounts() && paged.status === 'busy') paged.status = 'failed'
    }
  }

  function begin(items: readonly Item[], page: number, question: Query) {
    newQuestion()
    // A copy, so that what the user types or picks later does not leak into further pages.
    query = question?.constructor === Object ? { ...question } : question
    lastPage = page
    paged.items = items
    paged.status = 'ready'
  }

  function restart(question: Query) {
    begin([], 0, question)
    return next()
  }

  function resume(firstPage: readonly Item[], question: Query) {
    begin(firstPage, 1, question)
  }

  if (!options.lazy) void restart(query)
  return paged as PagedList<Item, Query>
}
