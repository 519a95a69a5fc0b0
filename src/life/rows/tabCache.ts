// What the two life tabs with lists keep in the store, so that a footer switch brings the list back without a call.
import { cacheToRestore, keepLater, keepTabCache } from '@/state/store'

type Tab = 'post' | 'mine'

interface Kept<Item> {
  items: readonly Item[]
  page: number
  /** Which of the tab's lists it is. */
  status: number
}

function read(type: Tab): Kept<unknown> | undefined {
  if (type === 'post') {
    const cache = cacheToRestore(type)
    return cache && { items: cache.postslist, page: cache.postpage, status: cache.poststatus }
  }
  const cache = cacheToRestore(type)
  return cache && { items: cache.minelist, page: cache.minepage, status: cache.minestatus }
}

function write(type: Tab, { items, page, status }: Kept<unknown>) {
  if (type === 'post') keepTabCache({ type, postslist: [...items], postpage: page, poststatus: status })
  else keepTabCache({ type, minelist: [...items], minepage: page, minestatus: status })
}

/** `onScreen` tells what the tab shows at the moment. */
export function tabCache<Item>(type: Tab, onScreen: () => Kept<Item>) {
  let pending: number[] = []
  let gone: ((item: Item) => boolean)[] = []

  const restore = () => read(type) as Kept<Item> | undefined

  function keep(kept: Kept<Item>) {
    write(type, { ...kept, items: kept.items.filter(item => !gone.some(isGone => isGone(item))) })
  }

  return {
    /** Nothing means that the tab must load. */
    restore,

    /** Outlives the tab on purpose: the user may have switched away by then. */
    keepSoon() {
      pending.push(keepLater(300, () => keep(onScreen())))
    },

    /** The list has been emptied: what was due to be kept is void. */
    reset() {
      pending.forEach(clearTimeout)
      pending = []
      gone = []
    },

    /** A row that the server has dropped must not come back from the cache. */
    forget(isGone: (item: Item) => boolean) {
      gone.push(isGone)
      const kept = restore()
      if (kept) keep(kept)
    },
  }
}
