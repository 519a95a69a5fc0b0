// What may come in the place of the app's own files. Browsers keep it for a year, so these run without the runner's
// routes, which turn off the browser's cache.
import { once } from 'node:events'
import type { AddressInfo } from 'node:net'
import { serve } from '@hono/node-server'
import { Hono } from 'hono'
import { proxy } from 'hono/proxy'
import { expect, test } from '../setup/test'

const inPlaceOf: Record<string, (file: string) => [body: string, status?: 404, type?: 'text/html']> = {
  'half of each': file => [file.slice(0, file.length / 2)],
  'a page': () => ['<h1>维护中</h1>', undefined, 'text/html'],
  'a 404': () => ['', 404],
}

for (const [what, replace] of Object.entries(inPlaceOf))
  test(`the app starts once more, and runs, where ${what} has come at first`, async ({ browser, site }) => {
    const asked = new Set<string>()
    const between = new Hono()
      .get('/', async ({ html }) => {
        const page = await (await fetch(site)).text()
        // Whoever serves the page may count its readers, and a content blocker may mind.
        return html(page.replace('</head>', '<script type="module" src="/count.js"></script>$&'))
      })
      .get('/assets/:file', async ({ body, req }) => {
        const file = await fetch(new URL(req.path, site))
        const isFirst = !asked.has(req.path)
        asked.add(req.path)
        const [text, status = 200, type = file.headers.get('content-type')!] = isFirst
          ? replace(await file.text())
          : [await file.text()]
        return body(text, status, { 'content-type': type, 'cache-control': 'max-age=31536000, immutable' })
      })
      .all('*', ({ req }) => proxy(new URL(req.path + new URL(req.url).search, site), req))
    const server = serve({ fetch: between.fetch, port: 0, hostname: '127.0.0.1' })
    await once(server, 'listening')

    const page = await browser.newPage()
    let starts = 0
    page.on('domcontentloaded', () => starts++)
    await page.goto(`http://localhost:${(server.address() as AddressInfo).port}/#/pages/mine/login`)
    await expect(page.getByRole('button', { name: '登录', exact: true })).toBeVisible({ timeout: 15_000 })
    await expect(page.locator('html')).toHaveCSS('--endOfFile', '1')
    // A running app stays: the next start would come after 4 s.
    await page.waitForTimeout(5000)
    expect(starts).toBe(2)
    await page.close()
    server.close()
  })
