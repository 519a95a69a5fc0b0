// What runs against the demo city must not reach a real one: money has moved there.
import { mkdirSync, writeFileSync } from 'node:fs'
import { resolveConfig } from 'vite'
import { expect, test, vi } from 'vitest'

const REAL = 'https://real.example/'
const envDir = '.build/settings'

test.each([
  ['npm start', 'build', 'demo', false],
  ['npm run dev', 'serve', 'demo', false],
  ['a unit test', 'serve', 'test', false],
  ['a journey', 'build', 'test', false],
  ['a release', 'build', 'production', true],
] as const)('whether %s knows the settings of a real city', async (_, command, mode, knows) => {
  mkdirSync(envDir, { recursive: true })
  writeFileSync(`${envDir}/.env.local`, `VITE_MAP_URL=${REAL}`)
  vi.stubEnv('VITE_SITE_URL', REAL)
  const { env } = await resolveConfig({ mode, envDir }, command)
  expect([env.VITE_MAP_URL === REAL, env.VITE_SITE_URL === REAL]).toEqual([knows, knows])
})
