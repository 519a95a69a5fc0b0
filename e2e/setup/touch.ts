import type { Page } from '@playwright/test'

type Point = { x: number; y: number }

/** Moves a real finger across the screen, without a fling: after one, the browser would swallow the next tap. */
export async function drag(page: Page, from: Point, by: Point) {
  const touch = await page.context().newCDPSession(page)
  await touch.send('Input.synthesizeScrollGesture', {
    ...{ ...from, xDistance: by.x, yDistance: by.y },
    ...{ gestureSourceType: 'touch', preventFling: true },
  })
}
