// Every journey gets the built app and a fresh demo city. The city runs in the test's own process, so a test may
// import its state (`members()`, `stores()` …) to arrange things and to check them.
import { test as base, expect, type Page } from '@playwright/test'
import { members, openSession } from '../../demo/members'
import type { Member } from '../../demo/protocol/member'
import { resetCity } from '../../demo/protocol/state'
import { serveCity } from '../../demo/serve'
import type { Endpoint } from '../../src/service/endpoints'

const callTo = (endpoint: Endpoint) => (url: URL) => url.searchParams.get('API') === endpoint

export function appIn(page: Page) {
  const sent: URLSearchParams[] = []
  page.on('request', request => sent.push(new URLSearchParams(request.postData() ?? '')))

  return {
    /** The page on top of the stack. Dialogs of the kit and toasts lie outside it. */
    top: page.getByRole('main'),
    toast: page.getByRole('alert'),

    /** Does not wait for pictures: a first toast could be gone by then. */
    open: (route = '') => page.goto(route && `#${route}`, { waitUntil: 'domcontentloaded' }),

    /** Before `open`: the app starts with this member's session. */
    async signIn(member: Member = members()[0]) {
      await page.addInitScript(token => (localStorage.cuntoken ??= token), openSession(member))
    },

    /** Before `open`: a native host that only takes notes. Gives a way to read them: `[operation, ...values]`. */
    async installHost() {
      await page.addInitScript(() => {
        const told: unknown[] = []
        const note =
          (name: string | symbol) =>
          (...values: unknown[]) =>
            told.push([name, ...values])
        const plugintest = new Proxy({}, { get: (own, name) => Reflect.get(own, name) ?? note(name) })
        Object.assign(window, { plugintest, told })
      })
      return () => page.evaluate<unknown[][]>('told')
    },

    /** Before `open`: the phone says where it is, in WGS-84, only once the function that comes back is called. */
    async silencePhone(longitude = 120.1553, latitude = 30.2723) {
      await page.addInitScript(() => {
        const found = new Promise<GeolocationPosition>(resolve =>
          addEventListener('found', event => resolve((event as CustomEvent<GeolocationPosition>).detail)),
        )
        navigator.geolocation.getCurrentPosition = answer => void found.then(answer)
      })
      const detail = { coords: { longitude, latitude } }
      return () => page.evaluate(detail => dispatchEvent(new CustomEvent('found', { detail })), detail)
    },

    /** The request records sent to an endpoint so far. */
    sent: (endpoint: Endpoint) =>
      sent.filter(form => form.get('API') === endpoint).map(form => JSON.parse(form.get('data')!)),

    /** The next call to the endpoint fails on the network. */
    dropNext: (endpoint: Endpoint) => page.route(callTo(endpoint), route => route.abort(), { times: 1 }),

    /** The city carries out the next call, but its answer is lost on the way, or an error page comes in its place. */
    loseNext: (endpoint: Endpoint, errorPage?: string) =>
      page.route(
        callTo(endpoint),
        async route => {
          await route.fetch()
          await (errorPage ? route.fulfill({ status: 504, body: errorPage }) : route.abort())
        },
        { times: 1 },
      ),

    /** The next call gets this answer, and never reaches the city. */
    answerNext: (endpoint: Endpoint, json: object) =>
      page.route(callTo(endpoint), route => route.fulfill({ json }), { times: 1 }),

    /** The city handles the next call at once, but its answer waits until the function that comes back is called. */
    async holdNext(endpoint: Endpoint) {
      let release!: () => void
      const released = new Promise<void>(resolve => (release = resolve))
      await page.route(
        callTo(endpoint),
        async route => {
          const response = await route.fetch()
          await released
          await route.fulfill({ response })
        },
        { times: 1 },
      )
      return release
    },
  }
}

export type App = ReturnType<typeof appIn>

export const test = base.extend<{ app: App }, { build: 'app' | 'release'; site: string }>({
  build: ['app', { scope: 'worker', option: true }],
  site: [
    async ({ build }, use) => {
      const { address, close } = await serveCity(`${process.env.RUN_FOLDER}/${build}`)
      await use(address)
      close()
    },
    { scope: 'worker' },
  ],
  baseURL: ({ site }, use) => use(site),
  app: [
    async ({ page }, use) => {
      resetCity()
      const faults: string[] = []
      page.on('pageerror', error => faults.push(String(error)))
      page.on('console', line => {
        if (line.type() === 'error' && !line.text().startsWith('Failed to load resource'))
          faults.push(line.text())
      })
      // When a page's last route is used up, the runner lets go of every held answer. This one is never used up.
      await page.route('**/no-such-address', route => route.abort())
      await use(appIn(page))
      expect(faults, 'errors in the browser').toEqual([])
    },
    { auto: true },
  ],
})

export { expect }
