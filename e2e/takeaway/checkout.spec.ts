/*
 * Takes the checkout from a stored cart to a finished order and compares what the screen shows
 * with what the demo city has recorded. The opening request brings the form and its first price,
 * later choices are priced by previews, and the create request makes the order. Most cases disturb
 * that path: answers come late, get lost or are refused, the member or the address changes, or the
 * page is left and shown again. The rule behind them is that nothing is ordered at a price or to
 * an address that the screen does not show at that moment. The city's state is shared with the
 * test, which changes fees, addresses and sessions in place.
 */
import type { Page } from '@playwright/test'
import { addresses } from '../../demo/addresses'
import { members, openSession, sessions } from '../../demo/members'
import { orders } from '../../demo/orders/orders'
import type { Member } from '../../demo/protocol/member'
import { findStore } from '../../demo/stores/stores'
import { SETTLING } from '../../src/kit/page/timers'
import type { Endpoint } from '../../src/service/endpoints'
import { buttonWith, tapWith } from '../setup/buttons'
import { coveringHost } from '../setup/host'
import { answerQuestion, MAYBE_SENT, OTHER_MEMBER } from '../setup/payment'
import { signInByCode } from '../setup/sms'
import { counterOn } from '../setup/store'
import { expect, test, type App } from '../setup/test'
import { lookFirst } from '../setup/touch'

const OPENING = 'client/waimai/order/order'
const PREVIEW = 'client/waimai/order/preinfo'
const CREATE = 'client/waimai/order/create'

/** With one dish in the cart: 32.00, 1.00 packing, 5.00 off and 3.00 delivery. */
async function openCheckout(page: Page, app: App, { query = '', member = members()[0], num = 1 } = {}) {
  const line = { product_id: '10001', sku_id: '10001-0', num, price: '32.00', oldprice: '32.00' }
  await app.signIn(member)
  // The script runs again on every load, so it fills the cart only where none is stored. With a
  // plain assignment, a reload after an order would bring the ordered goods back.
  await page.addInitScript(
    cart => (localStorage.WmECart ??= cart),
    JSON.stringify({ 1: { '10001-0': line } }),
  )
  await app.open(`/waimai/pages/order/tjorder?shop_id=1${query}`)
}

const total = (app: App) => app.top.getByLabel('应付金额')
const sheet = (app: App) => app.top.getByRole('dialog')
const addOn = (app: App, name: string) => app.top.getByRole('listitem').filter({ hasText: name })
const tick = (app: App, name: string) => app.top.getByRole('checkbox', { name }).tap()
const storedCart = (page: Page) => page.evaluate(() => JSON.parse(localStorage.WmECart)[1])

async function closeWith(app: App, name: string) {
  await sheet(app).getByRole('button', { name, exact: true }).tap()
  // Waiting until the sheet is gone keeps the next lookup of a dialog from finding the one that is
  // closing.
  await expect(sheet(app)).toHaveCount(0)
}

async function pickVoucher(app: App, row: RegExp, title: string) {
  await tapWith(app, row)
  await sheet(app).getByRole('radio', { name: title }).tap()
  // A checked locator that matches two rows would fail here, so this also proves that a single
  // voucher is chosen.
  await expect(sheet(app).getByRole('radio', { checked: true })).toHaveText(
    new RegExp(`${title}有效期至：\\d{4}-\\d\\d-\\d\\d ?(全天)?可用`),
  )
  await closeWith(app, '确认')
}

/** The city's next answer, with some fields of its `data` changed. */
const changeNext = (page: Page, endpoint: Endpoint, changes: object) =>
  page.route(
    url => url.searchParams.get('API') === endpoint,
    async route => {
      // The request really reaches the city, so its state moves on as usual. Just the named fields
      // of the answer are replaced, and the others, such as an amount, stay as the city sent them.
      const answer = await (await route.fetch()).json()
      await route.fulfill({ json: { ...answer, data: { ...answer.data, ...changes } } })
    },
    { times: 1 },
  )

/** Lets a held answer through, and waits until the page has had it. */
async function deliver(page: Page, release: () => void) {
  // The wait has to start before the release, or a quick answer could finish unnoticed. Any POST
  // that finishes will do, so no other should be under way.
  const finished = page.waitForEvent('requestfinished', request => request.method() === 'POST')
  release()
  await finished
  // A finished request does not mean that the page has drawn it. One frame and one timer later the
  // answer has had its chance to change the screen, which matters where a test expects no change.
  await page.evaluate(() => new Promise(drawn => requestAnimationFrame(() => setTimeout(drawn))))
}

