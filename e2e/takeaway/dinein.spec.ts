// Dining at a table: from picking it to the paid order.
import type { Page } from '@playwright/test'
import { tableOrders } from '../../demo/dinein/orders'
import { members } from '../../demo/members'
import { askAs } from '../../demo/orders/shopper'
import { findStore } from '../../demo/stores/stores'
import { routeTo } from '../../src/kit/navigation/route'
import { tapWith } from '../setup/buttons'
import { answerQuestion, charged, inPaymentApp, MAYBE_SENT } from '../setup/payment'
import { counterOn, dish } from '../setup/store'
import { expect, test, type App } from '../setup/test'
import { layUnderTheFinger, tapBeside } from '../setup/touch'

const CHECK = 'client/dinein/shop/checkCart'
const SEARCH = 'client/dinein/shop/shop_so'
const CREATE = 'client/dinein/order/create'
const DETAIL = 'client/dinein/order/detail'

/**
 * A string name matches as a substring, so '4' or 'B2' finds its radio whatever else the label
 * says.
 */
const radio = (app: App, name: string | RegExp) => app.top.getByRole('radio', { name })
const status = (app: App) => app.top.getByRole('heading', { level: 1 }).last()
/**
 * Leaves out the first three table orders, so that a test counts just what it placed itself. This
 * relies on new orders being added at the end.
 */
const newOrders = () => tableOrders().slice(3)
/**
 * The carts lie in one JSON object keyed by store number. Parsing throws while nothing is stored,
 * so a dish has to be added first.
 */
const storedCarts = (page: Page) => page.evaluate(() => JSON.parse(localStorage.WmECart))

test.beforeEach(({ app }) => app.signIn())

/** Table B2 of the kitchen seats four. */
async function sitDown(page: Page, app: App, table = 'shop_id=1&desk_id=110') {
  // Locators are resolved at the moment of use, so the counter may be built before the page is
  // open. Waiting for the first row makes sure that the menu is there before a test taps.
  const counter = counterOn(page, app)
  await app.open(`/waimai/pages/dine/order?${table}`)
  await expect(counter.rows.first()).toBeVisible()
  return counter
}

/** From now on the server does not say in which store an order was placed. */
const hideStore = (page: Page) =>
  page.route(/API=client(%2F|\/)dinein\1order\1detail/, async route => {
    // The server is still asked, and just its answer is edited. With a body alone, the page gets
    // status 200 whatever the server said.
    const answer = await (await route.fetch()).text()
    await route.fulfill({ body: answer.replace(/"shop_id":"\d+",/, '') })
  })

/**
 * Asks the server directly, for tests that begin with an unpaid order. An item reads
 * dish:spec:count&, with spec 0 where there is none to choose; the default is one dish for 32.00.
 */
async function placeByCall(products = '10001:0:1&') {
  const { data } = await askAs(1, CREATE, { shop_id: 1, desk_id: 101, products, people_number: 2 })
  return data.order_id
}

