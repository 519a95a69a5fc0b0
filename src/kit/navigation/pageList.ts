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
  /** The page, or the way to fetch it. A page without one is not built yet. */
  page?: Component | (() => Promise<{ default: Component }>)
}

/** By path. The first is the launch page. */
export type PageList = Record<string, PageSettings>

let pages = new Map<string, PageSettings>()

export function definePages(list: PageList) {
  pages = new Map(Object.entries(list).map(([path, settings]) => [path, { ...settings }]))
}

export const launchPath = () => [...pages.keys()][0] as Path

export const settingsOf = (path: string) => pages.get(path)

/** Whether a route leads anywhere yet. */
export const isBuilt = (path: string) => Boolean(settingsOf(path)?.page)

export const isFetched = (settings: PageSettings) => typeof settings.page !== 'function'

export async function fetchPage(settings: PageSettings) {
  if (isFetched(settings)) return
  const load = settings.page as () => Promise<{ default: Component }>
  settings.page = (await load()).default
}