/** The screen shows this total, one order is made, and the city charges the same for it. */
async function order(
  page: Page,
  app: App,
  amount: string,
  press = () => tapWith(app, '立即下单'),
  next = 'payment/pay',
) {
  // The orders are counted before the tap so that the ones made by it can be cut out afterwards.
  // Comparing that slice with a list of one amount proves both the number of orders and the price:
  // a bill of 2880 has to match '28.80', and a second order would make the list too long.
  const before = orders().length
  await expect(total(app)).toHaveText(`¥${amount}`)
  await press()
  await expect(page).toHaveURL(new RegExp(`${next}\\?`))
  const made = orders().slice(before)
  expect(made.map(({ bill }) => (bill.total / 100).toFixed(2))).toEqual([amount])
  expect(page.url()).toMatch(new RegExp(`\\?order_id=${made[0]!.order_id}\\b`))
  return made[0]!
}

test('whoever registers on the way to the checkout has the newcomer’s red packets there', async ({
  page,
  app,
}) => {
  await openCheckout(page, app)
  sessions().clear()
  await page.reload()
  const release = await app.holdNext('client/member/hongbao/getNewHongbao')
  await signInByCode(page, '13900002222')
  // The answer is late, and the sheet is closed before it has come.
  await expect.poll(() => app.sent('client/member/hongbao/getNewHongbao')).toHaveLength(1)
  await page.getByRole('dialog', { name: '登录' }).getByRole('button', { name: '关闭' }).tap()
  await expect(app.top).toContainText('3个红包可用')
  release()
})

test('a rich order keeps every choice across a change of address', async ({ page, app }) => {
  await openCheckout(page, app)
  await expect(buttonWith(app, '3栋502室')).toBeVisible()
  await tapWith(app, '2个红包可用')
  await expect(sheet(app).getByRole('radio', { name: '聚餐大红包' })).toBeDisabled()
  await closeWith(app, '确认')
  await pickVoucher(app, /^红包/, '新人专享红包')
  await pickVoucher(app, /^优惠券/, '进店有礼')
  await tapWith(app, '换购冰镇酸梅汤')
  await lookFirst(page)
  await tapWith(app, '添加冰镇酸梅汤')
  await tapWith(app, '送达时间')
  await tapWith(app, '明天')
  await closeWith(app, '11:30')
  await tapWith(app, '口味、偏好等要求')
  // The ampersand has to survive the trip to the city, where it could be taken for a separator
  // between fields. The text is 8 characters long with its two spaces, as the counter says.
  await sheet(app).getByRole('textbox').fill('少油 & 不要葱')
  await expect(sheet(app)).toContainText('8/200字')
  await closeWith(app, '完成')
  await expect(total(app)).toHaveText('¥28.80')

  await tapWith(app, '3栋502室')
  await tapWith(app, /A座904室.*林小满/)
  await expect(buttonWith(app, '送达时间')).toContainText('明天11:30')
  await expect(buttonWith(app, 'A座904室')).toBeVisible()
  await expect(buttonWith(app, /^红包/)).toContainText('-￥5.00')
  await expect(addOn(app, '冰镇酸梅汤').getByText('2', { exact: true })).toBeVisible()

  const tomorrow = new Date()
  tomorrow.setDate(tomorrow.getDate() + 1)
  expect(await order(page, app, '28.80')).toMatchObject({
    address: { addr_id: 2 },
    packet: { hongbao_id: 1 },
    coupon: { coupon_id: 1 },
    addOns: [{ count: 2 }],
    note: '少油 & 不要葱',
    wantedAt: tomorrow.setHours(11, 30, 0, 0) / 1000,
  })
  // The change of address is priced without a second opening, which would have started the form
  // afresh.
  expect(app.sent(OPENING)).toHaveLength(1)
  expect(await storedCart(page)).toEqual({})
})

test('pick-up, paid in cash, hides what no longer applies, and asks for no payment', async ({
  page,
  app,
}) => {
  await openCheckout(page, app, { query: '&is_ziti=1' })
  await expect(buttonWith(app, '自提时间')).toContainText('立即自提')
  await expect(buttonWith(app, '商家地址')).toContainText('梧桐街52号')
  await tapWith(app, '支付方式')
  await closeWith(app, '货到付款')
  await expect(buttonWith(app, /红包|优惠券|配送会员卡|购配送卡/)).toHaveCount(0)
  // Without the 3.00 for delivery, 32.00 and 1.00 less 5.00 come to 28.00. Cash leads straight to
  // the order's details, so the usual cashier address would never appear.
  const made = await order(page, app, '28.00', undefined, 'order/orderdetails')
  expect(made).toMatchObject({ pickUp: true, cashOnDelivery: true })
})

