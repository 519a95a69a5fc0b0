import { defineConfig, mergeConfig } from 'vitest/config'
import app from './vite.config.ts'

export default mergeConfig(
  app,
  defineConfig({
    test: {
      testTimeout: 30_000,
      // From version 25 on, Node has a `localStorage` of its own, which hides that of the tests' browser.
      execArgv: process.allowedNodeEnvironmentFlags.has('--webstorage') ? ['--no-webstorage'] : [],
      restoreMocks: true,
      unstubGlobals: true,
      projects: [
        { extends: true, test: { name: 'app', include: ['src/**/*.test.ts'], environment: 'jsdom' } },
        { extends: true, test: { name: 'demo', include: ['demo/**/*.test.ts'] } },
        { extends: true, test: { name: 'guards', include: ['scripts/**/*.test.ts'] } },
      ],
    },
  }),
)
