import { reactive, shallowReactive } from 'vue'
import { accepted, ifNoAnswer, isGood, type ServiceAnswer } from '@/service/client'
import { isAnothers, memberToken } from '@/service/envelope'
import { list, text, type Loose } from '@/service/loose'
import { useNewest } from '../newest'
import { useUpToDate } from '../upToDate'

type Ask<Answer, Query> = (page: number, query: Query) => Promise<Answer>
type Usual<Item> = ServiceAnswer<{ items?: Item[] }>
type RowOf<Answer extends Usual<unknown>> = NonNullable<Answer['data']['items']>[number]

interface Options<Item, Query, Answer> {
  /** The first question. */
  query?: Query
  /** Asks nothing until `restart`, `reload` or `resume`. */
  lazy?: boolean
  /** A refused page shows no message: any page, or those that this says. */
  silent?: boolean | ((page: number) => boolean)
  /** A row's id. It keeps its place on screen over a reload, and is listed once though the server's pages shift. */
  id?: (item: Item) => Loose
  /** Page 2 follows page 1 at once, before the reader comes near its end. */
  startsWithTwo?: boolean
  /** A reload that comes back empty leaves the old rows; a refresh does not. */
  keepsRows?: boolean
  /** Runs for each page that is taken, for what an answer brings beside its rows. */
  onPage?: (answer: Answer, page: number) => unknown
  /** Runs when the list starts with a new page 1, so that the reader sees its top. A refresh keeps their place. */
  onStart?: () => unknown
  /** Runs for each refused page, but not for those of a refresh. */
  onRefused?: (page: number) => unknown
  /** Another member has signed in, and the last one's rows go: so must what came beside them. */
  onDropped?: () => unknown
}

export interface PagedList<Item, Query = void> {
  /** Change a row in place, as a like does, and it is redrawn. */
  readonly items: readonly Item[]
  readonly status: 'waiting' | 'ready' | 'busy' | 'failed' | 'ended'
  /** There is nothing: the server has said so, or the last row has been removed. */
  readonly isEmpty: boolean
  /** The last page that brought rows; 0 before the first. */
  readonly page: number
  /** Asks for the page after the last good one. Does nothing while waiting, busy or ended. */
  next(): Promise<void>
  /** Empties the list and asks page 1 of a new question at once. Answers to older questions are dropped. */
  restart(query: Query): Promise<void>
  /** Asks page 1 again, or of a new question. Until that answer is good, the rows and their question stay. */
  reload(query?: Query): Promise<void>
  /** Asks again for every page that is listed, without a word if that fails. The reader loses neither rows nor place. */
  refresh(): Promise<void>
  /** Starts from rows that came some other way, with the page or from a cache: page 1, unless told. */
  resume(items: readonly Item[], query: Query, page?: number): void
  /** Empties the list and waits. Answers still to come are dropped. */
  clear(): void
  remove(isGone: (item: Item) => boolean): void
  /** Empties the list if its rows are another member's. Says whether. Each load does so by itself. */
  dropAnothers(): boolean
  /** For `:key`. Without an `id`, each answer's rows are new ones. */
  keyOf(item: Item): string
}

/** A list that asks one page at a time and stops at the first empty one. Its rows are the answer's `data.items` … */
export function usePagedList<Answer extends Usual<unknown>, Query = void>(
  ask: Ask<Answer, Query>,
  options?: Options<RowOf<Answer>, Query, Answer>,
): PagedList<RowOf<Answer>, Query>
/** … or what `pick` finds in it. */
export function usePagedList<Item, Query = void, Answer extends ServiceAnswer = ServiceAnswer>(
  ask: Ask<Answer, Query>,
  options: Options<Item, Query, Answer> & { pick: (answer: Answer) => readonly Item[] | undefined },
): PagedList<Item, Query>

