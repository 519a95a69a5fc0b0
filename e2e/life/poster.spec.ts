import { findPost } from '../../demo/life/posts'
import { button } from '../setup/buttons'
import { expect, test } from '../setup/test'

const POSTER = '/lifes/pages/posttie/tieshare?life_id=1'

test('the poster shows three seconds after its record, and goes to the host to be shared', async ({
  app,
  page,
}) => {
  const told = await app.installHost()
  const release = await app.holdNext('life/life/share')
  await page.clock.install()
  await app.open(POSTER)
  await button(app, '微信').tap()
  await page.clock.pauseAt(Date.now() + 30_000)
  release()
  const poster = app.top.getByAltText('帖子长图')
  await expect(poster).toHaveAttribute('src', /poster/)
  await page.clock.runFor(2999)
  await expect(page.getByRole('status')).toHaveText('加载中...')
  await expect(poster).toBeHidden()
  await page.clock.runFor(1)
  await expect(poster).toBeVisible()
  await expect(page.getByRole('status')).toBeHidden()

  await button(app, '空间').tap()
  const texts = [
    findPost(1).content,
    expect.stringContaining('life_id=1'),
    '随手拍',
    await poster.getAttribute('src'),
  ]
  expect((await told()).filter(([name]) => name === 'AppShare')).toEqual([
    ['AppShare', expect.any(String), [...texts, 'qZone']],
  ])
})

test('the poster is saved, and a download that fails ends without a word', async ({ app, page }) => {
  await app.open(POSTER)
  await expect(app.top.getByAltText('帖子长图')).toBeVisible()
  await page.route('**/demo/poster/*', route => route.fulfill({ status: 404 }), { times: 1 })
  await button(app, '保存图片到本地').tap()
  await expect(page.getByRole('status')).toBeHidden()
  expect(await app.toast.count()).toBe(0)
  // The page's own copy may be closed to the app.
  await page.route('**/demo/poster/*', route => route.abort(), { times: 1 })
  const download = page.waitForEvent('download')
  await button(app, '保存图片到本地').tap()
  await expect(app.toast).toHaveText('已开始下载')
  await download
})
