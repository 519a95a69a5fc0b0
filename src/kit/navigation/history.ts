// Keeps the browser's history in step with the page stack: one entry for each page, the top page's route in the
// address. The stack is the truth; the history follows it, and the browser's back is a request to go back.
import { watch } from 'vue'
import { createWebHashHistory } from 'vue-router'
import { dismissTopOverlay } from '../notices/overlay'
import { launchPath } from './pageList'
import { navigateBack, navigateTo, reLaunch, stack } from './stack'

/** Opens the page of the current address, or the launch page, and follows the stack from then on. */
export async function startNavigation() {
  const history = createWebHashHistory()
  let depth = Number(history.state.depth) || 0
  let rewinding: number | undefined

  /** An only page that is not the launch page gets an entry below it, so that back leads home. */
  function trail() {
    const routes = stack.value.map(page => page.route)
    return stack.value[0]?.path === launchPath() ? routes : [launchPath(), ...routes]
  }

  function follow() {
    if (rewinding) return
    const routes = trail()
    const top = routes.length - 1
    if (depth > top) return rewind(top)
    if (history.location !== routes[depth]) history.replace(routes[depth]!, { depth })
    while (depth < top) history.push(routes[++depth]!, { depth })
  }

  function rewind(to: number) {
    history.go(to - depth)
    // A framed site's own entries can swallow the step, and then the browser never answers.
    rewinding = window.setTimeout(() => arrive(to), 1000)
  }

  function arrive(at: number) {
    clearTimeout(rewinding)
    rewinding = undefined
    depth = at
    history.replace(history.location, { depth })
    follow()
  }

  history.listen(async (route, _, { delta }) => {
    // An address that was typed or linked to has no delta, and lies one above the entry before it.
    const at = delta ? Number(history.state.depth) || 0 : depth + 1
    if (rewinding) return arrive(at)
    const steps = depth - at
    if (steps <= 0) {
      depth = at
      await navigateTo(route)
    } else if (!dismissTopOverlay()) navigateBack(steps)
    arrive(at)
  })

  const asked = history.location !== '/' && (await reLaunch(history.location))
  if (!asked) await reLaunch(launchPath())
  watch(stack, follow, { immediate: true })
}
