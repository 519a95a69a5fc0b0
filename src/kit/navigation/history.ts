// Keeps the browser's history in step with the page stack: one entry for each page, the top page's route after the
// "#" of the address. The stack is the truth; the history follows it, and the browser's back asks to go back.
import { watch } from 'vue'
import { closeTopmost } from '../notices/pile'
import type { OpenPage } from '../page/page'
import { fetchPage, launchPath } from './pageList'
import { offerRelease } from './release'
import { outsideRoute, parseRoute, type Route } from './route'
import { navigateBack, navigateTo, reLaunch, stack } from './stack'
import { startAgain } from './startAgain'

const routeInAddress = () => outsideRoute(location.hash.slice(1))

/** Opens the first page. A link that has been followed is not there to be tapped again: a short outage is waited out. */
async function openFirst(route: Route) {
  const canOpen = await fetchPage(parseRoute(route).path).then(
    () => true,
    () => offerRelease(route),
  )
  if (!canOpen) await startAgain(3)
  return reLaunch(route)
}

/** Opens the page of the current address, or the launch page, and follows the stack from then on. */
export async function startNavigation() {
  /** How many of our entries lie below the current one. Each entry carries its own figure. */
  let depth: number = history.state?.depth ?? 0
  let rewinding: number | undefined
  /** The history's length when it last followed the stack. What a framed site has added since lies on top. */
  let ownLength = history.length
  /** The stack's first page when the history last followed it. */
  let first: OpenPage | undefined

  /** An only page that is not the launch page gets an entry below it, so that back leads home. */
  function trail() {
    const routes = stack.value.map(page => page.route)
    return stack.value[0]?.path === launchPath() ? routes : [launchPath(), ...routes]
  }

  function follow() {
    if (rewinding) return
    const routes = trail()
    const top = routes.length - 1
    // Closed pages lie ahead until a new entry takes their place. After a sign-out those must not stay.
    const isAnew = first && first !== stack.value[0]
    const kept = isAnew ? Math.max(0, top - 1) : top
    if (depth > kept) return rewind(kept)
    first = stack.value[0]
    history.replaceState({ depth }, '', `#${routes[depth]}`)
    while (depth < top) history.pushState({ depth: ++depth }, '', `#${routes[depth]}`)
    ownLength = history.length
  }

  /** The browser steps back over a framed site's entries without a word, so each of them takes another try. */
  function rewind(to: number, framed = history.length - ownLength) {
    history.go(to - depth)
    const next = () => (framed > 0 ? rewind(to, framed - 1) : arrive(to))
    rewinding = window.setTimeout(next, framed > 0 ? 100 : 1000)
  }

  function arrive(at: number) {
    standAt(at)
    follow()
  }

  function standAt(at: number) {
    clearTimeout(rewinding)
    rewinding = undefined
    depth = at
  }

  // Another address may come while the first page's code is on its way.
  let address
  do {
    address = routeInAddress()
    const opened = address.length > 1 && (await openFirst(address))
    if (!opened) await reLaunch(launchPath())
  } while (address !== routeInAddress())

  addEventListener('popstate', async ({ state }) => {
    // An address that was typed or linked to is a new entry, without a figure yet.
    const at: number = state?.depth ?? depth + 1
    if (rewinding && state) return arrive(at)
    const steps = depth - at
    standAt(at)
    if (steps < 0) await navigateTo(routeInAddress())
    // The page's own entry still lies ahead. A new one would not do: WebKit's back skips those made without a tap.
    else if (steps > 0 && closeTopmost()) return rewind(depth + steps)
    else if (steps > 0) navigateBack(steps)
    follow()
  })
  // After drawing: a framed site that is still there would take the step back for its own.
  watch(stack, follow, { immediate: true, flush: 'post' })
}
