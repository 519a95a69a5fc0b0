// Also in the page's head: sees to it that the app starts, and with its styles, though one of its first files is lost.
import { comesWhole, fetchFile, FIRST_FILES, firstScriptIn } from '@/kit/lateFiles'
import { pause, startAgain } from '@/kit/navigation/startAgain'

// By now the first script has run, if it can. Of half a script WebKit says nothing, and others say that it has come.
addEventListener('DOMContentLoaded', async () => {
  const script = firstScriptIn(document)
  if (!script || script.async || 'appRuns' in globalThis) return
  if (await comesWhole(script.src)) {
    // A phone that is too old gets no further, however often.
    const { vainStarts = 0 } = history.state ?? {}
    if (vainStarts > 8) return
    history.replaceState({ ...history.state, vainStarts: vainStarts + 1 }, '')
  }
  await startAgain()
})

// Somebody left while the first script was on its way, and comes back: WebKit shows the page as it was, and loads no more.
addEventListener('pageshow', ({ persisted }) => {
  if (persisted && !('appRuns' in globalThis)) void startAgain()
})

let lostStyles = 0

const areStylesWhole = () => getComputedStyle(document.documentElement).getPropertyValue('--endOfFile')

async function onFile({ type, target }: Event) {
  if (!(target instanceof HTMLLinkElement && target.href.includes(FIRST_FILES))) return
  // Half the styles count as come, but lack their end. If they stay so for minutes, that is how they are served.
  if (type === 'load' && (lostStyles > 8 || areStylesWhole())) return
  // The app may run by now, and somebody may have begun something: the page stays, and so do the styles that it has.
  const failures = lostStyles++
  if (failures) await pause(failures - 1)
  await fetchFile(target.href).catch(() => {})
  const styles = target.cloneNode() as HTMLLinkElement
  // Firefox remembers half of them under their whole address.
  styles.href += '#'
  target.after(styles)
}

// Such events do not bubble, and the window hears no `load`.
document.addEventListener('error', onFile, true)
document.addEventListener('load', onFile, true)