test('a card and a package are bought with the order', async ({ page, app }) => {
  await openCheckout(page, app)
  await tapWith(app, '购配送卡')
  await sheet(app).getByRole('radio', { name: '配送季卡' }).tap()
  await tick(app, '购配送卡')
  await tick(app, '购红包套餐')
  // To the 31.00 come 25.00 for the season card and 7.00 for the package, while the card takes the
  // 3.00 for delivery off: 60.00. Picking the card in the sheet asks for no price yet, so the two
  // ticks account for the two previews.
  expect(await order(page, app, '60.00')).toMatchObject({
    cardToBuy: { card_id: 2 },
    packageToBuy: { package_id: 1 },
  })
  expect(app.sent(PREVIEW)).toHaveLength(2)
})

test('what a preview no longer offers is not bought, and the price follows', async ({ page, app }) => {
  await openCheckout(page, app)
  await tick(app, '购配送卡')
  await tick(app, '购红包套餐')
  await expect(total(app)).toHaveText('¥46.00')
  // The next answer offers no package, card or add-on, although the first two are ticked and the
  // third is being added. All three must go, and the total falls from 46.00 back to the plain
  // 31.00.
  await changeNext(page, PREVIEW, { hongbaoPackage: [], cards: null, huangous: [] })
  await tapWith(app, '换购五香卤蛋')
  expect(await order(page, app, '31.00')).toMatchObject({ addOns: [] })
})

test('a packet that the opening has applied by itself is not in the price, since it is not in the order', async ({
  page,
  app,
}) => {
  // The opening claims a packet of 5.00 that nobody chose. Its 26.00 must not appear even for a
  // moment, which is why the preview is held while the screen is examined.
  await changeNext(page, OPENING, { hongbao_id: '1', hongbao_amount: '5.00', amount: '26.00' })
  const release = await app.holdNext(PREVIEW)
  await openCheckout(page, app)
  await expect(buttonWith(app, '3栋502室')).toBeVisible()
  await expect(app.top).not.toContainText('¥26.00')
  release()
  await order(page, app, '31.00')
})

test('a member’s own card is used from the start', async ({ page, app }) => {
  await openCheckout(page, app, { member: members()[1] })
  await tapWith(app, '配送会员卡 -￥2.00')
  await expect(sheet(app).getByRole('radio', { checked: true })).toContainText('配送月卡')
  await closeWith(app, '不使用')
  // The member's card is still on the order after the sheet was closed with 不使用, and takes 2.00
  // off the 31.00.
  expect(await order(page, app, '29.00')).toMatchObject({ card: { cid: 1 } })
})

test('whoever has a card can tick another only once it has been chosen', async ({ page, app }) => {
  await openCheckout(page, app, { member: members()[1] })
  // The one checkbox here is not for a card. A card's checkbox comes up after another card has
  // been picked in the sheet, and the total is then 31.00 and 25.00 less 3.00, without a further
  // 2.00 for the old card.
  await expect(app.top.getByRole('checkbox')).toHaveText(['¥12.00'])
  await tapWith(app, '购配送卡 >')
  await lookFirst(page)
  await sheet(app).getByRole('radio', { name: '配送季卡' }).tap()
  await tick(app, '购配送卡 ¥25.00')
  expect(await order(page, app, '53.00')).toMatchObject({ cardToBuy: { card_id: 2 } })
})

test('a late preview does not bring back an older price', async ({ page, app }) => {
  await openCheckout(page, app)
  // The held preview knows the package but not the egg. The second one is answered first with
  // 31.00, 7.00 and 1.00, and the older answer must not undo that.
  const release = await app.holdNext(PREVIEW)
  await tick(app, '购红包套餐')
  await tapWith(app, '换购五香卤蛋')
  await expect(total(app)).toHaveText('¥39.00')
  await deliver(page, release)
  await order(page, app, '39.00')
})

test('nothing is ordered before the opening has answered, and a note typed meanwhile stays', async ({
  page,
  app,
}) => {
  const release = await app.holdNext(OPENING)
  await openCheckout(page, app, { member: members()[1] })
  await tapWith(app, '口味、偏好等要求')
  await sheet(app).getByRole('textbox').fill('少油')
  await closeWith(app, '完成')
  // Waiting this long rules out that the tap is ignored merely for coming too soon. What has to
  // stop it is the opening that has not answered, and the tap must not be remembered and carried
  // out later either.
  await page.waitForTimeout(SETTLING)
  await buttonWith(app, '立即下单').tap({ force: true })
  // Whoever left for an address now would leave without the member's own card and the store's way to pay.
  await expect(app.top.getByRole('tab', { name: '外卖配送' })).toBeDisabled()
  await expect(buttonWith(app, /地址/)).toBeDisabled()
  await deliver(page, release)
  expect(app.sent(CREATE)).toEqual([])
  expect(await order(page, app, '29.00')).toMatchObject({ card: { cid: 1 }, note: '少油' })
})

