// What the kit knows of the app's pages: their settings, and their code once it has been fetched.
import type { Component } from 'vue'
import type { Path } from './route'

export interface PageSettings {
  title?: string
  /** Grey unless told. Under `none` the kit only keeps the status bar free; `immersive` leaves even that to the page. */
  bar?: 'white' | 'search' | 'none' | 'immersive'
  searchHint?: string
  background?: string
  pullDown?: boolean
  noScroll?: boolean
  noBounce?: boolean
  /** How many px before its end the page counts as scrolled to the bottom. */
  bottomDistance?: number
  /** The page, or the way to fetch it. */
  page: Component | (() => Promise<{ default: Component }>)
}

/** By path. The first is the launch page. */
export type PageList = Record<string, PageSettings>

let pages = new Map<string, PageSettings>()

let fetchRest: (() => Promise<PageList>) | undefined

const add = (list: PageList) =>
  Object.entries(list).forEach(([path, settings]) => pages.has(path) || pages.set(path, { ...settings }))

/** `rest` fetches the pages that the first screen need not know of. */
export function definePages(first: PageList, rest?: typeof fetchRest) {
  pages = new Map()
  fetchRest = rest
  add(first)
}

export const launchPath = () => [...pages.keys()][0] as Path

/** The page at a path, if its code is at hand. */
export function pageAtHand(path: string) {
  const settings = pages.get(path)
  return typeof settings?.page === 'function' ? undefined : settings
}

/** The page at a path, with its code; nothing if there is no such page. Throws when the network fails. */
export async function fetchPage(path: string) {
  if (!pages.has(path) && fetchRest) add(await fetchRest())
  const settings = pages.get(path)
  if (typeof settings?.page === 'function') {
    const load = settings.page as () => Promise<{ default: Component }>
    settings.page = (await load()).default
  }
  return pageAtHand(path)
}
