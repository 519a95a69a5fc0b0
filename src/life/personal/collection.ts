// The posts that the viewer has collected, or the members whom they follow.
import { ref } from 'vue'
import { usePage } from '@/kit/page/page'
import { list, same, text } from '@/service/loose'
import { eventHub, onBusEvent } from '@/state/bus'
import { usePagedList, type PagedList } from '@/ui/list/pagedList'
import { uncollect, useReactions } from '../reactions'
import type { LifePost } from '../records'
import { tabCache } from '../rows/tabCache'
import { lmtinflifegetCollects, type Collected } from './calls'

export const POSTS = 0
export const MEMBERS = 1

/** Somebody has been followed since the members were asked for. */
let isOutdated = false
eventHub.on('followed', ({ is_collect }) => (isOutdated ||= is_collect === 1))

export function useCollection(fresh: boolean) {
  const page = usePage()
  const status = ref(POSTS)
  const cache = tabCache('mine', () => ({ items: rows.items, page: rows.page, status: status.value }))

  function ask(page: number, status: number) {
    if (page > 1) cache.keepSoon()
    else if (status === MEMBERS) isOutdated = false
    return lmtinflifegetCollects({ type: status === POSTS ? 'life' : 'life_member', page })
  }

  const rows: PagedList<Collected, number> = usePagedList(ask, {
    lazy: true,
    silent: true,
    id: row => (status.value === POSTS ? row.life_id : row.uid),
    startsWithTwo: true,
    onPage({ data }) {
      // What is listed is collected, whatever its record says.
      for (const row of list(data.items)) row.is_collect = 1
    },
  })

  useReactions(() => rows.items)

  /** Taken out on their own pages. They go once their reader is back: until then they may be collected again. */
  const takenOut = new Set<string>()

  function load(chosen = status.value) {
    status.value = chosen
    takenOut.clear()
    cache.reset()
    void rows.restart(chosen)
  }

  onBusEvent('collected', ({ life_id, is_collect }) => {
    if (is_collect) takenOut.delete(text(life_id))
    else takenOut.add(text(life_id))
    if (page.isTop) leaveOut()
  })

  function leaveOut() {
    if (!takenOut.size) return
    const isGone = (row: Collected) => takenOut.has(text(row.life_id))
    rows.remove(isGone)
    cache.forget(isGone)
  }

  function catchUp() {
    leaveOut()
    if (rows.dropAnothers() || (!rows.items.length && rows.status !== 'busy')) load()
    else if (status.value === MEMBERS && isOutdated) void rows.reload()
  }

  async function drop({ life_id }: LifePost) {
    const isDropped = (row: Collected) => same(row.life_id, life_id)
    if (await uncollect(life_id, { refused: '' })) rows.remove(isDropped)
    // What is refused may have been done already.
    else await rows.refresh()
    if (!rows.items.some(isDropped)) cache.forget(isDropped)
  }

  const kept = fresh ? undefined : cache.restore()
  if (kept) {
    status.value = kept.status
    rows.resume(kept.items, kept.status, kept.page)
    catchUp()
  } else load()

  return { status, rows, load, catchUp, drop }
}
