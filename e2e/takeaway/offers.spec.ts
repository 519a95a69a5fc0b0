import { coupons } from '../../demo/wallet/coupons'
import { routeTo } from '../../src/kit/navigation/route'
import { counterOn, dish } from '../setup/store'
import { expect, test } from '../setup/test'

const COUPONS = '/waimai/pages/shop/coupon?shop_id='

test('a promotion fills the cart of its store’s menu, without tips or a struck total', async ({
  app,
  page,
}) => {
  const { bar, button, enter, tap, tips } = counterOn(page, app)
  await app.signIn()
  await enter(1)
  await tap('添加秘制酱大骨')
  await expect(tips).toBeVisible()
  await app.top.getByRole('button', { name: '商家活动' }).first().tap()
  await expect(app.top.getByRole('heading', { level: 1 })).toHaveText('周末特惠')
  await expect(bar).toContainText('￥28.00')
  await expect(bar).not.toContainText('33.00')
  await expect(tips).toHaveCount(0)

  const { adv_id } = app.sent('client/waimai/shop/adv')[0]
  await tap('添加香酥大鸡腿')
  await expect(bar).toContainText('￥43.00')
  await button('去结算').tap()
  await expect(page).toHaveURL(/tjorder\?shop_id=1&is_ziti=0$/)
  await expect(app.top.getByText('香酥大鸡腿').first()).toBeVisible()

  // Meanwhile it has sold out: the way back loads the promotion again, and the bar follows.
  dish('香酥大鸡腿').specs[0].stock = 0
  await page.goBack()
  await expect(app.top.getByText('已售罄')).toBeVisible()
  await expect(bar).toContainText('￥28.00')
  expect(app.sent('client/waimai/shop/adv')).toEqual([1, 2].map(() => ({ shop_id: '1', adv_id })))
})

test('for must-order goods the promotion gives way to the store', async ({ app, page }) => {
  const { bar, button, dialog, tap } = counterOn(page, app)
  const own = { title: '100%好店', have_must: '1' }
  await app.answerNext('client/waimai/shop/detail', { error: 0, data: { detail: own } })
  const detail = JSON.stringify({ have_must: '0', first_youhui: '99' })
  await app.open(routeTo('/waimai/pages/shop/activity', { shop_id: 1, adv_id: 12, detail }))
  await tap('砂锅炖牛腩选规格')
  await dialog('选规格').getByRole('button', { name: /^添加/ }).tap()
  await button('关闭').tap()
  await expect(bar, 'an address takes nothing off the price').toContainText('￥38.00')
  await button('请添加必点商品').tap()
  await expect(page).toHaveURL(/shop\/shop\?shop_id=1$/)
  await expect(page.locator('main')).toHaveCount(1)
})

test('coupons are taken once, and then offered at the checkout', async ({ app, page }) => {
  const { button, enter, tap } = counterOn(page, app)
  await app.signIn()
  await enter(1)
  const before = coupons().length
  await tap('添加秘制酱大骨', '添加秘制酱大骨', '领取')
  await expect(app.top.getByRole('listitem').first()).toHaveText(
    /^¥3\[街坊券\]优惠券订单金额满35元可使用有效期至\d{4}-\d\d-\d\d$/,
  )
  await button('全部领取').dblclick({ delay: 100 })
  await expect(page).toHaveURL(/shop\/shop\?shop_id=1$/)
  expect(app.sent('client/waimai/coupon/getcoupon')).toHaveLength(1)
  await button('去结算').tap()
  await app.top.getByRole('button', { name: /^优惠券/ }).tap()
  await expect(app.top.getByRole('radio', { name: /街坊券/ })).toBeEnabled()

  await app.open(`${COUPONS}1`)
  await button('全部领取').tap()
  await expect(app.toast).toHaveText('您已经领取过了')
  expect(coupons()).toHaveLength(before + 2)
})

test('a refused list of coupons leads into the store, unless the user has left', async ({ app, page }) => {
  await app.open(`${COUPONS}5`)
  await expect(page).toHaveURL(/shop\/shop\?shop_id=5$/)

  await page.clock.install()
  await app.open('/waimai/pages/shop/map')
  await page.reload()
  await expect(app.top.getByRole('application', { name: '地图' })).toBeVisible()
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 5000)
  await app.open(`${COUPONS}5`)
  await expect(app.toast).toHaveText('商家暂无可领的优惠券')
  await page.goBack()
  await expect(app.top.getByRole('heading', { name: '示例商家' })).toBeVisible()
  await page.clock.runFor(3000)
  await expect(page).toHaveURL(/shop\/map$/)
})

test('the product page counts its reviewers and shows the server’s rate, after a refusal too', async ({
  app,
}) => {
  await app.open('/waimai/pages/product/product?product_id=9')
  await expect(app.toast).toHaveText('商品不存在或已下架')
  await expect(app.top).toContainText('0人已做评价')
  const detail = { title: '酱大骨', sales: 7, good: '12', bad: '3', good_rate: 75 }
  await app.answerNext('client/waimai/shop/product', { error: 0, data: { detail } })
  await app.top.getByRole('button', { name: /重新加载/ }).tap()
  await expect(app.top).toContainText(/月售7\s赞12.*15人已做评价好评率75%/)
})
