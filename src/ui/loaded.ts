import { shallowReactive } from 'vue'
import { onRetry } from '@/kit/page/page'
import { accepted, ifNoAnswer, isGood, type ServiceAnswer } from '@/service/client'
import { isAnothers, memberToken } from '@/service/envelope'
import { useNewest } from './newest'
import { useUpToDate } from './upToDate'

interface Options<Data> {
  /** Asks nothing until `reload`. */
  lazy?: boolean
  /** A refusal shows no message. */
  silent?: boolean
  /** Runs for each record that is taken. */
  onLoaded?: (data: Data) => unknown
  /** Runs for each refusal, as for a page that then leaves, but not for a refresh while a record stands. */
  onRefused?: (answer: ServiceAnswer) => unknown
}

interface Loaded<Data> {
  /** The last good record. A later load that fails leaves it standing, unless another member has signed in. */
  data?: Data
  /** There is no record, and the last try has failed: time for `<Retry>`. */
  readonly failed: boolean
  readonly busy: boolean
  /** Says whether its record was taken. Only the newest load counts, and none once the page is gone. */
  reload(): Promise<boolean>
  /** The same, without a word about a refusal while a record stands. */
  refresh(): Promise<boolean>
}

/**
 * A record from the server. `pick` finds it in a good answer; if it finds nothing, the load has failed.
 * What is inside it redraws nothing when changed, unless `pick` makes it `reactive`. A failed load is tried again with any
 * `<Retry>` of its page.
 */
export function useLoaded<Answer extends ServiceAnswer, Data>(
  ask: () => Promise<Answer>,
  pick: (answer: Answer) => Data | null | undefined,
  options: Options<Data> = {},
): Loaded<Data> {
  const newQuestion = useNewest()
  const { askUpToDate } = useUpToDate(() => loaded.data !== undefined, refresh)
  let owner = ''
  const loaded = shallowReactive({
    data: undefined as Data | undefined,
    failed: false,
    busy: false,
    reload,
    refresh,
  })

  function reload() {
    return load(options.silent)
  }

  function refresh() {
    return load(options.silent || loaded.data !== undefined, loaded.data !== undefined)
  }

  async function load(silent?: boolean, keepsPage?: boolean) {
    const stillCounts = newQuestion()
    Object.assign(loaded, { failed: false, busy: true })
    const answer = await askUpToDate(ask, stillCounts).catch(ifNoAnswer)
    if (!stillCounts()) return false

    const isTaken = answer && (silent ? isGood(answer) : accepted(answer))
    const data = (isTaken ? pick(answer) : undefined) ?? undefined
    loaded.data = data ?? (isAnothers(owner) ? undefined : loaded.data)
    if (data !== undefined) owner = memberToken()
    Object.assign(loaded, { failed: loaded.data === undefined, busy: false })
    if (data !== undefined) options.onLoaded?.(data)
    if (answer && !isTaken && !keepsPage) options.onRefused?.(answer)
    return data !== undefined
  }

  onRetry(() => loaded.failed && reload())
  if (!options.lazy) void reload()
  return loaded
}
