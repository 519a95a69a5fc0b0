import { members } from '../../demo/members'
import { unreadNotices } from '../../demo/notices'
import { expect, test } from '../setup/test'

const READ = 'client/member/msg/readmsg'

test.beforeEach(({ app }) => app.signIn())

test('only an unread notice is reported as read, and only once it shows', async ({ page, app }) => {
  const row = (name: string) => app.top.getByRole('button', { name })
  await app.open('/pages/minecenter/minecenter')
  await row('我的消息').tap()
  await expect(row('未读')).toHaveText([/本期奖池加入蓝牙耳机\s&\s电影票/, /雨天配送提醒/])

  await row('谨防冒充客服').tap()
  await expect(app.top.getByRole('heading')).toHaveText('谨防冒充客服')
  await page.goBack()

  await app.dropNext('client/member/msg/msgdetail')
  await row('积分抽奖上新啦').tap()
  await expect(row('重新加载')).toBeVisible()
  expect(app.sent(READ)).toEqual([])
  await row('重新加载').tap()
  await expect(app.top.locator('b')).toHaveText(['蓝牙耳机', '电影票'])
  await expect(app.top.getByRole('listitem').first()).toHaveCSS('list-style-type', 'disc')
  await expect.poll(() => unreadNotices(members()[0]).length).toBe(1)
  expect(app.sent(READ)).toEqual([{ message_id: '1' }])
  await page.goBack()
  await expect(row('未读')).toHaveText([/雨天配送提醒/])
})

test('two notices that are opened in a row are reported once each, though that fails', async ({
  page,
  app,
}) => {
  const slowly = () => new Promise(resolve => setTimeout(resolve, 500))
  await page.route(/readmsg/, route => slowly().then(() => route.abort()))
  await app.open('/pages/mineaddress/usermes')
  await app.top.getByRole('button', { name: '积分抽奖上新啦' }).tap()
  await expect.poll(() => app.sent(READ)).toHaveLength(1)
  await page.goBack()
  await app.top.getByRole('button', { name: '雨天配送提醒' }).tap()
  await page.waitForTimeout(2000)
  expect(app.sent(READ)).toEqual([{ message_id: '1' }, { message_id: '2' }])
})

test('markup in a notice runs neither in the list nor on its page', async ({ page, app }) => {
  const content = '<script>window.ran = 1</script><img src="x" onerror="window.ran = 1">1 &lt; 2'
  const notice = { message_id: 'a&b#1', title: '通知', content }
  await app.answerNext('client/member/msg/msg', { error: '0', data: { items: [notice] } })
  await app.answerNext('client/member/msg/msgdetail', { error: '0', data: notice })
  await app.open('/pages/mineaddress/usermes')
  await expect(app.top).toHaveText('通知1 < 2')
  await app.top.getByRole('button').tap()
  await expect(app.top.locator('img')).toHaveJSProperty('complete', true)
  await expect(app.top).toHaveText('通知1 < 2')
  expect(await page.evaluate('window.ran')).toBeUndefined()
  expect(app.sent('client/member/msg/msgdetail')).toEqual([{ message_id: 'a&b#1' }])
})