/**
 * Three ways in which a price can fail to come: the city says no, no answer arrives, or something
 * arrives that is not the city's answer. The checkout has to treat them alike.
 */
const failures: Record<string, (app: App) => Promise<unknown>> = {
  refused: app => app.answerNext(PREVIEW, { error: '211', message: '商家忙碌中' }),
  lost: app => app.dropNext(PREVIEW),
  'answered by a gateway': app => app.loseNext(PREVIEW, '<h1>Bad Gateway</h1>'),
}
for (const [how, fail] of Object.entries(failures))
  test(`no order is made at an old price: a preview that is late, then ${how}`, async ({ page, app }) => {
    await openCheckout(page, app)
    await expect(total(app)).toHaveText('¥31.00')
    await page.waitForTimeout(SETTLING)
    const release = await app.holdNext(PREVIEW)
    await tick(app, '购红包套餐')
    await buttonWith(app, '立即下单').tap({ force: true })
    // The old price disappears as soon as a new one has been asked for, not when it arrives.
    // Otherwise the forced tap above would order at 31.00 with the package already ticked.
    await expect(app.top.getByText('¥31.00')).toHaveCount(0)
    await deliver(page, release)
    await expect(total(app)).toHaveText('¥38.00')

    await fail(app)
    await tick(app, '购配送卡')
    await expect(buttonWith(app, '点击重新加载')).toBeVisible()
    // The tick outlives the failure, so asking again prices the same choice: 38.00 and 10.00 for
    // the card, less 2.00 on delivery, make 46.00.
    await expect(app.top.getByRole('checkbox', { name: '购配送卡' })).toBeChecked()
    await expect(app.top.getByText('¥38.00')).toHaveCount(0)
    await buttonWith(app, '立即下单').tap({ force: true })
    expect(app.sent(CREATE)).toEqual([])
    await tapWith(app, '点击重新加载')
    await order(page, app, '46.00')
  })

test('an add-on that was refused or lost is not bought', async ({ page, app }) => {
  await openCheckout(page, app)
  await tapWith(app, '换购五香卤蛋')
  await lookFirst(page)
  // The first egg came with the tap on 换购, so four more make the five that are allowed. At 1.00
  // each they lift 31.00 to 36.00, and the sixth is refused without changing that.
  for (let more = 0; more < 4; more++) await tapWith(app, '添加五香卤蛋')
  await expect(total(app)).toHaveText('¥36.00')
  await tapWith(app, '添加五香卤蛋')
  await expect(app.toast).toHaveText('每种换购商品限购5份')

  // Unlike a ticked card or package, an add-on whose preview is lost is taken back. The last price
  // therefore still holds, and the order can go out without asking again.
  await app.dropNext(PREVIEW)
  await tapWith(app, '换购拍黄瓜')
  await expect(app.toast).toHaveText('网络请求错误')
  expect(await order(page, app, '36.00')).toMatchObject({ addOns: [{ count: 5 }] })
})

test('a lost opening and a lost preview can be asked again', async ({ page, app }) => {
  await app.dropNext(OPENING)
  await openCheckout(page, app)
  await tapWith(app, '点击重新加载')
  await expect(total(app)).toHaveText('¥31.00')

  await app.dropNext(PREVIEW)
  await tick(app, '购红包套餐')
  await tapWith(app, '点击重新加载')
  await order(page, app, '38.00')
})

