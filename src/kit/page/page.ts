// An open page, and the page events that it and every component inside it can listen to.
import { inject, onScopeDispose, shallowReactive, type InjectionKey } from 'vue'
import type { PageSettings } from '../navigation/pageList'

interface PageEvents {
  show: []
  hide: []
  scroll: [top: number]
  reachBottom: []
  pullDown: []
  retry: []
  searchInput: [text: string]
  searchConfirm: [text: string]
  change: [begunAt: number]
}

type Listener = { event: keyof PageEvents; run: (...values: never) => unknown }

/** How a page comes in. Without one it is simply there. */
export type Entrance = 'pop-in'

let lastId = 0

export function createPage(opened: {
  route: string
  path: string
  query: Record<string, string>
  settings: PageSettings
  entrance?: Entrance
}) {
  // In the order of their setup: the page first, then parents before children.
  const listeners = new Set<Listener>()
  const listenersOf = (event: keyof PageEvents) => [...listeners].filter(listener => listener.event === event)

  return shallowReactive({
    ...opened,
    id: ++lastId,
    /** Set it to change the title bar. */
    title: opened.settings.title ?? 'Lumetra',
    /** A title that is too long loses its front, and not its end. */
    cutsFront: false,
    pullDown: opened.settings.pullDown ?? false,
    /** False while another page covers it, and once it has closed. */
    isTop: true,
    /** Scrolls the page to so many px from its top, in so many ms. */
    scrollTo: (async () => {}) as (top: number, ms?: number) => Promise<void>,

    listen<Event extends keyof PageEvents>(event: Event, run: (...values: PageEvents[Event]) => unknown) {
      const listener = { event, run }
      listeners.add(listener)
      onScopeDispose(() => listeners.delete(listener))
    },
    hasListener: (event: keyof PageEvents) => listenersOf(event).length > 0,
    /** Gives a promise for each listener, so that one that fails does not keep the others from running. */
    emit: <Event extends keyof PageEvents>(event: Event, ...values: PageEvents[Event]) =>
      listenersOf(event).map(async listener => listener.run(...(values as never))),
  })
}

export type OpenPage = ReturnType<typeof createPage>

export const pageKey: InjectionKey<OpenPage> = Symbol()

/** The page that this component stands in. */
export const usePage = () => inject(pageKey)!

const hook =
  <Event extends keyof PageEvents>(event: Event) =>
  (run: (...values: PageEvents[Event]) => unknown) =>
    usePage().listen(event, run)

/** The first time, each time that the page is uncovered, and when the app comes back to the foreground. */
export const onPageShow = hook('show')
export const onPageHide = hook('hide')
export const onPageScroll = hook('scroll')
export const onReachBottom = hook('reachBottom')
/** The indicator turns until the handler's promise has ended. */
export const onPullDown = hook('pullDown')
/** The user tries a failed load of this page again: the moment for what has failed beside it without a button. */
export const onRetry = hook('retry')
/**
 * What somebody has sent from any page has ended, and may have changed what stands here. Whatever has been loaded since it
 * began, or still loads, may not know of it.
 */
export const onChange = hook('change')
/** The search bar's text, for a page whose `bar` is "search". */
export const onSearchInput = hook('searchInput')
export const onSearchConfirm = hook('searchConfirm')