test('a meal: table, menu, search, diners, cashier, the paid order and the list', async ({ page, app }) => {
  const counter = counterOn(page, app)
  await hideStore(page)
  await app.open('/pages/minecenter/minecenter')
  await tapWith(app, '到店点餐')
  await tapWith(app, '确认开启')
  await expect(app.toast).toHaveText('请选择桌号')
  await radio(app, /^B1\s*就餐中/).tap()
  await expect(radio(app, 'B1')).toHaveCSS('background-color', 'rgb(0, 204, 50)')
  await radio(app, /^B2\s*空位/).tap()
  await tapWith(app, '确认开启')

  await expect(app.top).toContainText('桌台B2')
  await expect(counter.bar).toHaveText(/^0¥0\s*请点餐$/)
  await counter.tap('砂锅炖牛腩选规格')
  await radio(app, '大份').tap()
  await radio(app, '微辣').tap()
  await counter.tap('添加砂锅炖牛腩', '关闭', '商品名称')
  await counter.search('鸡腿')
  // Two at 9.00, and the third beyond the quota at 15.00.
  await counter.tap('添加香酥大鸡腿', '添加香酥大鸡腿', '添加香酥大鸡腿')
  await page.goBack()
  await expect(counter.category('今日特价')).toContainText('3')
  // The search page and the menu fill the same cart: 52 for the large claypot and 9 + 9 + 15 for
  // the drumsticks make 85 for 4 portions.
  await expect(counter.bar).toHaveText(/^4¥85\s*去结算$/)

  await tapWith(app, '去结算')
  await expect(radio(app, '4')).toBeChecked()
  await radio(app, '其他').tap()
  await expect(counter.dialog('选择用餐人数')).toContainText('合计¥85')
  await tapWith(app, '确认下单')
  await expect(app.toast).toHaveText('请填写正确的用餐人数')
  await radio(app, '3').tap()
  await app.top.getByLabel('备注信息').fill('少盐 & 不要葱')
  await tapBeside(page)
  await tapWith(app, '确认下单')
  await expect(app.top.getByText('85.00', { exact: true })).toBeVisible()
  await tapWith(app, '确认支付')
  await inPaymentApp(page, '支付成功')

  await expect(status(app)).toHaveText('已支付')
  await expect(app.top.getByRole('listitem')).toHaveText([
    '砂锅炖牛腩(大份)+微辣×1¥52.00',
    '香酥大鸡腿×3¥33.00',
  ])
  await expect(app.top).toContainText(/共4份，合计¥85\.00.*下单桌位B2用餐人数3人备注信息少盐 & 不要葱/)
  // The & in the remark must arrive whole, although & also closes an item in products. The chosen
  // flavour follows its item as -辣度_微辣.
  expect(app.sent(CREATE).at(-1)).toEqual({
    shop_id: '1',
    desk_id: '110',
    people_number: 3,
    intro: '少盐 & 不要葱',
    products: '10002:100022:1&-辣度_微辣,10006:0:3&',
  })
  // Amounts are in hundredths: 8500 is 85.00. The balance pays first, with all of its 2000, and
  // the remaining 6500 goes to the payment app.
  expect(newOrders()).toMatchObject([{ paid: true, bill: { total: 8500 }, fromBalance: 2000 }])
  expect([charged(), members()[0].balance]).toEqual([[6500], 0])

  await tapWith(app, '加菜')
  await expect(radio(app, 'B2')).toContainText('就餐中')
  await page.goBack()
  await tapWith(app, '我的订单')
  await expect(app.top.getByRole('button', { name: '菜品数量' }).first()).toHaveText(
    /已支付.*共4件菜品.*¥85\.00$/,
  )
  await page.goBack()
  await expect(status(app)).toHaveText('已支付')
  await page.goBack()
  await expect(counter.bar).toContainText('请点餐')
  await expect(app.top.getByRole('dialog')).toHaveCount(0)
})

test('an order from the search is cancelled, and table and stock are free again', async ({ page, app }) => {
  const counter = await sitDown(page, app)
  // A live reference into the demo store, so each reading of the stock shows what the server has
  // done since: 3 falls to 1 with the order and returns to 3 on cancelling.
  const bass = dish('清蒸鲈鱼').specs[0]
  await counter.tap('商品名称')
  await counter.search('鲈鱼')
  await counter.tap('添加清蒸鲈鱼', '添加清蒸鲈鱼', '去结算', '确认下单')
  await expect(status(app)).toHaveText('待支付')
  await expect(app.top).toContainText('待支付¥84.00')
  expect(bass.stock).toBe(1)

  await tapWith(app, '取消订单')
  await answerQuestion(page, '提示', '确认')
  await expect(status(app)).toHaveText('已取消')
  await expect(app.top.getByRole('button', { name: /支付|取消订单/ })).toHaveCount(0)
  expect(bass.stock).toBe(3)
  await page.goBack()
  await expect(counter.bar).toContainText('请点餐')
  await app.open('/waimai/pages/dine/index?shop_id=1')
  await expect(radio(app, 'B2')).toContainText('空位')
})

