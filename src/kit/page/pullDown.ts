// The pull-down gesture of a page, and the switches for pages whose content scrolls in an inner list.
import { reactive } from 'vue'
import { usePage, type OpenPage } from './page'

/** The switches of the caller's own page. */
export function usePullDownSwitches() {
  const page = usePage()
  return { openDownFresh: () => (page.pullDown = true), disabledDownFresh: () => (page.pullDown = false) }
}

/** How far the indicator must have come, in px, for a release to refresh. */
export const PULL_DISTANCE = 60

export function usePullDown(page: OpenPage) {
  const pull = reactive({ distance: 0, refreshing: false })
  let from: Touch | undefined

  function start(event: TouchEvent) {
    const offered = page.pullDown && page.hasListener('pullDown') && !pull.refreshing
    const atTop = () => event.composedPath().every(target => !((target as Element).scrollTop > 0))
    from = offered && atTop() ? event.touches[0] : undefined
  }

  function move({ touches: [to] }: TouchEvent) {
    if (!from || !to) return
    const down = to.clientY - from.clientY
    const isPull = down > Math.abs(to.clientX - from.clientX)
    pull.distance = isPull ? Math.min(down / 2, PULL_DISTANCE * 1.5) : 0
  }

  async function end() {
    const farEnough = pull.distance >= PULL_DISTANCE
    from = undefined
    pull.distance = 0
    if (!farEnough) return
    pull.refreshing = true
    try {
      await Promise.all(page.emit('pullDown'))
    } finally {
      pull.refreshing = false
    }
  }

  return { pull, start, move, end }
}
