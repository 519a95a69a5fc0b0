// The pages that draw their own head, on a phone with a notch at the top and a home bar at the bottom.
import type { Page } from '@playwright/test'
import { routeOf, textOf } from '../city/visits'
import { expect, test } from '../setup/test'

const NOTCH = 47
const HOME_BAR = 34
/** The px under the notch that are looked at. */
const HEAD = 160

const PAGES = [
  '/pages/index/index',
  '/pages/index/allchannel',
  '/lifes/pages/index/index',
  '/lifes/pages/home/search',
  '/lifes/pages/postslist/postslist',
  '/lifes/pages/userhome/userhome',
  '/lifes/pages/postdetails/postdetails',
  '/waimai/pages/shop/shop',
] as const

/** The controls in the head that lie in the notch or under something else. */
const lostControls = (page: Page) =>
  page.getByRole('main').evaluate(
    (main, { NOTCH, HEAD }) =>
      [...main.querySelectorAll<HTMLElement>('button, a, input')]
        .filter(control => control.checkVisibility({ visibilityProperty: true }))
        .map(control => ({ control, box: control.getBoundingClientRect() }))
        .filter(({ box }) => box.bottom < NOTCH + HEAD && box.left >= 0 && box.right <= innerWidth)
        .filter(({ control, box }) => {
          const hit = document.elementFromPoint(box.x + box.width / 2, box.y + box.height / 2)
          return box.top < NOTCH || !control.contains(hit)
        })
        .map(({ control }) => control.ariaLabel || control.innerText),
    { NOTCH, HEAD },
  )

test('on a phone with a notch, all that takes taps in a page’s head can be tapped', async ({ page, app }) => {
  const phone = await page.context().newCDPSession(page)
  const insets = { top: NOTCH, topMax: NOTCH, bottom: HOME_BAR, bottomMax: HOME_BAR }
  await phone.send('Emulation.setSafeAreaInsetsOverride', { insets })
  for (const path of PAGES) {
    await page.goto('about:blank')
    await app.open(routeOf(path))
    await expect(textOf(page, path)).toBeVisible()
    if (path.startsWith('/pages/index')) await expect(app.top.getByText('下了单')).toBeVisible()
    expect(await lostControls(page), path).toEqual([])
  }
  const [bar, own] = await app.top.getByRole('button', { name: '返回' }).all()
  const gap = (await own!.boundingBox())!.y - (await bar!.boundingBox())!.y
  expect(gap, 'the store’s head follows the title bar').toBeLessThanOrEqual(44)
})