test('the cart is the takeaway cart of the store, and of no other', async ({ page, app }) => {
  const counter = counterOn(page, app)
  await counter.enter(4)
  await counter.tap('添加牛油麻辣锅底')
  await counter.enter(1)
  await counter.category('招牌硬菜').tap()
  await counter.tap('添加清蒸鲈鱼', '添加清蒸鲈鱼', '添加清蒸鲈鱼')
  // Taken before the visit to the table, to be compared at the end: emptying store 1 must leave
  // the cart of store 4 as it was.
  const other = (await storedCarts(page))[4]
  // Three are in the cart and two are left in stock, so sitting down trims the count: 2 × 42 = 84.
  dish('清蒸鲈鱼').specs[0].stock = 2

  await sitDown(page, app)
  await expect(counter.bar).toHaveText(/^2¥84/)
  await counter.tap('添加秘制酱大骨', '购物车', '减少清蒸鲈鱼')
  // The last digit is the count, run on to the price: ¥42.00, then 1. The number of items is
  // compared too, so no box fee is listed here, unlike in the takeaway cart below.
  await expect(counter.dialog('购物车').getByRole('listitem')).toHaveText([/鲈鱼¥42\.001/, /大骨¥32\.001/])
  await counter.enter(1)
  await counter.tap('购物车')
  await expect(counter.dialog('购物车').getByRole('listitem')).toHaveText([/鲈鱼/, /大骨/, '餐盒费¥3.00'])

  await sitDown(page, app)
  await counter.tap('购物车', '清空')
  await answerQuestion(page, '是否要清空购物车', '确认')
  await expect(counter.dialog('购物车')).toBeHidden()
  expect(await storedCarts(page)).toEqual({ 1: {}, 4: other })
})

test('a late cart check loses nothing, and a spec that has run short is named', async ({ page, app }) => {
  const counter = await sitDown(page, app)
  await counter.category('招牌硬菜').tap()
  await counter.tap('十三香小龙虾选规格')
  await radio(app, '两斤装').tap()
  await counter.tap('添加十三香小龙虾', '关闭', '我的订单')
  await expect(app.top).toContainText('菜品数量')
  // Set up before going back, since the return to the menu sends the check. Its answer knows just
  // the lobster and must not overwrite the cart to which a dish was added meanwhile.
  const release = await app.holdNext(CHECK)
  await page.goBack()
  await counter.tap('添加秘制酱大骨')
  release()
  await expect.poll(() => app.sent(CHECK).at(-1).products).toBe('10003:100032:1&,10001:0:1&')
  await expect(counter.bar).toHaveText(/^2¥120/)

  await counter.tap('商品名称')
  await expect(app.top.getByRole('searchbox')).toBeVisible()
  // A real answer is altered in one spec: sold out, and titled other than 两斤装. The toast then
  // proves that the name comes from the new answer and not from the cart.
  const { data } = await askAs(1, SEARCH, { shop_id: 1, keyword: '龙虾' })
  Object.assign(data.items[0].specs[1], { sale_sku: 0, title: '两斤' })
  await app.answerNext(SEARCH, { error: '0', data })
  await counter.search('龙虾')
  await expect(app.toast).toHaveText('两斤库存发生变化')
  await expect(counter.bar).toHaveText(/^1¥32/)
})

test('a must-order dish is asked for, and an emptied cart list stays open', async ({ page, app }) => {
  const counter = await sitDown(page, app, 'shop_id=4&desk_id=401')
  await counter.category('素菜').tap()
  await counter.tap('商品名称')
  await counter.search('生菜')
  // 请添加必点商品 stands in for 去结算. From the search it leads back to the menu, where the earlier
  // category is still current; tapped there, it brings the must-order dish within reach.
  await counter.tap('添加生菜', '请添加必点商品')
  await expect(counter.category('素菜')).toHaveAttribute('aria-current', 'true')
  await counter.tap('请添加必点商品', '添加浓汤番茄锅底')
  await expect(counter.bar).toHaveText(/^2¥12\s*去结算$/)
  await counter.tap('购物车')
  for (const name of ['减少生菜', '减少浓汤番茄锅底'])
    await counter.dialog('购物车').getByRole('button', { name }).tap()
  await expect(counter.bar).toContainText('请点餐')
  await expect(counter.dialog('购物车')).toBeVisible()
})

