import type { Page } from '@playwright/test'

type Point = { x: number; y: number }

/** Moves a real finger across the screen. It rests before it lifts: a fling would swallow the next tap. */
export async function drag(page: Page, from: Point, by: Point) {
  const screen = await page.context().newCDPSession(page)
  const at = (share: number) => [{ x: from.x + by.x * share, y: from.y + by.y * share }]
  await screen.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: at(0) })
  for (const share of [0.25, 0.5, 0.75, 1])
    await screen.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: at(share) })
  await page.waitForTimeout(200)
  await screen.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
}
