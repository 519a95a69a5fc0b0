// A new release may take away code that an open app has not fetched yet.
import { firstScriptIn } from '../lateFiles'
import { confirm } from '../notices/dialogs'

const entryOf = (page: Document) => firstScriptIn(page)?.src

/** The release for which this run was started anew. If the server still gives the old one, nobody is asked again. */
const startedFor = history.state?.release
let isAsking = false

/** The entry script in the server's start page, if it is another one than that which runs. */
async function newRelease() {
  const response = await fetch(location.pathname + location.search, { cache: 'reload' }).catch(
    () => undefined,
  )
  if (!response?.ok) return
  const entry = entryOf(new DOMParser().parseFromString(await response.text(), 'text/html'))
  return entry && entry !== entryOf(document) && entry !== startedFor ? entry : undefined
}

/** For code that would not come. Says whether a new release is the reason: then the user is asked to start it. */
export async function offerRelease(route = location.hash.slice(1)) {
  const release = await newRelease()
  if (release && !isAsking) void ask(release, route)
  return Boolean(release)
}

async function ask(release: string, route: string) {
  isAsking = true
  // First the caller does without the code: its own question must not cover this one, nor its move close it.
  await new Promise(resolve => setTimeout(resolve))
  const isWanted = await confirm('应用已更新，是否重新启动？')
  isAsking = false
  if (!isWanted) return
  history.replaceState({ ...history.state, release }, '', `#${route}`)
  location.reload()
}
