// Also in the page's head: sees to it that the app starts, and with its styles, though one of its first files is lost.
// Half a file counts as loaded, but lacks its end.
import { fetchFile, FIRST_FILES, firstScriptIn } from '@/kit/lateFiles'
import { pause, startAgain } from '@/kit/navigation/startAgain'

let lostStyles = 0

const areStylesWhole = () => getComputedStyle(document.documentElement).getPropertyValue('--endOfFile')

async function onFile({ type, target }: Event) {
  const hasCome = type === 'load'
  if (target === firstScriptIn(document)) {
    if (hasCome && 'endOfFile' in globalThis) return
    // A phone that is too old for the app gets no further with a whole script, however often.
    return startAgain(hasCome ? 9 : Infinity)
  }

  if (!(target instanceof HTMLLinkElement && target.href.includes(FIRST_FILES))) return
  // Styles that stay without their end are served so.
  if (hasCome && (lostStyles > 3 || areStylesWhole())) return
  // The app may run by now, and somebody may have begun something: the page stays, and so do the styles that it has.
  await pause(lostStyles++)
  await fetchFile(target.href).catch(() => {})
  target.after(target.cloneNode())
}

// Such events do not bubble, and the window hears no `load`.
document.addEventListener('error', onFile, true)
document.addEventListener('load', onFile, true)
