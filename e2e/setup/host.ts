// A native host as phones have it. Its sign-in, payment and share screens cover the web view, so the page is hidden until
// they close, and their answers come before that, after it, twice or never: each journey says when.
import type { Page } from '@playwright/test'
import { expect } from './test'

type Operation = 'AppLogin' | 'onPayment' | 'AppShare'

/** Before `open`. */
export async function coveringHost(page: Page) {
  const asked: { operation: Operation; id: string; values: unknown[] }[] = []
  await page.exposeFunction('askHost', (operation: Operation, id: string, ...values: unknown[]) => {
    asked.push({ operation, id, values })
  })
  await page.addInitScript(() => {
    let isCovered = false
    Object.defineProperty(document, 'hidden', { get: () => isCovered })
    Object.defineProperty(document, 'visibilityState', { get: () => (isCovered ? 'hidden' : 'visible') })
    function cover(covers: boolean) {
      isCovered = covers
      document.dispatchEvent(new Event('visibilitychange'))
    }
    const { askHost } = window as unknown as { askHost: (...values: unknown[]) => void }
    const screen =
      (operation: string) =>
      (...values: unknown[]) => {
        askHost(operation, ...values)
        setTimeout(cover, 0, true)
      }
    const plugintest = {
      AppLogin: screen('AppLogin'),
      onPayment: screen('onPayment'),
      AppShare: screen('AppShare'),
      AppToken() {},
      appLnglat() {},
    }
    Object.assign(window, { plugintest, cover })
  })

  const times = (operation: Operation) => asked.filter(question => question.operation === operation).length

  return {
    /** How often it has opened this screen. */
    times,
    /** Waits until it has opened this screen so many times, and gives the question behind the last. */
    async opens(operation: Operation, count = 1) {
      await expect.poll(() => times(operation)).toBe(count)
      await expect.poll(() => page.evaluate('document.hidden')).toBe(true)
      return asked.at(-1)!
    },
    answer: (id: string, outcome: 'success' | 'error', value: string) =>
      page.evaluate(
        answer => {
          const { plugintest } = window as unknown as { plugintest: { answer(...values: string[]): void } }
          plugintest.answer(...answer)
        },
        [id, outcome, value],
      ),
    /** The page is seen again. */
    close: () => page.evaluate('cover(false)'),
  }
}
