// The line between the app and the city: it can fail, and it knows what is on its way.
import type { Page, Request } from '@playwright/test'
import { calls } from '../../demo/calls'
import { expect } from '../setup/test'
import { inOtherForm } from './otherForm'

/** An `other` one says what the city says, in other forms. */
export type Server = 'working' | 'other' | 'silent' | 'refusing' | 'absent'

const endpointOf = (request: Request) => new URL(request.url()).searchParams.get('API')

/** Before the app is opened. */
export async function lineTo(page: Page) {
  const onItsWay = new Set<Request>()
  let requests = 0
  const line = {
    server: 'working' as Server,
    /** The endpoints called so far. */
    asked: [] as string[],
    /** Calls and files that the city does not have. */
    unknown: [] as string[],
    rest,
  }

  page.on('request', request => {
    requests++
    if (request.resourceType() !== 'media') onItsWay.add(request)
  })
  page.on('requestfinished', request => onItsWay.delete(request))
  page.on('requestfailed', request => onItsWay.delete(request))
  page.on('domcontentloaded', () => onItsWay.clear())
  page.on('response', response => response.status() >= 400 && line.unknown.push(response.url()))

  await page.clock.install()
  await page.route('https://*.example/**', route => route.fulfill({ body: 'Another site' }))
  await page.route(/\/api\.php/, async route => {
    if (route.request().method() !== 'POST') return route.fallback()
    const endpoint = endpointOf(route.request())!
    line.asked.push(endpoint)
    if (!(endpoint in calls)) line.unknown.push(endpoint)
    if (line.server === 'silent') return
    if (line.server === 'absent') return route.abort()
    if (line.server === 'refusing') return route.fulfill({ json: { error: '500', message: '系统繁忙' } })
    if (line.server === 'working') return route.fallback()
    const response = await route.fetch()
    return route.fulfill({ response, json: inOtherForm(await response.json()) })
  })

  /** Until nothing more is asked for, and toasts and delayed moves have had their time. */
  async function rest() {
    for (let before = -1; before !== requests;) {
      before = requests
      await expect.poll(() => onItsWay.size, { intervals: [30] }).toBe(0)
      await page.evaluate(() => new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve))))
      await page.clock.fastForward(3500)
    }
  }

  return line
}
