// What the life home keeps in the store, so that a footer switch brings it back without a call.
import { onScopeDispose, watch } from 'vue'
import { count } from '@/service/loose'
import { eventHub } from '@/state/bus'
import { cacheToRestore, keepLater, keepTabCache } from '@/state/store'
import type { Engine } from '../micropage/engine'
import type { MicropageModule } from '../micropage/micropage'

/** Its posts' cards were not there to hear of a like, a comment or a follow. */
let isOutdated = false
eventHub.on('followed', () => (isOutdated = true))
eventHub.on('reacted', () => (isOutdated = true))

export function useHomeCache(engine: Engine, micropage_id?: string) {
  const posts = engine.lists.pagerOf('lifelist')!

  function keep() {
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

  onScopeDispose(() => (isOutdated = false))

  /** Says whether there was something to restore. A filtered list is not: its chips have gone with the tab. */
  function restore() {
    const cache = cacheToRestore('home', micropage_id)
    if (!cache?.homepostlist.length || cache.isFiltered || isOutdated) return false
    engine.take({ config: cache.homeslist as MicropageModule[] })
    engine.lists.resumePosts(cache.homepostlist, cache.homepage - 1, cache.statuss)
    return true
  }

  return { restore }
}