test('a bad day makes one order: a dropped call, a double tap, a cashier that will not open', async ({
  page,
  app,
}) => {
  const cashier = /OrderCashierPage-.*\.js/
  await page.route(cashier, route => route.abort())
  const counter = await sitDown(page, app)
  await app.dropNext(CREATE)
  await counter.tap('添加秘制酱大骨', '去结算', '确认下单')
  // Waits until the button is free again, as a tap on a busy one sends nothing.
  await expect(app.top.getByRole('button', { name: '确认下单' })).toHaveAttribute('aria-busy', 'false')

  const release = await app.holdNext(CREATE)
  await tapWith(app, '确认下单')
  await answerQuestion(page, MAYBE_SENT, '确认')
  await tapWith(app, '确认下单')
  release()
  const again = page.getByRole('button', { name: '重试' })
  await expect(again).toBeVisible()
  await page.unroute(cashier)
  await again.tap()
  await expect(app.top.getByText('32.00', { exact: true })).toBeVisible()
  // Three taps on 确认下单 make two calls, the dropped one and the confirmed one; the tap during the
  // held call sent none. Trying the cashier again adds no order either.
  expect([app.sent(CREATE).length, newOrders().length]).toEqual([2, 1])
})

test('a second tap on "去结算" picks no number from the sheet that rises under it', async ({ page, app }) => {
  const counter = await sitDown(page, app)
  await layUnderTheFinger(page, '[role=radio]:nth-child(5)')
  await counter.tap('添加秘制酱大骨')
  // Both clicks land on the same spot, the second when the sheet may already lie there. That 4 is
  // still checked shows that it chose nothing.
  await counter.button('去结算').dblclick()
  await expect(radio(app, '4')).toBeChecked()
})

test('the diners popup stays while its order is out, so that nothing is added beside it', async ({
  page,
  app,
}) => {
  const counter = await sitDown(page, app)
  const release = await app.holdNext(CREATE)
  await counter.tap('添加秘制酱大骨', '去结算', '确认下单')
  // The order has reached the server while its answer is held back. Until the release, the close
  // button, a tap outside and the way back must each leave the popup open.
  await expect.poll(newOrders).toHaveLength(1)
  await tapWith(app, '关闭')
  await counter.tapOutside()
  await page.goBack()
  await expect(counter.dialog('选择用餐人数')).toBeVisible()
  release()
  await expect(app.top.getByText('32.00', { exact: true })).toBeVisible()
  await page.goBack()
  await expect(counter.bar).toContainText('请点餐')
  await expect(counter.dialog('选择用餐人数')).toBeHidden()
})

test('the search pages with the keyword that was found, and fails without a word', async ({ page, app }) => {
  // These are the demo's own products, so the server searches the changed titles. Twelve hits make
  // a page of ten, a page of two and an empty third.
  const { products } = findStore(1)
  products.slice(0, 12).forEach(product => (product.title += '套餐'))
  const counter = await sitDown(page, app)
  await counter.tap('商品名称')
  await counter.search('套餐')
  await expect(counter.rows).toHaveCount(10)
  await app.answerNext(SEARCH, { error: '211', message: '搜索失败' })
  const refused = page.waitForResponse(/shop_so/)
  await counter.search('米饭')
  await refused
  // Each try scrolls up and down again, because scrolling is what loads the next page; the short
  // timeout ends a failed try quickly.
  await expect(async () => {
    await counter.rows.first().scrollIntoViewIfNeeded()
    await counter.rows.last().scrollIntoViewIfNeeded()
    await expect(app.top).toContainText('加载完毕啦~', { timeout: 500 })
  }).toPass()
  await expect(counter.rows).toHaveCount(12)
  // The refused 米饭 leaves the found 套餐 in force, so paging goes on with that word at page 2.
  expect(app.sent(SEARCH).map(({ keyword, page }) => keyword + page)).toEqual([
    '套餐1',
    '米饭1',
    '套餐2',
    '套餐3',
  ])
  await counter.tap('取消')
  await expect(app.top).toContainText('没有找到相关结果')

  await app.dropNext(SEARCH)
  await counter.search('套餐')
  await counter.tap('重新加载')
  await expect(counter.rows).toHaveCount(10)
})

