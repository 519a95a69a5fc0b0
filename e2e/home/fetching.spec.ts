// Code that comes after the first screen: the families of modules, and pages fetched ahead.
import type { Page } from '@playwright/test'
import { LIST_PAGES } from '../../demo/home/listPages'
import { toChannel } from '../../demo/home/modules'
import { cardsOn } from '../setup/cards'
import { expect, test } from '../setup/test'

/** The names of the pages whose code has been asked for, as they come. */
function watchPages(page: Page) {
  const names: string[] = []
  // Each file is asked for twice: the second time the browser has it.
  page.on('request', request => {
    const [name] = request.url().match(/\w+Page(?=-[\w-]+\.js$)/) ?? []
    if (name && !names.includes(name)) names.push(name)
  })
  return names
}

test('a family that could not be fetched is tried again, for all of its modules at once', async ({
  app,
  page,
}) => {
  const { cards, button, tap } = cardsOn(app)
  const [family, RETRY] = [/family-.*\.js$/, '加载失败，点击重新加载'] as const
  await page.route(family, route => route.abort())
  await app.open(toChannel(LIST_PAGES.job))
  await expect(app.top.getByRole('button', { name: RETRY })).toHaveCount(2)

  await page.unroute(family)
  await tap(RETRY)
  await expect(cards.first()).toBeVisible()
  await expect(button(RETRY)).toHaveCount(0)
})

for (const [saveData, ahead] of [
  [false, ['StorePage', 'ChannelPage', 'ShellPage']],
  [true, []],
] as const)
  test(`a phone that saves data: ${saveData}; the home page fetches ahead [${ahead}]`, async ({
    app,
    page,
  }) => {
    const fetched = watchPages(page)
    await page.addInitScript(
      `Object.defineProperty(navigator, 'connection', { value: { saveData: ${saveData} } })`,
    )
    await page.clock.install()
    await app.open()
    await expect(cardsOn(app).button('招牌家常菜')).toBeVisible()
    await expect.poll(() => fetched).toEqual(ahead)

    // Whatever waits for its turn has had it by then, and its request is on its way before this one.
    await page.clock.runFor(5000)
    await page.evaluate(() => fetch('./index.html'))
    expect(fetched).toEqual(ahead)
  })
