// Also in the page's head: sees to it that the app starts, and with its styles, though one of its first files has failed.

/** Longer after each failure, from 2 s to 32 s. */
const pause = (failures: number) =>
  new Promise(resolve => setTimeout(resolve, 2000 * 2 ** Math.min(failures, 4)))

/** Loads the page again, which a web view has no button for. Once the app runs, its history forgets the failures. */
async function startAgain(failures: number = history.state?.failures ?? 0) {
  await pause(failures)
  const page = await fetch(location.href, { cache: 'reload' }).catch(() => undefined)
  // An error page in place of this one would stay.
  if (!page?.ok) return startAgain(failures + 1)
  history.replaceState({ ...history.state, failures: failures + 1 }, '')
  location.reload()
}

let lostStyles = 0

async function onLostFile({ target }: Event) {
  if (!(target instanceof HTMLElement)) return
  if (target.matches('script[type=module]')) return startAgain()
  if (!target.matches('link[rel=stylesheet]')) return
  // The app may run by now, and somebody may have begun something: the page stays.
  await pause(lostStyles++)
  target.replaceWith(target.cloneNode())
}

// Such an event does not bubble.
addEventListener('error', onLostFile, true)