export function usePagedList<Item, Query, Answer extends Usual<Item>>(
  ask: Ask<Answer, Query>,
  options: Options<Item, Query, Answer> & { pick?: (answer: Answer) => readonly Item[] | undefined } = {},
): PagedList<Item, Query> {
  const { pick = (answer: Answer) => answer.data.items, id, silent } = options
  const isSilent = (page: number) => (typeof silent === 'function' ? silent(page) : silent)
  const newQuestion = useNewest()
  const { askUpToDate, noteAnswer } = useUpToDate(
    () => paged.page > 0,
    () => paged.status === 'waiting' || refresh(),
  )
  let query = options.query as Query
  /** What the list falls back to when a reload fails. */
  let settled: 'ready' | 'ended' = 'ready'
  let owner = ''
  /** Further rows have been asked for, and have not come. */
  let isNextWanted = false

  const paged = shallowReactive({
    items: [] as readonly Item[],
    status: 'waiting' as PagedList<Item>['status'],
    get isEmpty() {
      const isAnswered = this.status === 'ended' || (this.status === 'ready' && this.page > 0)
      return isAnswered && !this.items.length
    },
    page: 0,
    next,
    restart,
    reload,
    refresh,
    resume,
    clear,
    remove,
    dropAnothers,
    keyOf,
  })

  async function load(page: number, question: Query): Promise<void> {
    const stillCounts = newQuestion()
    paged.status = 'busy'
    isNextWanted = page > 1 || Boolean(options.startsWithTwo)
    try {
      const askIt = () => ask(page, question)
      const answer = await (page > 1 ? askIt() : askUpToDate(askIt, stillCounts)).catch(ifNoAnswer)
      if (!stillCounts() || !answer) return
      if (!(isSilent(page) ? isGood(answer) : accepted(answer))) return void options.onRefused?.(page)
      // One member's rows do not continue another's.
      if (page > 1 && isAnothers(owner)) return refresh()
      dropAnothers()
      owner = memberToken()
      query = question
      take(list(pick(answer)), page)
      options.onPage?.(answer, page)
      if (page === 1) options.onStart?.()
      if (page > 1) isNextWanted = false
      else if (isNextWanted) void next()
    } finally {
      if (stillCounts() && paged.status === 'busy') {
        dropAnothers()
        paged.status = page === 1 && paged.page ? settled : 'failed'
      }
    }
  }

  function dropAnothers() {
    if (!isAnothers(owner)) return false
    show([], [], 0)
    options.onDropped?.()
    return true
  }

  function take(rows: readonly Item[], page: number) {
    paged.status = settled = rows.length ? 'ready' : 'ended'
    if (rows.length) show(page > 1 ? paged.items : [], rows, page)
    else if (page === 1 && !options.keepsRows) show([], [], 0)
  }

  function show(shown: readonly Item[], rows: readonly Item[], page: number) {
    const listed = new Set(id ? shown.map(keyOf) : [])
    const isNew = (row: Item) => !listed.has(keyOf(row)) && listed.add(keyOf(row))
    const added = rows.map(row => (isRecord(row) ? (reactive(row) as Item) : row))
    paged.items = [...shown, ...(id ? added.filter(isNew) : added)]
    paged.page = page
    owner = memberToken()
  }

  async function next() {
    if (paged.status === 'ready' || paged.status === 'failed') await load(paged.page + 1, query)
    else isNextWanted = true
  }

  function restart(question: Query) {
    dropAnothers()
    resume([], question, 0)
    return next()
  }

  function reload(question = query) {
    // With nothing to keep, a retry must ask the new question too.
    return paged.page ? load(1, copyOf(question)) : restart(question)
  }

  async function refresh() {
    const { page } = paged
    if (!page) return reload()
    const stillCounts = newQuestion()
    paged.status = 'busy'
    const pages = Array.from({ length: page }, (_, at) => at + 1)
    const askAll = () => Promise.all(pages.map(page => ask(page, query).catch(ifNoAnswer)))
    const answers: (Answer | undefined)[] = await askUpToDate(askAll, stillCounts)
    if (!stillCounts()) return
    dropAnothers()
    if (answers.every(isTaken)) takeAll(answers)
    else {
      paged.status = paged.page ? settled : 'failed'
      // The rows stay as they are; what page 1 brings beside them is new all the same.
      const [first] = answers
      if (isTaken(first)) options.onPage?.(first, 1)
    }
    if (isNextWanted) await next()
  }

  const isTaken = (answer?: Answer): answer is Answer => answer !== undefined && isGood(answer)

  function takeAll(answers: readonly Answer[]) {
    const rows = answers.flatMap(answer => list(pick(answer)))
    // New rows may have pushed the last one on to a further page.
    const last = paged.items.at(-1)
    const isEnded = settled === 'ended' && last && rows.some(row => keyOf(row) === keyOf(last))
    if (rows.length) resume(rows, query, answers.length)
    else {
      show([], [], 0)
      paged.status = settled = 'ended'
    }
    if (isEnded) paged.status = settled = 'ended'
    for (const [at, answer] of answers.entries()) options.onPage?.(answer, at + 1)
  }

  function resume(items: readonly Item[], question: Query, page = 1) {
    newQuestion()
    noteAnswer()
    query = copyOf(question)
    show([], items, page)
    paged.status = settled = 'ready'
  }

  function clear() {
    resume([], query, 0)
    paged.status = 'waiting'
  }

  function remove(isGone: (item: Item) => boolean) {
    paged.items = paged.items.filter(item => !isGone(item))
  }

  function keyOf(item: Item) {
    return text(id?.(item)) || identityOf(item)
  }

  if (!options.lazy) void restart(query)
  return paged
}

const isRecord = (value: unknown): value is object => typeof value === 'object' && value !== null

/** So that what the user types or picks later does not leak into further pages. */
const copyOf = <Query>(query: Query) => (query?.constructor === Object ? { ...query } : query)

/** Texts, not symbols: as the key of a slot, Vue takes all symbols for one. */
const identities = new WeakMap<object, string>()
let lastIdentity = 0

function identityOf(item: unknown) {
  if (!isRecord(item)) return String(item)
  if (!identities.has(item)) identities.set(item, `row ${++lastIdentity}`)
  return identities.get(item)!
}