for (const [event, stir] of [
  ['shown again', (page: Page) => page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))],
  ['sent', (_: Page, app: App) => tapWith(app, '立即下单')],
] as const) {
  test(`a checkout that is ${event} after midnight has new days, and names the chosen one anew`, async ({
    page,
    app,
  }) => {
    // The page's clock starts a day behind, while the city keeps the real date. What the page
    // calls the day after tomorrow is tomorrow for the city, and that day must be ordered under
    // either name.
    const yesterday = Date.now() - 86_400_000
    await page.clock.install({ time: yesterday })
    await page.route(
      /API=client%2Fwaimai%2Forder%2Forder&|API=client\/waimai\/order\/order\b/,
      async route => {
        const response = await route.fetch()
        const answer = await response.json()
        // The city answers with its own days, so the list is moved back by one: yesterday becomes
        // 今天, the real today 明天 and the real tomorrow 后天. The Swedish locale is used because it
        // writes dates as year-month-day.
        const [today, tomorrow] = answer.data.day_dates
        const date = new Date(yesterday).toLocaleDateString('sv')
        answer.data.day_dates = [
          { date, day: '今天' },
          { ...today, day: '明天' },
          { ...tomorrow, day: '后天' },
        ]
        await route.fulfill({ json: answer })
      },
    )
    await openCheckout(page, app)
    await tapWith(app, '送达时间')
    await tapWith(app, '后天')
    await closeWith(app, '11:30')
    await expect(buttonWith(app, '送达时间')).toContainText('后天11:30')

    // Setting the time fires no timers, so the page learns of the new day from the step after this
    // one. In the second case that is a tap on the order button, which must renew the days instead
    // of sending the order.
    await page.clock.setSystemTime(yesterday + 86_400_000)
    await stir(page, app)
    await expect(buttonWith(app, '送达时间')).toContainText('明天11:30')
    const tomorrow = new Date()
    tomorrow.setDate(tomorrow.getDate() + 1)
    expect(await order(page, app, '31.00')).toMatchObject({
      wantedAt: tomorrow.setHours(11, 30, 0, 0) / 1000,
    })
  })
}

test('a checkout that is shown again has the address and the fee of now, and orders nothing before', async ({
  page,
  app,
}) => {
  await openCheckout(page, app)
  await expect(total(app)).toHaveText('¥31.00')
  await page.waitForTimeout(SETTLING)
  // Address and fee change in the city while the page still shows the old ones. The fee rises by
  // 6.00, so 31.00 has to become 37.00 before an order can go out.
  addresses()[0]!.house = '5栋101室'
  findStore(1).delivery.fee += 6_00
  const release = await app.holdNext(PREVIEW)
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await buttonWith(app, '立即下单').tap({ force: true })
  await expect(app.top.getByText('¥31.00')).toHaveCount(0)
  release()
  await expect(buttonWith(app, '5栋101室')).toBeVisible()
  await order(page, app, '37.00')
  expect([app.sent(PREVIEW).length, app.sent(CREATE).length]).toEqual([1, 1])

  // Back on the checkout after the order, the screen is a record of what was ordered. It keeps its
  // total and asks for no new price.
  await page.goBack()
  await expect(app.top).toContainText('订单已提交')
  await expect(total(app)).toHaveText('¥37.00')
  expect(app.sent(PREVIEW)).toHaveLength(1)
})

test('an address whose change ends late is priced before anything is ordered to it', async ({
  page,
  app,
}) => {
  await openCheckout(page, app)
  await buttonWith(app, '梧桐里').tap()
  await app.top.getByRole('button', { name: '编辑' }).first().tap()
  // The form is filled in from an answer. Saving before that would send an empty house number.
  await expect(app.top.getByLabel('楼号-门牌号')).not.toHaveValue('')
  const release = await app.holdNext('client/member/addr/update')
  await buttonWith(app, '保存').tap()
  await expect.poll(() => app.sent('client/member/addr/update')).toHaveLength(1)
  // One step back leaves the form, the next leaves the list of addresses, and the update is still
  // unanswered.
  await page.goBack()
  await page.goBack()
  await expect(total(app)).toHaveText('¥31.00')
  await page.waitForTimeout(SETTLING)

  findStore(1).delivery.fee += 6_00
  const releasePrice = await app.holdNext(PREVIEW)
  // The update succeeds while the checkout is already on screen with a price for the old address.
  // That price is void from then on, so the tap that follows must order nothing, and the raised
  // fee shows up as 37.00.
  release()
  await expect(app.toast).toHaveText('修改成功')
  await buttonWith(app, '立即下单').tap()
  releasePrice()
  await expect(total(app)).toHaveText('¥37.00')
  expect(app.sent(CREATE)).toEqual([])
})

test('a checkout whose address has been deleted asks for another, and has a price all the same', async ({
  page,
  app,
}) => {
  await openCheckout(page, app)
  await buttonWith(app, '梧桐里').tap()
  await app.top.getByRole('button', { name: '删除' }).first().tap()
  await page.getByRole('alertdialog').getByRole('button', { name: '是' }).tap()
  await expect(app.toast).toHaveText('删除成功')
  await page.goBack()
  await expect(buttonWith(app, '您还没有设置地址')).toBeVisible()
  await expect(total(app)).toHaveText('¥31.00')
})

