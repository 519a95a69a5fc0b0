// The other journeys here pass by finding nothing. These show that they would find something.
import { expect, test } from '../setup/test'
import { blemishesOn } from './blemishes'
import { lineTo } from './line'

/**
 * The picture is lazy and far down, so it would not load by itself; blemishesOn has to make it
 * eager to see that it is broken. The null between Chinese characters is found because the
 * pattern's word boundary does not count them as word characters.
 */
const PLANTED: [markup: string, found: string][] = [
  ['<img loading="lazy" src="/no-such.png" style="margin-top: 9000px">', 'broken picture'],
  ['<p style="width: 380px">宽</p>', 'too wide'],
  ['<button><svg width="9" height="9"/></button>', 'unnamed control'],
  ['<input>', 'unnamed control'],
  ['<p>¥NaN</p>', 'raw value'],
  ['<p>共null件</p>', 'raw value'],
  ['<button aria-label="添加undefined">+</button>', 'raw value'],
  ['<input aria-label="昵称" value="[object Object]">', 'raw value'],
]

test('each kind of blemish is found', async ({ page, app }) => {
  await app.open('/pages/minepack/result?isOk=0')
  const body = app.top.locator('.page')
  for (const [markup, found] of PLANTED) {
    await body.evaluate((element, markup) => (element.innerHTML = markup), markup)
    expect(await blemishesOn(page), markup).toContainEqual(expect.stringContaining(found))
  }
})

test('a loading notice that stays is found, and so is a call or file that the city lacks', async ({
  page,
  app,
}) => {
  const line = await lineTo(page)
  await app.holdNext('client/app/agreement')
  await app.open('/pages/mine/agreement')
  await expect.poll(() => blemishesOn(page)).toEqual(['notice left hanging: 加载中...'])

  // The second fetch waits for the first, which fixes the order of the expected list. The endpoint
  // is noted by the route for calls, the file by its error status.
  await page.evaluate(() =>
    fetch('/api.php?API=no/such/call', { method: 'POST' }).then(() => fetch('/no-such')),
  )
  await expect.poll(() => line.unknown).toEqual(['no/such/call', expect.stringContaining('/no-such')])
})
