// Gets the files of code that comes later, before the browser imports them: most browsers remember an import that has
// failed, and never ask for its files again.

/** The last statement of each script, by the build. Servers that minify scripts would take a comment away. */
export const END = 'globalThis.endOfFile=1'

/** In the addresses of the app's first script and its styles, which come with the page. */
export const FIRST_FILES = 'assets/lumetra-'

/** Whoever serves the page may have added scripts of their own. */
export const firstScriptIn = (page: Document) =>
  page.querySelector<HTMLScriptElement>(`script[type=module][src*="${FIRST_FILES}"]`)

// On the window, because the script in the page's head and the app are bundled apart.
const onTheirWay = ((globalThis as { lateFiles?: Map<string, Promise<void>> }).lateFiles ??= new Map())

/** Each is fetched once, unless that fails. From then on the browser has it. */
export function fetchFile(address: string) {
  const file = onTheirWay.get(address) ?? get(address)
  onTheirWay.set(address, file)
  return file
}

async function get(address: string) {
  // What a host has in its own package is there, and older web views fetch nothing from it.
  if (!address.startsWith('http')) return
  // The browser may keep for a year what has come in its place: half a file, a guard's page, a 404.
  if ((await comesWhole(address)) || (await comesWhole(address, 'reload'))) return
  onTheirWay.delete(address)
  throw new TypeError(`There is no ${address}`)
}

/** Without `cache`, as the browser has it. */
export const comesWhole = (address: string, cache?: RequestCache) =>
  fetch(address, { cache })
    .then(answer => answer.text())
    .then(
      text => /endOfFile\W+1/.test(text),
      () => false,
    )

/** The build puts it in the place of each `import()`, with the files that this one needs. */
export async function importWhole<Module>(
  load: () => Promise<Module>,
  files: string[] = [],
  from = new URL(import.meta.env.BASE_URL, location.href).href,
) {
  const addresses = files.map(file => new URL(file, from).href)
  await Promise.all(addresses.filter(address => !address.includes(FIRST_FILES)).map(fetchFile))
  return load()
}
