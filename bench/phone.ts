// Chromium as a mid-range phone with an empty cache: processor slowed 4 times, 1.6 Mbit/s, 150 ms round trip.
import type { Browser, Locator } from '@playwright/test'

export async function newPhone(browser: Browser, { slow = true } = {}) {
  const context = await browser.newContext({
    viewport: { width: 375, height: 812 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    geolocation: { longitude: 120.1553, latitude: 30.2723 },
    permissions: ['geolocation'],
  })
  const page = await context.newPage()
  await page.addInitScript({ path: 'bench/probe.js' })
  const devtools = await context.newCDPSession(page)
  if (slow) {
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 })
    await devtools.send('Network.enable')
    await devtools.send('Network.emulateNetworkConditions', {
      offline: false,
      latency: 150,
      downloadThroughput: 1_600_000 / 8,
      uploadThroughput: 750_000 / 8,
    })
  }

  const probe = <Result>(name: string, ...values: unknown[]) =>
    page.evaluate<Result>(`probe.${name}(...${JSON.stringify(values)})`)

  return {
    page,
    probe,
    close: () => context.close(),

    /** Gives the ms until a text is shown. */
    async open(address: string, text: string) {
      await page.addInitScript(`window.first = probe.firstPaintOf(${JSON.stringify(text)})`)
      await page.goto(address, { waitUntil: 'commit' })
      return page.evaluate<number>('first')
    },

    /** Taps an element or the button of a name, and gives for each text the ms until it is shown. */
    async tap(what: string | Locator, ...texts: string[]) {
      const named = (name: string) =>
        page.locator(`main:not([aria-hidden=true]) button[aria-label="${name}"]`)
      const button = (typeof what === 'string' ? named(what) : what).first()
      const { x, y, width, height } = (await button.boundingBox())!
      await probe('afterTap', texts)
      await page.touchscreen.tap(x + width / 2, y + height / 2)
      return page.evaluate<[number, ...number[]]>('probe.times')
    },

    async heap() {
      await devtools.send('HeapProfiler.collectGarbage')
      return (await devtools.send('Runtime.getHeapUsage')).usedSize
    },
  }
}

export type Phone = Awaited<ReturnType<typeof newPhone>>
