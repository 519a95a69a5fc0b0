import { defineConfig } from '@playwright/test'
import { findBrowser } from './scripts/browser'

// A folder for each run, so that two runs in one checkout leave each other alone.
process.env.RUN_FOLDER ??= `.build/run-${process.pid}`

export default defineConfig({
  testDir: 'e2e',
  globalSetup: './e2e/setup/build.ts',
  outputDir: `${process.env.RUN_FOLDER}/results`,
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  timeout: 60_000,
  expect: { timeout: 8000 },
  reporter: 'list',
  use: {
    // A phone takes a move for a scroll from 8 px on; a desktop's browser would wait for 15.
    launchOptions: { executablePath: findBrowser(), args: ['--touch-slop-distance=8'] },
    viewport: { width: 375, height: 667 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    locale: 'zh-CN',
    actionTimeout: 10_000,
    // The middle of the demo city, as a phone would report it.
    geolocation: { longitude: 120.1553, latitude: 30.2723 },
    permissions: ['geolocation'],
    screenshot: 'only-on-failure',
  },
})
