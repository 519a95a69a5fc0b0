import type { Locator, Page } from '@playwright/test'

type Point = { x: number; y: number }

/**
 * Moves a real finger across the screen. It rests before it lifts: a fling would swallow the next tap. Without the rest it
 * is a flick, for what must not fling.
 */
export async function drag(page: Page, from: Point, by: Point, rest = 200) {
  const screen = await page.context().newCDPSession(page)
  const at = (share: number) => [{ x: from.x + by.x * share, y: from.y + by.y * share }]
  /** It has to get going. From 8 px on a phone takes it for a scroll. */
  const stir = 9 / Math.hypot(by.x, by.y)
  await screen.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: at(0) })
  for (const share of [stir, 0.25, 0.5, 0.75, 1])
    await screen.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: at(share) })
  if (rest) await page.waitForTimeout(rest)
  await screen.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
}

/** Scrolls to a control. The middle of the screen is never under a bar. A finger that scrolls cancels its tap. */
export async function scrollToMiddle(control: Locator) {
  await control.evaluate(element => {
    dispatchEvent(new PointerEvent('pointercancel'))
    element.scrollIntoView({ block: 'center' })
  })
  return control
}

/** On the backdrop beside a popup. */
export const tapBeside = (page: Page) => page.touchscreen.tap(20, 100)

/** Before a tap on the spot of the last one, where something new has come up: no person is quicker. */
export const lookFirst = (page: Page) => page.waitForTimeout(500)

/** Taps one spot again and again, until after what spends has rested. */
export async function hammer(page: Page, control: Locator) {
  const { x, y, width, height } = (await control.boundingBox())!
  for (let taps = 0; taps < 5; taps++) {
    await page.touchscreen.tap(x + width / 2, y + height / 2)
    await page.waitForTimeout(250)
  }
}

/** Lays a control that is still to come where the next tap will land, wherever that is. */
export const layUnderTheFinger = (page: Page, control: string) =>
  page.addStyleTag({ content: `${control} { position: fixed; inset: 0; z-index: 999 }` })