test('a phone that is taken out before its network is there has the price as soon as it can', async ({
  page,
  app,
  context,
}) => {
  const lost = buttonWith(app, '点击重新加载')
  const takeOut = () => page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await page.clock.install()
  await openCheckout(page, app)
  await expect(total(app)).toHaveText('¥31.00')
  await app.dropNext(PREVIEW)
  await takeOut()
  await expect(lost).toBeVisible()
  // Nobody taps here: within these two seconds the checkout asks again by itself.
  await page.clock.runFor(2000)
  await expect(total(app)).toHaveText('¥31.00')

  // Requests still under way would be cut off by going offline and could blur the count below.
  await page.waitForLoadState('networkidle')
  await context.setOffline(true)
  await takeOut()
  for (let tries = 0; tries < 5; tries++) {
    await expect(lost).toBeVisible()
    await page.clock.runFor(2000)
  }
  await expect(lost).toBeVisible()
  // Two previews belong to the first time the phone was taken out, the lost one and its repeat.
  // The other two belong to the time offline, so the five rounds of waiting do not go on asking.
  expect(app.sent(PREVIEW)).toHaveLength(4)
  // The price comes back without a tap on the reload button, because the total is expected before
  // anything is pressed.
  await context.setOffline(false)
  await order(page, app, '31.00')
})

async function signInThrough(host: Awaited<ReturnType<typeof coveringHost>>, member: Member) {
  // The app's login request has to be awaited first, since the answer is matched to it by its id.
  const { id } = await host.opens('AppLogin')
  await host.answer(id, 'success', openSession(member))
  await host.close()
}

/** The screen does not show it. */
async function writeNote(app: App, note: string) {
  await tapWith(app, '口味、偏好等要求')
  await sheet(app).getByRole('textbox').fill(note)
  await closeWith(app, '完成')
}

// The same member keeps the note, while the next one must not inherit it, as it may hold something
// private such as a door code. Picking up belongs to the checkout and stays in both cases.
for (const [who, next, note] of [
  ['the same member', 0, '门禁1234'],
  ['the next one', 1, ''],
] as const)
  test(`${who} who signs in at the order has it picked up with the note "${note}"`, async ({ page, app }) => {
    const host = await coveringHost(page)
    await openCheckout(page, app, { query: '&is_ziti=1' })
    await writeNote(app, '门禁1234')
    const made = await order(page, app, '28.00', async () => {
      // Time slots pass meanwhile. That changes no order.
      await changeNext(page, PREVIEW, { set_time_date: { set_time: [0], nomal_time: [] } })
      sessions().clear()
      await tapWith(app, '立即下单')
      await signInThrough(host, members()[next])
      await answerQuestion(page, OTHER_MEMBER, '确认')
      // The next one sees the order first.
      if (next) await tapWith(app, '立即下单')
    })
    expect(made).toMatchObject({ member: { uid: members()[next].uid }, pickUp: true, note })
  })

test('the next member who chooses an address has neither the note nor the red packet of the last', async ({
  page,
  app,
}) => {
  const host = await coveringHost(page)
  await openCheckout(page, app)
  await pickVoucher(app, /^红包/, '新人专享红包')
  await writeNote(app, '门禁1234')
  sessions().clear()
  await tapWith(app, '3栋502室')
  await signInThrough(host, members()[1])
  await tapWith(app, '12栋101室')
  // With the last member's packet the total would have been 26.00. At 31.00 neither it nor the
  // note has been carried over.
  expect(await order(page, app, '31.00')).toMatchObject({ address: { addr_id: 4 }, note: '' })
})

test('when the new address could not be priced, neither the old one nor its price is shown', async ({
  page,
  app,
}) => {
  await openCheckout(page, app)
  await tapWith(app, '3栋502室')
  await app.answerNext(PREVIEW, { error: '211', message: '商家忙碌中' })
  await tapWith(app, /A座904室.*林小满/)
  await expect(app.toast).toHaveText('商家忙碌中')
  // The new address was chosen but has no price. Showing the old address or any amount would
  // suggest an order that can no longer be made.
  await expect(app.top).not.toContainText(/3栋502室|¥/)
  await lookFirst(page)
  await tapWith(app, '支付方式')
  await expect(sheet(app)).not.toContainText('不支持')
  await closeWith(app, '取消')
  await tapWith(app, '点击重新加载')
  expect(await order(page, app, '31.00')).toMatchObject({ address: { addr_id: 2 } })
})

