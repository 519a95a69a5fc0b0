// The parts of a page that sells a store's goods, as journeys find them.
import type { Page } from '@playwright/test'
import { stores } from '../../demo/stores/stores'
import { expect, type App } from './test'
import { scrollToMiddle } from './touch'

export const dish = (title: string) =>
  stores()
    .flatMap(store => store.products)
    .find(product => product.title === title)!

export function counterOn(page: Page, app: App) {
  /** Where a dish is recommended too, the last of its buttons is the one in the menu. */
  const button = (name: string) => app.top.getByRole('button', { name, exact: true }).last()
  const dialog = (name: string) => app.top.getByRole('dialog', { name })
  const bar = app.top.getByRole('group', { name: '购物车栏' })
  const rows = app.top.getByRole('list', { name: '商品' }).getByRole('listitem')

  async function tap(...names: string[]) {
    for (const name of names) await (await scrollToMiddle(button(name))).click()
  }

  return {
    button,
    dialog,
    bar,
    rows,
    tap,
    tips: app.top.getByRole('note'),
    names: rows.getByRole('heading'),
    tab: (name: string) => app.top.getByRole('tab', { name }),
    category: (name: string) => app.top.getByRole('navigation').getByRole('button', { name }),
    /** A tap on the dimmed page above a sheet. */
    tapOutside: () => page.mouse.click(200, 70),

    async enter(shop_id: number) {
      await app.open(`/waimai/pages/shop/shop?shop_id=${shop_id}`)
      await expect(bar).toBeVisible()
    },
    async search(keyword: string) {
      await app.top.getByRole('searchbox').fill(keyword)
      await page.keyboard.press('Enter')
    },
  }
}
