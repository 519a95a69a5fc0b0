// What the life home keeps in the store, so that a footer switch brings it back without a call.
import { onScopeDispose, watch } from 'vue'
import { count } from '@/service/loose'
import { eventHub } from '@/state/bus'
import { cacheToRestore, keepLater, keepTabCache } from '@/state/store'
import type { Engine } from '../micropage/engine'
import type { MicropageModule } from '../micropage/micropage'

/** Counts what no card on a life home has heard of: all that happens to posts while there is none, and new posts. */
let unheard = 0
let isThere = false

function note(news: object) {
  // The id alone says that the post has gone or changed as a whole, which no card can follow.
  if (!isThere || Object.keys(news).length === 1) unheard++
}
eventHub.on('followed', note)
eventHub.on('reacted', note)
eventHub.on('is_redbao', () => void unheard++)

/** The count when the home was opened whose posts are kept. A higher one outdates them. */
let keptAt = 0

export function useHomeCache(engine: Engine, micropage_id?: string) {
  const posts = engine.lists.pagerOf('lifelist')!
  const openedAt = unheard
  isThere = true
  onScopeDispose(() => (isThere = false))

  function keep() {
    keptAt = openedAt
    const { status, cate_id } = engine.lists.choices.lifelist
    keepTabCache({
      type: 'home',
      micropage_id,
      homeslist: engine.modules,
      homepostlist: posts.items,
      homepage: posts.page + 1,
      statuss: status,
      isFiltered: [cate_id].flat().some(count),
    })
  }

  // After each answer for the list. The timer outlives the tab on purpose: the user may have switched away by then.
  watch(
    () => posts.status === 'busy',
    isBusy => isBusy || keepLater(3000, keep),
  )

  /** Says whether there was something to restore. A filtered list is not: its chips have gone with the tab. */
  function restore() {
    const cache = cacheToRestore('home', micropage_id)
    if (!cache?.homepostlist.length || cache.isFiltered || keptAt < unheard) return false
    engine.take({ config: cache.homeslist as MicropageModule[] })
    engine.lists.resumePosts(cache.homepostlist, cache.homepage - 1, cache.statuss)
    return true
  }

  return { restore }
}