test('an address without a parked form is priced, and everything can be chosen then', async ({
  page,
  app,
}) => {
  // The address in the link takes the place of the opening: the form is built from a preview
  // alone, and no opening is sent.
  await openCheckout(page, app, { query: '&addr_id=2' })
  await expect(buttonWith(app, 'A座904室')).toBeEnabled()
  await expect(addOn(app, '冰镇酸梅汤')).toBeVisible()
  await tick(app, '购配送卡 ¥10')
  await order(page, app, '39.00')
  expect(app.sent(OPENING)).toEqual([])
})

test('a refused opening leads back to the store', async ({ page, app }) => {
  // A count of zero leaves no goods to send, so the opening goes out with an empty list and is
  // refused.
  await openCheckout(page, app, { num: 0 })
  await expect(page).toHaveURL(/shop\/shop\?shop_id=1$/)
  expect(app.sent(OPENING)).toMatchObject([{ products: '' }])
})

test('the button works again after a failure, and makes one order however often it is tapped', async ({
  page,
  app,
}) => {
  await openCheckout(page, app)
  await expect(total(app)).toHaveText('¥31.00')
  await app.dropNext(CREATE)
  await tapWith(app, '立即下单')
  await expect(app.toast).toHaveText('网络请求错误')
  await app.answerNext(CREATE, { error: '211', message: '商家忙碌中' })
  await tapWith(app, '立即下单')
  // The lost request may have reached the city, so a repeat could make a second order and has to
  // be confirmed first. The refusal that follows is a clear answer, and the next tap needs no
  // question.
  await answerQuestion(page, MAYBE_SENT, '确认')
  await expect(app.toast).toHaveText('商家忙碌中')
  expect(await storedCart(page)).not.toEqual({})

  const release = await app.holdNext(CREATE)
  await order(page, app, '31.00', async () => {
    await tapWith(app, '立即下单')
    await tapWith(app, '立即下单')
    release()
  })

  await page.goBack()
  await expect(buttonWith(app, '3栋502室')).toBeDisabled()
  await lookFirst(page)
  await tapWith(app, '查看订单')
  await expect(app.top).toContainText('等待支付')
  // One was lost, one refused and one answered. The double tap added no fourth.
  expect(app.sent(CREATE)).toHaveLength(3)
})

test('a checkout or a price that comes up late, under a finger that still taps, orders nothing', async ({
  page,
  app,
}) => {
  await page.clock.install()
  // With the clock standing still, the tap comes at the very moment the price appears, however
  // slow the machine is. The button takes taps once the settling time has run, and a new price
  // starts that time again.
  await page.clock.pauseAt(Date.now() + 60_000)
  await openCheckout(page, app)
  await expect(total(app)).toHaveText('¥31.00')
  await buttonWith(app, '立即下单').tap({ force: true })
  await page.clock.runFor(SETTLING)
  await tick(app, '购红包套餐')
  await expect(total(app)).toHaveText('¥38.00')
  await buttonWith(app, '立即下单').tap({ force: true })
  await page.clock.runFor(SETTLING)
  expect(app.sent(CREATE)).toEqual([])
  await tapWith(app, '立即下单')
  await expect.poll(() => app.sent(CREATE)).toHaveLength(1)
})

test('what is added while the order is out stays in the cart, and the order leaves it', async ({
  page,
  app,
}) => {
  const counter = counterOn(page, app)
  await app.signIn()
  await counter.enter(1)
  await counter.tap('添加秘制酱大骨', '去结算')
  await expect(total(app)).toHaveText('¥31.00')
  const release = await app.holdNext(CREATE)
  await counter.tap('立即下单')
  // The city has made the order although the page has not heard of it. Goods added from here on
  // belong to the next order.
  await expect.poll(() => orders().at(-1)!.bill.total).toBe(3100)
  await page.goBack()
  await counter.tap('添加秘制酱大骨', '添加清蒸鲈鱼')
  await deliver(page, release)
  await expect(app.toast).toHaveText('订单已提交')
  await counter.tap('购物车')
  // The cart held one portion of the ribs when the order went out and two when its answer came.
  // Just the ordered one is taken away, and the fish stays.
  await expect(counter.dialog('购物车').getByRole('listitem')).toHaveText([/大骨.*1$/, /鲈鱼.*1$/, /餐盒费/])
})

test('when the cashier cannot be fetched, the way on leads to the same order', async ({ page, app }) => {
  const cashier = /OrderCashierPage-.*\.js/
  // The cashier's script is loaded when it is needed, so blocking it makes the step after a
  // successful order fail. The order exists by then, and tapping to order again would be the wrong
  // way on.
  await page.route(cashier, route => route.abort())
  await openCheckout(page, app)
  await order(page, app, '31.00', async () => {
    await tapWith(app, '立即下单')
    await expect(app.toast).toHaveText('网络请求错误')
    await page.unroute(cashier)
    await lookFirst(page)
    await tapWith(app, '查看订单')
    await tapWith(app, '去支付')
  })
})

