import { rmSync } from 'node:fs'
import { resolve } from 'node:path'
import { build } from 'vite'

/** Builds the app for the demo city, the playground beside it, and a release. */
export default async function buildForJourneys() {
  const outDir = resolve(process.env.RUN_FOLDER!, 'app')
  const release = resolve(process.env.RUN_FOLDER!, 'release')
  await build({ mode: 'test', logLevel: 'warn', build: { outDir } })
  await build({
    mode: 'test',
    logLevel: 'warn',
    configFile: resolve('vite.config.ts'),
    root: 'e2e/playground',
    build: { outDir: `${outDir}/playground`, emptyOutDir: true },
  })
  await build({ envDir: false, logLevel: 'warn', build: { outDir: release } })
  return () => [outDir, release].forEach(folder => rmSync(folder, { recursive: true }))
}
