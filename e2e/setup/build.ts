import { rmSync } from 'node:fs'
import { resolve } from 'node:path'
import { build } from 'vite'

/** Builds the app as it is released, and the playground beside it. */
export default async function buildForJourneys() {
  const outDir = resolve(process.env.RUN_FOLDER!, 'app')
  await build({ mode: 'test', logLevel: 'warn', build: { outDir } })
  await build({
    mode: 'test',
    logLevel: 'warn',
    configFile: resolve('vite.config.ts'),
    root: 'e2e/playground',
    build: { outDir: `${outDir}/playground`, emptyOutDir: true },
  })
  return () => rmSync(outDir, { recursive: true })
}
