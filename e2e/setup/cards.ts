// A list of cards under a filter bar, as journeys find it.
import { expect, type App } from './test'

export function cardsOn(app: App) {
  const button = (name: string | RegExp) => app.top.getByRole('button', { name, exact: true }).first()

  return {
    button,
    cards: app.top.getByRole('article'),
    bar: app.top.getByRole('toolbar'),
    panel: app.top.getByRole('group', { name: '筛选条件' }),

    async tap(...names: (string | RegExp)[]) {
      for (const name of names) {
        await expect(app.top.locator('.drop-leave-active')).toHaveCount(0)
        // While what it waits for is still moving, the runner scrolls it about. Under a filter that closes the panel.
        const isFilter = await button(name).evaluate(element => Boolean(element.closest('.filter.open')))
        await button(name).tap({ scroll: isFilter ? 'none' : 'auto' })
      }
    },

    /** Goes to the bottom of the list again and again, until the check holds. */
    scrollUntil: (check: () => unknown) =>
      expect(async () => {
        await app.top
          .locator('.scroll-area')
          .last()
          .evaluate(async area => {
            for (const top of [area.scrollTop - 100, area.scrollHeight]) {
              area.scrollTop = top
              await new Promise(resolve => setTimeout(resolve, 50))
            }
          })
        await check()
      }).toPass({ intervals: [100], timeout: 30_000 }),
  }
}
