import { members } from '../../demo/members'
import { givePackage, packageOffer } from '../../demo/wallet/packages'
import { tapWith } from '../setup/buttons'
import { checkOutDinner } from '../setup/dinner'
import { expect, test, type App } from '../setup/test'

const CENTRE = '/pages/minecenter/minecenter'
const MY_CARDS = '/pages/hbtaocan/distributionvip'

const rows = (app: App) => app.top.getByRole('article')

test('a card bought at the cashier lowers the next delivery fee, and its page says so', async ({
  page,
  app,
}) => {
  test.slow()
  await app.signIn()
  await app.open(CENTRE)
  await tapWith(app, '配送会员卡')
  await tapWith(app, '去支付')
  await expect(app.toast).toHaveText('请选择配送会员卡')
  await app.top.getByRole('radio', { name: '配送季卡' }).tap()
  await app.top.getByRole('radio', { name: '配送月卡' }).tap()
  await expect(app.top.locator('footer')).toContainText('¥10.00')
  await tapWith(app, '去支付')
  await expect(page).toHaveURL(/payTwo/)
  expect(decodeURIComponent(page.url())).toContain(
    'order={"card_id":"1","amount":"10.00","title":"配送月卡","from":"peicard"}&',
  )
  await expect(app.top).toContainText('余额支付（¥20）')
  await tapWith(app, '确认支付')
  await expect(app.top).toContainText('生效中', { timeout: 15_000 })
  await expect(app.top).toContainText('已为你节省0.00元')
  expect(members()[0].balance).toBe(10_00)

  await checkOutDinner(page, app, '29.00')
  await app.open(MY_CARDS)
  await expect(app.top).toContainText('已为你节省2.00元')
  await expect(rows(app)).toHaveText([/配送费减免.*2\.00元/])
})

test('a price that has risen meanwhile is the one that stands at the cashier', async ({ page, app }) => {
  const onSale = (amount: string) => ({
    error: '0',
    data: { items: [{ card_id: '1', amount, title: '配送月卡' }] },
  })
  await app.signIn()
  await app.answerNext('client/member/peicard/peicard', onSale('6.00'))
  await app.open('/pages/hbtaocan/payvipcard')
  await app.top.getByRole('radio').tap()
  await tapWith(app, '去支付')
  await expect(app.top).toContainText('6.00配送月卡')

  const release = await app.holdNext('client/member/peicard/peicard')
  await page.goBack()
  await expect(app.top.getByRole('button', { name: '去支付' })).toBeDisabled()
  release()
  await expect(app.top.locator('footer')).toContainText('¥10.00')
  await expect(app.top.getByRole('radio', { name: '配送月卡' })).toBeChecked()
  await tapWith(app, '去支付')
  await expect(app.top).toContainText('10.00配送月卡')
})

test('a refused first page of savings says nothing and is asked again', async ({ app }) => {
  await app.signIn(members()[1])
  await app.answerNext('client/member/peicard/cardlogs', { error: '211', message: '系统繁忙' })
  await app.open(MY_CARDS)
  await expect(app.top).toContainText('没能加载出来')
  expect(await app.toast.count()).toBe(0)
  await tapWith(app, '重新加载')
  await expect(rows(app)).toHaveCount(4)
  expect(app.sent('client/member/peicard/cardlogs')).toEqual([{ page: 1 }, { page: 1 }])
})

test('the package shows its price while on sale, and each packet’s use once held', async ({ page, app }) => {
  const labels = app.top.getByText(/去使用|已使用|立即购买|未购买|可再次购买/)
  await app.signIn()
  await app.open(CENTRE)
  await tapWith(app, '红包套餐')
  await expect(labels).toHaveText(['未购买', '立即购买 ¥12.00'])
  await page.goBack()

  givePackage(members()[0], packageOffer, 7)
  await tapWith(app, '红包套餐')
  await expect(labels).toHaveText([/:\d\d 可再次购买/, '已使用', '去使用', '去使用', '去使用'])
  await tapWith(app, '购买记录')
  await expect(rows(app)).toHaveText(Array(3).fill(/5\.00元红包x4个[\d-]{10}\s*¥12\.00/))
  await page.goBack()
  await expect(labels).toHaveCount(5)
  await page.goBack()

  await app.answerNext('client/member/hongbaopackage/index', {
    error: '0',
    data: { hongbaos: [{ title: '红包甲', order_id: 0 }] },
  })
  await tapWith(app, '红包套餐')
  await expect(app.top).toContainText('红包甲')
  await expect(labels).toHaveText(['未购买'])
})

test('an empty history gets its end line only past the bottom', async ({ page, app }) => {
  await app.signIn(members()[1])
  await app.open('/pages/hbtaocan/historytc')
  await expect(app.top).toHaveText('暂无数据')
  await app.top.getByText('暂无数据').hover()
  await page.mouse.wheel(0, 500)
  await expect(app.top).toHaveText('暂无数据加载完毕啦~')
})
