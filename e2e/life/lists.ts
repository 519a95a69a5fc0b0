// What the journeys through lists of posts and people share.
import { expect, type App } from '../setup/test'

export const tab = (app: App, name: string) => app.top.getByRole('tab', { name }).last()
export const cards = (app: App) => app.top.getByRole('article')
export const card = (app: App, hasText: string) => cards(app).filter({ hasText })

/** Scrolls the innermost list on, until something holds. */
export const scrollUntil = (app: App, check: () => Promise<unknown>) =>
  expect(async () => {
    await app.top
      .locator('.scroll-area')
      .last()
      .evaluate(area => area.scrollBy(0, 2000))
    await check()
  }).toPass({ intervals: [50], timeout: 30_000 })

export const scrollTo = (app: App, text: string) =>
  scrollUntil(app, () => expect(app.top.getByText(text)).toBeAttached({ timeout: 50 }))
