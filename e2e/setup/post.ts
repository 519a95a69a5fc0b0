// The parts of a post's own page, as journeys find them.
import type { Page } from '@playwright/test'
import { expect, type App } from './test'
import { scrollToMiddle } from './touch'

export const POST_PAGE = '/lifes/pages/postdetails/postdetails'

export function postOn(page: Page, app: App) {
  const button = (name: string) => app.top.getByRole('button', { name, exact: true })
  const dialog = (name: string) => app.top.getByRole('dialog', { name })

  return {
    button,
    dialog,
    comments: app.top.getByRole('region', { name: '评论' }).getByRole('article'),
    replies: dialog('回复').getByRole('article'),

    async open(query: string) {
      await app.open(`${POST_PAGE}?${query}`)
      await expect(app.top.locator('.rich').first()).toBeAttached()
    },
    async tap(name: string) {
      await (await scrollToMiddle(button(name))).tap()
    },
    async write(placeholder: string, words: string) {
      await app.top.getByPlaceholder(placeholder).fill(words)
      await page.keyboard.press('Enter')
    },
    agree: (question: string) =>
      page.getByRole('alertdialog', { name: question }).getByRole('button').last().tap(),
    scrollToEnd: (within = app.top) =>
      within
        .locator('.scroll-area')
        .first()
        .evaluate(area => area.scrollTo(0, area.scrollHeight)),
    /** A tap on the backdrop of a popup in the middle. */
    tapOutside: () => page.touchscreen.tap(10, 300),
  }
}
