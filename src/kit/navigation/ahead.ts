// Fetching pages before they are asked for, so that a tap has only the server to wait for.
import { useTimers } from '../page/timers'
import { fetchPage } from './pageList'
import type { Path } from './route'

/** The ms that a page has the network to itself. */
const HEAD_START = 600

const savesData = () => (navigator as { connection?: { saveData?: boolean } }).connection?.saveData

/** Says where the taps on a page or component are likely to lead, the likeliest first. */
export function leadsTo(...paths: Path[]) {
  if (!savesData()) useTimers().later(HEAD_START, () => fetchWhenIdle(paths))
}

async function fetchWhenIdle(paths: Path[]) {
  for (const path of paths) {
    await new Promise(resolve => (window.requestIdleCallback ?? setTimeout)(resolve))
    await fetchPage(path).catch(() => {})
  }
}
