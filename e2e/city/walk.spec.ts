import { expect, test } from '../setup/test'
import { lineTo } from './line'
import { freshPhone, textOf } from './visits'
import { walk } from './walk'

test('after a walk through thirty pages and back home, nothing of a closed page still runs', async ({
  page,
  app,
}) => {
  test.slow()
  const line = await lineTo(page)
  await page.addInitScript({ path: 'e2e/city/census.js' })
  await page.addInitScript(freshPhone())
  await app.open()
  await expect(textOf(page, '/pages/index/index')).toBeVisible()

  async function census() {
    await line.rest()
    // Past the time limit of a position fix.
    await page.clock.fastForward(10_000)
    return page.evaluate<string[]>('census()')
  }
  const atHome = await census()
  expect(atHome, 'the home page’s own carousels').toContainEqual(expect.stringContaining('interval'))

  await walk(page)
  // The home page's own poll may be on its way at the first count.
  await expect.poll(census).toEqual(atHome)

  line.asked = []
  await page.clock.fastForward('10:00')
  await line.rest()
  expect(line.asked, 'the home page’s own poll').toEqual(['client/index/getBarrage'])
})
