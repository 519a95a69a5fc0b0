import type { Page } from '@playwright/test'
import { addresses } from '../../demo/addresses'
import { button } from '../setup/buttons'
import { expect, test, type App } from '../setup/test'
import { lookFirst } from '../setup/touch'

const BOOK = '/pages/mineaddress/useraddress'
const EDITOR = '/pages/mineaddress/editaddress'
const STORE_LIST = '/waimai/pages/order/orderaddress?shop_id=1'
const REFUSAL = { error: '1', message: '系统繁忙' }

const cards = (app: App) => app.top.getByRole('listitem')
const onCard = (app: App, text: string, name: string) =>
  cards(app).filter({ hasText: text }).getByRole('button', { name })
const question = (page: Page) => page.getByRole('alertdialog', { name: '确定删除该地址？' })
const answer = (page: Page, name: '是' | '否') => question(page).getByRole('button', { name }).tap()

async function fillIn(page: Page, app: App, place: string) {
  await app.top.getByLabel('收货人').fill('A&B #1')
  // As copied from a phone's contacts.
  await app.top.getByLabel('手机号').fill('\u202D13900000009\u202C')
  await app.top.getByLabel('楼号-门牌号').fill('2楼')
  await app.top.getByRole('button', { name: '所在地址' }).tap()
  await page.getByRole('radio', { name: place }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
}

test.beforeEach(({ app }) => app.signIn())

test('a number that is typed and corrected keeps its extension', async ({ app }) => {
  await app.open(EDITOR)
  const mobile = app.top.getByPlaceholder('手机号码')
  await mobile.pressSequentially('18412345678-1')
  await mobile.press('Backspace')
  await mobile.pressSequentially('801')
  await expect(mobile).toHaveValue('18412345678-801')
})

test('a new address is placed on the map and saved once, however often "保存" is tapped', async ({
  page,
  app,
}) => {
  await page.clock.install()
  await app.open(BOOK)
  await expect(cards(app).first()).toContainText(/梧桐里小区3栋502室家\s*林小满13800000001/)
  await button(app, '新增收货地址').tap()
  await button(app, '保存').tap()
  await expect(app.toast).toHaveText('请填写收货人')
  await expect(button(app, '删除')).toBeHidden()

  await fillIn(page, app, '市图书馆')
  await page.clock.pauseAt(Date.now() + 120_000)
  const release = await app.holdNext('client/member/addr/create')
  await button(app, '保存').tap()
  await button(app, '保存').tap()
  // What no longer goes out cannot be typed either.
  const mobile = app.top.getByPlaceholder('手机号码')
  await mobile.focus()
  await page.keyboard.type('1')
  await expect(mobile).toHaveValue('13900000009')
  release()
  await expect(app.toast).toHaveText('添加成功')
  await page.clock.runFor(1400)
  await button(app, '保存').tap()
  await page.clock.resume()

  await expect(cards(app)).toHaveCount(4)
  await expect(cards(app).last()).toContainText('文澜路12号市图书馆2楼其他')
  const place = { addr: '文澜路12号市图书馆', lng: 120.15844, lat: 30.268112 }
  expect(app.sent('client/member/addr/create').slice(1)).toEqual([
    { contact: 'A&B #1', mobile: '13900000009', house: '2楼', type: 4, ...place },
  ])
})

test('where the map knows no place by name, the spot itself can be picked', async ({ page, app }) => {
  const regeocode = { formatted_address: '青澜市东湖路', pois: [] }
  await page.route('**/geocode/regeo?*', route => route.fulfill({ json: { status: '1', regeocode } }))
  await app.open(EDITOR)
  await fillIn(page, app, '青澜市东湖路')
  await button(app, '保存').tap()
  const near = { lng: expect.closeTo(120.16, 3), lat: expect.closeTo(30.27, 3) }
  await expect
    .poll(() => app.sent('client/member/addr/create'))
    .toMatchObject([{ addr: '青澜市东湖路', ...near }])
})

test('an edit keeps what was not touched, and the fresh list opens even after going back', async ({
  page,
  app,
}) => {
  const { uid, ...before } = addresses()[1]!
  await page.clock.install()
  await app.open(BOOK)
  await onCard(app, '云杉大厦', '编辑').tap()
  await expect(app.top.getByRole('radio', { checked: true })).toHaveText('公司')
  await lookFirst(page)
  await app.top.getByRole('radio', { name: '学校' }).tap()
  await page.clock.pauseAt(Date.now() + 120_000)
  await button(app, '保存').tap()
  await expect(app.toast).toHaveText('修改成功')
  expect(app.sent('client/member/addr/update')).toEqual([
    { ...before, addr_id: '2', lng: `${before.lng}`, lat: `${before.lat}`, type: 3 },
  ])

  await page.goBack()
  await expect(cards(app).nth(1)).toContainText('学校')
  await page.clock.resume()
  await expect(page.locator('main')).toHaveCount(2)
  await expect(cards(app).nth(1)).toContainText('学校')
})

test('what is corrected while the stored address loads stands', async ({ app }) => {
  const { addr, house } = addresses()[1]!
  const release = await app.holdNext('client/member/addr/detail')
  await app.open(`${EDITOR}?addr_id=2`)
  await app.top.getByLabel('手机号').fill('13900000009')
  await app.top.getByRole('radio', { name: '学校' }).tap()
  release()
  await expect(app.top.getByLabel('楼号-门牌号')).toHaveValue(house)
  await expect(app.top.getByLabel('手机号')).toHaveValue('13900000009')
  await button(app, '保存').tap()
  await expect(app.toast).toHaveText('修改成功')
  expect(addresses()[1]).toMatchObject({ mobile: '13900000009', type: 3, addr, house })
})

test('until the stored address has come, "保存" only asks for it again', async ({ app }) => {
  await app.dropNext('client/member/addr/detail')
  await app.open(`${EDITOR}?addr_id=1`)
  await expect(app.toast).toHaveText('网络请求错误')

  await app.answerNext('client/member/addr/detail', REFUSAL)
  await button(app, '保存').tap()
  await expect(app.toast).toHaveText('系统繁忙')

  const release = await app.holdNext('client/member/addr/detail')
  await button(app, '保存').tap()
  await button(app, '保存').tap()
  release()
  await expect(app.top.getByLabel('收货人')).toHaveValue('林小满')
  expect(app.sent('client/member/addr/detail')).toHaveLength(3)
  expect(app.sent('client/member/addr/update')).toEqual([])

  await button(app, '保存').tap()
  await expect(app.toast).toHaveText('修改成功')
})

test('the delete question stays until the server has answered', async ({ page, app }) => {
  addresses().splice(1)
  await app.open(BOOK)
  await button(app, '删除').tap()
  await answer(page, '否')
  expect(app.sent('client/member/addr/delete')).toEqual([])

  await app.answerNext('client/member/addr/delete', REFUSAL)
  await button(app, '删除').tap()
  await answer(page, '是')
  await expect(app.toast).toHaveText('系统繁忙')
  await expect(question(page)).toBeHidden()

  await app.dropNext('client/member/addr/delete')
  await button(app, '删除').tap()
  await answer(page, '是')
  await expect(app.toast).toHaveText('网络请求错误')
  const releaseList = await app.holdNext('client/member/addr/index')
  await answer(page, '是')
  await expect(app.toast).toHaveText('删除成功')

  await expect(app.top).toContainText('您还没有添加地址')
  releaseList()
  await expect(button(app, '新增收货地址')).toBeHidden()
  await button(app, '+ 新增收货地址').tap()
  await expect(page).toHaveURL(`#${EDITOR}`)
})

test('the back key does not close a question whose deletion is out', async ({ page, app }) => {
  await app.open(BOOK)
  const release = await app.holdNext('client/member/addr/delete')
  await onCard(app, '云杉大厦', '删除').tap()
  await answer(page, '是')
  await page.goBack()
  await expect(question(page)).toBeVisible()
  release()
  await expect(question(page)).toBeHidden()
  await expect(cards(app)).toHaveCount(2)

  await app.loseNext('client/member/addr/delete')
  await onCard(app, '白鹭山', '删除').tap()
  await answer(page, '是')
  await expect(app.toast).toHaveText('网络请求错误')
  await answer(page, '是')
  await expect(app.toast).toHaveText('地址不存在或已删除')
  await expect(cards(app)).toHaveText([/梧桐里/])
})

test('the checkout’s list can be loaded again, and lets only an address in range through', async ({
  page,
  app,
}) => {
  await app.dropNext('client/member/addr/orderAddr')
  await app.open(STORE_LIST)
  await expect(button(app, '新增')).toBeVisible()
  await app.top.getByRole('button', { name: '重新加载' }).tap()
  await expect(cards(app).filter({ hasText: '超出配送范围' })).toHaveText([/白鹭山/])

  await app.top.getByRole('button', { name: '白鹭山' }).tap()
  await expect(app.toast).toHaveText('不在配送范围')
  await expect(page).toHaveURL(`#${STORE_LIST}`)
  await app.top.getByRole('button', { name: '云杉大厦' }).tap()
  await expect(page).toHaveURL('#/waimai/pages/order/tjorder?shop_id=1&addr_id=2')
})

test('the checkout’s editor leads back to that store’s list, and deletes without the detail', async ({
  page,
  app,
}) => {
  await app.open(STORE_LIST)
  await button(app, '新增').tap()
  await expect(page).toHaveTitle('收货地址编辑')
  await fillIn(page, app, '桂花新村')
  await button(app, '保存').tap()
  await expect(cards(app)).toHaveCount(4)
  await expect(page).toHaveURL(`#${STORE_LIST}`)

  await app.answerNext('client/member/addr/detail', REFUSAL)
  await onCard(app, '白鹭山', '编辑').tap()
  await expect(page).toHaveURL('#/waimai/pages/order/editaddress?addr_id=3&shop_id=1')
  await expect(app.toast).toHaveText('系统繁忙')
  await button(app, '删除').tap()
  await answer(page, '是')
  await expect(cards(app)).toHaveText([/梧桐里/, /云杉大厦/, /桂花新村/])
  await expect(page).toHaveURL(`#${STORE_LIST}`)
})

test('an id with "&" in it stays one value on the way through the editor', async ({ page, app }) => {
  await app.open('/waimai/pages/order/editaddress?addr_id=1&shop_id=1%26x')
  await expect(app.top.getByLabel('收货人')).toHaveValue('林小满')
  await button(app, '保存').tap()
  await expect(page).toHaveURL(`#${STORE_LIST}%26x`)
  await expect.poll(() => app.sent('client/member/addr/orderAddr')).toEqual([{ shop_id: '1&x' }])
})
