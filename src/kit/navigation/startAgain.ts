import { fetchFile, firstScriptIn } from '../lateFiles'

/** Longer after each failure, from 2 s to 32 s. */
export const pause = (failures: number) =>
  new Promise(resolve => setTimeout(resolve, 2000 * 2 ** Math.min(failures, 4)))

/**
 * Loads the page again, which a web view has no button for. It returns only where there have been `last` failures, and
 * leaves the rest to its caller. Once the app runs, its history forgets them.
 */
export async function startAgain(last = Infinity, failures: number = history.state?.failures ?? 0) {
  if (failures >= last) return
  await pause(failures)
  const page = await fetch(location.href, { cache: 'reload' }).then(
    answer => answer.text(),
    () => '',
  )
  // Another page in place of this one would stay.
  if (!page.includes('#start')) return startAgain(last, failures + 1)
  // So would what the browser keeps in place of the first script. After a release that one may be gone.
  await fetchFile(firstScriptIn(document)?.src ?? '').catch(() => {})
  history.replaceState({ ...history.state, failures: failures + 1 }, '')
  location.reload()
  return new Promise<void>(() => {})
}
