import { appendFileSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Plugin } from 'vite'

/** Where the build writes the notices of the packages that it ships. */
export const NOTICES = 'licenses.md'

/** Adds those of the icon sets, which their packages do not hold. */
export const iconNotices = (): Plugin => ({
  name: 'icon-notices',
  writeBundle: ({ dir }) =>
    appendFileSync(join(dir!, NOTICES), readFileSync(new URL('iconNotices.md', import.meta.url))),
})