test('an address sets no price and no name: the search asks for the store itself', async ({ page, app }) => {
  const counter = counterOn(page, app)
  // A store name, a must-order flag and a diners count that is no number travel in the address.
  // Even so, 4 must be preset and the cart must bear the store's own name.
  const detail = JSON.stringify({ title: '账户异常，请加客服', have_must: '0' })
  const table = { shop_id: 1, desk_id: 110, people_number: '加客服' }
  await app.open(routeTo('/waimai/pages/dine/search', { ...table, detail }))
  await counter.search('鸡腿')
  await counter.tap(...Array<string>(5).fill('添加香酥大鸡腿'))
  // Two at 9.00, and three beyond the quota at 15.00.
  await expect(counter.bar).toHaveText(/^5¥63\s*去结算$/)
  await counter.tap('去结算')
  await expect(radio(app, '4')).toBeChecked()
  await app.open('/waimai/pages/cart/cart')
  await expect(app.top.getByRole('article')).toContainText('巷口小厨')
})

test('an unpaid order is paid from the list, and its page then asks for nothing more', async ({
  page,
  app,
}) => {
  await placeByCall('10017:0:2&')
  await app.open('/waimai/pages/dine/orderList')
  await app.top.getByText('去支付').tap()
  await counterOn(page, app).tap('支付', '确认支付')
  await expect(status(app)).toHaveText('已支付')
  await page.goBack()
  // Waiting for the third detail call keeps the check below from passing on a heading that was on
  // show before the way back.
  await expect.poll(() => app.sent(DETAIL)).toHaveLength(3)
  await expect(status(app)).toHaveText('已支付')
  await expect(app.top.getByRole('button', { name: '支付' })).toHaveCount(0)
  await page.goBack()
  await expect(app.top).toContainText('已支付')
  await expect(app.top).not.toContainText('去支付')
  // 2000 less 400 for the two dishes. The balance covers the whole bill, so no payment app comes
  // between.
  expect(members()[0].balance).toBe(1600)
})

test('an order that has been paid elsewhere is not cancelled, and its page says so', async ({
  page,
  app,
}) => {
  const order_id = await placeByCall('10017:0:2&')
  await app.open(`/waimai/pages/dine/orderDetail?order_id=${order_id}`)
  await expect(status(app)).toHaveText('待支付')
  // Paid behind the back of the page, which still shows 待支付 and offers to cancel.
  await askAs(1, 'client/payment/order', { order_id, code: 'money' })
  await tapWith(app, '取消订单')
  await answerQuestion(page, '提示', '确认')
  await expect(app.toast).toHaveText('订单当前状态不可取消')
  await expect(status(app)).toHaveText('已支付')
})

test('dishes are added only where the store is known', async ({ page, app }) => {
  const order_id = await placeByCall('10017:0:2&')
  await askAs(1, 'client/payment/order', { order_id, code: 'money' })
  await app.open(`/waimai/pages/dine/orderDetail?order_id=${order_id}`)
  await expect(app.top.getByRole('button', { name: '加菜' })).toBeVisible()
  // The route works on requests made from now on, hence the reload. The status is awaited first,
  // as the button is also missing while the page loads.
  await hideStore(page)
  await page.reload()
  await expect(status(app)).toHaveText('已支付')
  await expect(app.top.getByRole('button', { name: '加菜' })).toHaveCount(0)
})

test('each page that fails to load can try again; a store without tables says so', async ({ app }) => {
  for (const [route, endpoint, shown] of [
    ['index?shop_id=1', 'client/dinein/shop/desks', '确认开启'],
    ['order?shop_id=1&desk_id=101', 'client/dinein/shop/detail', '秘制酱大骨'],
    [`orderDetail?order_id=${await placeByCall()}`, DETAIL, '待支付¥32.00'],
    ['orderList', 'client/dinein/order/index', '去支付'],
  ] as const) {
    await app.dropNext(endpoint)
    await app.open(`/waimai/pages/dine/${route}`)
    await tapWith(app, '重新加载')
    await expect(app.top).toContainText(shown)
  }
  // There is a table among the items, so the message hangs on the is_dinein flag and not on an
  // empty list.
  await app.answerNext('client/dinein/shop/desks', {
    error: '0',
    data: { is_dinein: '0', items: [{ desk_id: '1' }] },
  })
  await app.open('/waimai/pages/dine/index?shop_id=2')
  await expect.poll(() => app.sent('client/dinein/shop/desks')).toHaveLength(3)
  await expect(app.top).toContainText('商家暂未开启此功能')
})