test('the sample pages mark one row and count a note', async ({ page, app }) => {
  const marked = app.top.getByRole('radio', { checked: true })
  for (const [path, name] of Object.entries({ choosehongbao: '红包', chooseyouhui: '优惠券' })) {
    await app.open(`/waimai/pages/order/${path}`)
    await expect(marked).toHaveText(`不使用${name}`)
    await lookFirst(page)
    await app.top.getByRole('radio', { name: /¥\s?10/ }).tap()
    await expect(marked).toContainText('¥10')
  }
  await app.open('/waimai/pages/order/addnotes')
  await app.top.getByRole('textbox').fill('辣'.repeat(201))
  await expect(app.top).toContainText('200/200字')
})

test('the second half of a double tap does not pay', async ({ page, app }) => {
  await page.clock.install()
  await openCheckout(page, app, { member: members()[1] })
  await expect(total(app)).toContainText('.')
  await page.clock.pauseAt(Date.now() + 60_000)
  await tapWith(app, '立即下单')
  await expect(app.top.getByRole('radio', { name: '余额支付（¥500）' })).toBeChecked()
  // The cashier opens under the finger that has just ordered. At 699 ms a tap on its button must
  // do nothing, and one millisecond later the button is enabled.
  await page.clock.runFor(699)
  await buttonWith(app, '确认支付').tap({ force: true })
  await page.clock.runFor(1)
  await expect(buttonWith(app, '确认支付')).toBeEnabled()
  expect(app.sent('client/payment/order')).toEqual([])
})

test('an error page in place of the answer makes the next tap ask, also in a new checkout', async ({
  page,
  app,
}) => {
  await openCheckout(page, app)
  await expect(total(app)).toContainText('.')
  await app.loseNext(CREATE, '<h1>Gateway Time-out</h1>')
  await tapWith(app, '立即下单')
  await expect(app.toast).toHaveText('网络请求错误')
  await app.open('/waimai/pages/order/tjorder?shop_id=1&is_ziti=0')
  // The first checkout stays in the page beneath the second. The doubt about the lost order must
  // reach the new one too, or opening the checkout again would get round the question.
  await expect(page.locator('main')).toHaveCount(2)
  await lookFirst(page)
  await tapWith(app, '立即下单')
  await answerQuestion(page, MAYBE_SENT, '取消')

  // Over the next page the question would seem to be about that.
  await app.open('/pages/index/index')
  await page.goBack()
  await tapWith(app, '立即下单')
  await expect(page.getByRole('alertdialog', { name: MAYBE_SENT })).toBeVisible()
  await page.goForward()
  await expect(page.getByRole('alertdialog')).toHaveCount(0)
  expect(app.sent(CREATE)).toHaveLength(1)
  expect(await storedCart(page)).not.toEqual({})
})

test('a checkout from before an order does not order the same goods again', async ({ page, app }) => {
  await openCheckout(page, app)
  await expect(total(app)).toContainText('.')
  await app.open('/waimai/pages/order/tjorder?shop_id=1&is_ziti=0')
  await expect(page.locator('main')).toHaveCount(2)
  await expect(total(app)).toContainText('.')
  await tapWith(app, '立即下单')
  await expect(buttonWith(app, '确认支付')).toBeVisible()
  // Two steps back pass the cashier and the second checkout and end at the first, which still
  // shows goods that have been ordered since.
  await page.evaluate(() => history.go(-2))
  await expect(page.locator('main')).toHaveCount(1)
  await lookFirst(page)
  await tapWith(app, '立即下单')
  await expect(app.toast).toHaveText('购物车已变化，请重新结算')
  expect(app.sent(CREATE)).toHaveLength(1)
})

test('nor does one that is restored with an address after the order', async ({ page, app }) => {
  await openCheckout(page, app)
  await tapWith(app, '3栋502室')
  await tapWith(app, /A座904室.*林小满/)
  await expect(buttonWith(app, '立即下单')).toBeVisible()
  await order(page, app, '31.00')
  await page.goBack()
  await expect(page).toHaveURL(/tjorder\?.*addr_id=2/)
  // The reload rebuilds the checkout from its address, and it still shows a price. The stored cart
  // has been emptied by the order, and that difference is what stops the tap.
  await page.reload()
  await expect(total(app)).toHaveText('¥31.00')
  await tapWith(app, '立即下单')
  await expect(app.toast).toHaveText('购物车已变化，请重新结算')
  expect(app.sent(CREATE)).toHaveLength(1)
})
