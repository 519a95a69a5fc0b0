import { members } from '../../demo/members'
import { book } from '../../demo/wallet/ledger'
import { expect, test } from '../setup/test'

test('the "我的" tab shows a visitor the entries, and no figures', async ({ page, app }) => {
  await app.open()
  await app.top.getByRole('button', { name: '我的', exact: true }).tap()
  await expect(app.top.getByRole('button', { name: '收货地址' })).toBeVisible()
  await expect(app.top.getByRole('button', { name: '立即登录 登录后享受更多特权' })).toBeEnabled()
  await expect(app.top.getByRole('group', { name: '我的钱包' })).toHaveText('0 余额0 红包0 优惠券0 积分')
  await expect(page).toHaveURL(/minecenter$/)
})

test('a member sees the wallet’s counters; coming back brings the new figures', async ({ page, app }) => {
  await app.signIn()
  await app.dropNext('client/member/my_center')
  await app.open('/pages/minecenter/minecenter')
  await expect(app.top.getByRole('button', { name: '立即登录' })).toBeEnabled()
  const answer = await app.holdNext('client/member/my_center')
  await app.top.getByRole('button', { name: '重新加载' }).tap()
  await expect(app.top.getByText('立即登录')).toBeHidden()
  answer()
  await expect(app.top.getByRole('button', { name: '林小满' })).toBeDisabled()
  await expect(app.top.getByRole('group', { name: '我的钱包' })).toHaveText(
    '20.00 余额3 红包2 优惠券860 积分',
  )

  await app.top.getByRole('button', { name: '收货地址' }).tap()
  await expect(page).toHaveURL(/useraddress$/)
  book(members()[0], 'balance', 5000, '')
  await page.goBack()
  await expect(app.top.getByRole('button', { name: '70.00 余额' })).toBeVisible()
})

test('the entries lead to the pages of the wallet that nothing else opens', async ({ page, app }) => {
  await app.signIn()
  await app.open('/pages/minecenter/minecenter')
  const ways = { 好友的邀请: /newhongbao\?pid=2$/, 新人礼包: /newComer$/ }
  for (const [name, address] of Object.entries(ways)) {
    await app.top.getByRole('button', { name }).tap()
    await expect(page).toHaveURL(address)
    await page.goBack()
  }
})

test('a web page that an entry opens has the entry’s name, until a reload', async ({ page, app }) => {
  const link = 'https://site.test/?a=%41&b'
  await page.route('https://site.test/**', site => site.fulfill({ body: site.request().url() }))
  const customModule = [[{ type: 'other', title: '积分 & 规则', link }]]
  await app.answerNext('client/member/my_center', { error: 0, data: { site: { customModule } } })
  await app.open('/pages/minecenter/minecenter')
  await app.top.getByRole('button', { name: '积分 & 规则' }).tap()
  await expect(app.top.getByRole('heading')).toHaveText('积分 & 规则')
  await expect(page.frameLocator('iframe').locator('body')).toHaveText(link)
  await page.reload()
  await expect(app.top.getByRole('heading')).toHaveText('site.test')
})
