// The page stack. Every page below the top stays alive; one route may lie on it several times.
import { shallowRef } from 'vue'
import { showLoading, toast } from '../notices/toast'
import { createPage, type Entrance, type OpenPage } from '../page/page'
import { fetchPage, launchPath, pageAtHand } from './pageList'
import { offerRelease } from './release'
import { parseRoute, routeTo, type Query, type Route } from './route'

export const stack = shallowRef<readonly OpenPage[]>([])

export const topPage = (): OpenPage | undefined => stack.value[stack.value.length - 1]

/** A browser keeps only 50 entries of history, and a framed site takes some of them. */
const MOST_PAGES = 40

/** Opens a page on top of the current one. */
export const navigateTo = (route: Route, query?: Query, entrance?: Entrance) =>
  open(routeTo(route, query), pages => pages, entrance)

/** Opens a page in place of the current one. */
export const redirectTo = (route: Route, query?: Query) =>
  open(routeTo(route, query), pages => pages.slice(0, -1))

/** Closes all pages and opens one. */
export const reLaunch = (route: Route, query?: Query) => open(routeTo(route, query), () => [])

/** Goes back. From the only page, back leads to the launch page. */
export function navigateBack(count = 1) {
  newestMove++
  if (stack.value.length > 1) stack.value = stack.value.slice(0, Math.max(1, stack.value.length - count))
  else if (topPage()?.path !== launchPath()) void reLaunch(launchPath())
}

/** A move that waits for its page's code gives way to any later move. */
let newestMove = 0

/**
 * Says whether the page opened, and nothing if it has given way to a later move. With its code at hand, it has opened by
 * the time this returns.
 */
async function open(
  route: string,
  keep: (pages: readonly OpenPage[]) => readonly OpenPage[],
  entrance?: Entrance,
) {
  const { path, query } = parseRoute(route)
  const move = ++newestMove
  const settings = pageAtHand(path) ?? (await waitForPage(path, route))
  if (move !== newestMove) return
  if (!settings) return false
  const pages = [...keep(stack.value), createPage({ route, path, query, settings, entrance })]
  // The first page stays: back ends there.
  if (pages.length > MOST_PAGES) pages.splice(1, 1)
  stack.value = pages
  return true
}

async function waitForPage(path: string, route: string) {
  const hideLoading = showLoading('加载中...')
  try {
    const settings = await fetchPage(path)
    if (!settings) console.warn(`There is no page ${path}.`)
    return settings
  } catch (error) {
    console.warn(error)
    if (!(await offerRelease(route))) toast('网络请求错误')
  } finally {
    hideLoading()
  }
}
