// Gets the files of code that comes later, before the browser imports them: most browsers remember an import that has
// failed, and never ask for its files again.

/** What the build writes at the end of each script. */
export const END = '// end'

// On the window, because the script in the page's head and the app are bundled apart.
const onTheirWay = ((globalThis as { lateFiles?: Map<string, Promise<void>> }).lateFiles ??= new Map())

/** Each is fetched once, unless that fails. From then on the browser has it. */
export function fetchFile(address: string) {
  const file = onTheirWay.get(address) ?? get(address)
  onTheirWay.set(address, file)
  return file
}

async function get(address: string) {
  try {
    const answer = await fetch(address)
    if (await isWhole(answer)) return
    // Some browsers take a torn file for a whole one, and would give it for ever.
    if (answer.ok && (await isWhole(await fetch(address, { cache: 'reload' })))) return
    throw new TypeError(`There is no ${address}`)
  } catch (error) {
    onTheirWay.delete(address)
    throw error
  }
}

/** A guard before the server may also send a page in its place. */
const isWhole = async (answer: Response) => (await answer.text()).endsWith(END)

/** The app's first script and its styles came with the page. */
const cameWithPage = (address: string) =>
  [...document.querySelectorAll<HTMLScriptElement & HTMLLinkElement>('head > [src], head > [href]')].some(
    ({ src, href }) => address === (src ?? href),
  )

/** The build puts it in the place of each `import()`, with the files that this one needs. */
export async function importWhole<Module>(load: () => Promise<Module>, files: string[] = [], from?: string) {
  const addresses = files.map(file => new URL(file, from).href)
  await Promise.all(addresses.filter(address => !cameWithPage(address)).map(fetchFile))
  return load()
}
