// Also in the page's head: sees to it that the app starts, and with its styles, though one of its first files has failed.
import { pause, startAgain } from '@/kit/navigation/startAgain'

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
