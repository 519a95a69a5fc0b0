import type { Page } from '@playwright/test'
import { members } from '../../demo/members'
import { orders } from '../../demo/orders/orders'
import { tips } from '../../demo/orders/riders'
import { SAMPLE_ORDERS } from '../../demo/orders/samples'
import { packetsOf } from '../../demo/wallet/packets'
import { button, tap } from '../setup/buttons'
import { answerQuestion, MAYBE_SENT } from '../setup/payment'
import { expect, test, type App } from '../setup/test'

const REVIEW = 'client/waimai/order/comment'
const REFUND = 'client/waimai/order/refund_handle'
const TIP = 'client/staff/staff/ordercreate'
const UPLOADED = expect.stringContaining('/uploads/')
const PIXEL =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8X8XwHwAFpgJ5kC0C3gAAAABJRU5ErkJggg=='

const sample = (kind: keyof typeof SAMPLE_ORDERS) =>
  orders().find(({ order_id }) => order_id === SAMPLE_ORDERS[kind])!
const openOrder = (app: App, id: number) => app.open(`/waimai/pages/order/orderdetails?order_id=${id}`)

/** The city refuses a picture named "fail.png". */
async function pick(page: Page, ...names: string[]) {
  const chooser = page.waitForEvent('filechooser')
  await tap(page, '添加图片')
  const buffer = Buffer.from(PIXEL, 'base64')
  await (await chooser).setFiles(names.map(name => ({ name, mimeType: 'image/png', buffer })))
}

/** Picks pictures, taps the send button while the first is still going up, and waits for them all. */
async function sendTooEarly(page: Page, app: App, send: string, ...names: string[]) {
  const release = await app.holdNext('magic/upload')
  await pick(page, ...names)
  await expect(app.top.getByRole('img', { name: /^图片/ })).toHaveCount(names.length)
  await tap(page, send)
  release()
  await expect(app.toast).toContainText('张上传成功')
}

test.describe('a member', () => {
  test.beforeEach(({ app }) => app.signIn())

  test('reviews an order, and finds the review on its own page and in the store', async ({ page, app }) => {
    const { order_id, bill, store } = sample('finished')
    const { points } = members()[0]
    await openOrder(app, order_id)
    await tap(page, '去评价')
    await expect(app.top).toContainText(`评价后获得${Math.floor(bill.total / 100)}积分`)
    await page.getByRole('radiogroup', { name: '商家打分' }).getByRole('radio', { name: '5星' }).tap()
    await page.getByRole('textbox').fill('很下饭，分量也足')
    await page.getByRole('button', { name: /^踩/ }).first().tap()
    await page.getByRole('button', { name: /^赞/ }).first().tap()
    await page.getByRole('button', { name: /^踩/ }).last().tap()
    await page.getByRole('radiogroup', { name: '配送服务' }).getByRole('radio', { name: '4星' }).tap()
    await sendTooEarly(page, app, '评价', 'a.png', 'fail.png', 'b.png')
    expect(app.sent(REVIEW)).toEqual([])

    await app.dropNext(REVIEW)
    await tap(page, '评价')
    await expect(app.toast).toHaveText('网络请求错误')
    await button(page, '评价').dblclick({ delay: 100 })
    await expect(page).toHaveURL(/orderdetails/)
    const sent = {
      order_id: '1004',
      is_anonymous: 0,
      score: 5,
      score_peisong: 4,
      pei_time: 10,
      content: '很下饭，分量也足',
    }
    const whole = {
      ...sent,
      10002: 1,
      10009: '',
      10017: 2,
      file: expect.stringMatching(/^http[^,]+,,http[^,]+$/),
    }
    expect(app.sent(REVIEW)).toEqual([whole, whole])
    expect(members()[0].points).toBe(points + Math.floor(bill.total / 100))

    await page.reload()
    await tap(page, '查看评价')
    await expect(app.top).toContainText(
      `很下饭，分量也足推荐：${sample('finished').lines[0]!.product.title}10分钟(`,
    )
    await expect(app.top.getByRole('img', { name: '5分' })).toBeVisible()
    await expect(app.top.getByRole('img', { name: /^图片/ })).toHaveCount(2)

    await app.open(`/waimai/pages/shop/shop?shop_id=${store.id}`)
    await app.top.getByRole('tab', { name: '评价' }).tap()
    await expect(app.top).toContainText(/林小满.*很下饭，分量也足/)
  })

  test('changes the delivery time only by confirming the wheel', async ({ page, app }) => {
    const chosen = page.getByRole('button', { name: /^\d+分钟\(/ })
    const entry = (minutes: number) => page.getByRole('dialog').getByText(`${minutes}分钟送达(`).last()
    await app.open(`/waimai/pages/order/evaluate?order_id=${SAMPLE_ORDERS.finished}`)
    for (const [turnTo, answer] of [
      [30, '确定'],
      [50, '取消'],
      [undefined, '确定'],
    ] as const) {
      await chosen.tap()
      await expect(entry(30)).toBeVisible()
      if (turnTo) await entry(turnTo).tap()
      await tap(page, answer)
      await expect(page.getByRole('dialog')).toHaveCount(0)
      await expect(chosen).toHaveText(/^30分钟\(\d\d:\d\d送达\)$/)
    }
    await page.getByRole('checkbox', { name: '匿名评价' }).tap()
    await tap(page, '评价')
    await expect.poll(() => sample('finished').review).toMatchObject({ minutes: 30, nickname: '匿名用户' })
  })

  test('is sent back from reviewing an order twice', async ({ page, app }) => {
    await openOrder(app, SAMPLE_ORDERS.finished)
    await expect(button(page, '去评价')).toBeVisible()
    sample('finished').review = sample('reviewed').review
    await tap(page, '去评价')
    await expect(app.toast).toHaveText('订单已评价')
    await expect(page).toHaveURL(/orderdetails/)
  })

  test('is led on when a review that seemed lost has arrived', async ({ page, app }) => {
    await openOrder(app, SAMPLE_ORDERS.finished)
    await tap(page, '去评价')
    await page.getByRole('radiogroup', { name: '商家打分' }).getByRole('radio', { name: '5星' }).tap()
    await app.loseNext(REVIEW)
    await tap(page, '评价')
    await expect(app.toast).toHaveText('网络请求错误')
    await tap(page, '评价')
    await expect(app.toast).toHaveText('订单已评价')
    await expect(button(page, '查看评价')).toBeVisible()
  })

  test('asks for a refund with pictures, is refused, and calls in customer service', async ({
    page,
    app,
  }) => {
    await openOrder(app, SAMPLE_ORDERS.delivering)
    await tap(page, '申请退款')
    await page.getByRole('textbox').fill('等太久了')
    await sendTooEarly(page, app, '提交', 'a.png', 'b.png', 'fail.png')
    await tap(page, '删除图片1')
    await expect(app.top).toContainText('（2/6）')
    await tap(page, '提交')
    await expect(app.toast).toHaveText('请选择退款原因')
    await page.getByRole('radio', { name: '送达时间太久' }).tap()
    await tap(page, '提交')
    await expect(page).toHaveURL(/orderdetails/)
    const request = { order_id: '1002', content: '等太久了', photo: [UPLOADED, null] }
    expect(app.sent(REFUND)).toEqual([
      { ...request, reason: '' },
      { ...request, reason: '送达时间太久' },
    ])

    await page.reload()
    await tap(page, '退款详情')
    const steps = app.top.getByRole('listitem')
    await expect(steps).toHaveText([/^商家拒绝退款\(骑手已在配送途中\)/, /^已申请退款\(送达时间太久\)/])
    await expect(app.top).toContainText(`退款金额${sample('delivering').bill.total / 100}元`)
    await tap(page, '客服介入')
    await answerQuestion(page, '确认申请客服介入吗？', '确认')
    await expect(steps.first()).toContainText('客服已介入')
    await expect(button(page, '客服介入')).toHaveCount(0)
  })

  for (const [early, kept] of [
    ['商品错发、漏发', ['商品错发、漏发']],
    ['收到商品与描述不符', []],
  ] as const) {
    test(`sends the reason that is marked, having chosen ${early} before the server's list came`, async ({
      page,
      app,
    }) => {
      const release = await app.holdNext('client/waimai/order/get_refund_reason')
      await app.open(`/waimai/pages/order/orderrefund?order_id=${SAMPLE_ORDERS.delivering}`)
      await page.getByRole('radio', { name: early }).tap()
      release()
      await expect(page.getByRole('radio')).toHaveCount(5)
      await expect(page.getByRole('radio', { checked: true })).toHaveText([...kept])
      await tap(page, '提交')
      await expect.poll(() => app.sent(REFUND)[0]?.reason).toBe(kept.join())
    })
  }

  test('gives a reason of the app’s own where the server lists none', async ({ page, app }) => {
    await app.answerNext('client/waimai/order/get_refund_reason', { error: '0', items: [] })
    await app.open(`/waimai/pages/order/orderrefund?order_id=${SAMPLE_ORDERS.delivering}`)
    await page.getByRole('radio', { name: '其他' }).tap()
    await tap(page, '提交')
    await expect.poll(() => app.sent(REFUND)[0]?.reason).toBe('其他')
  })

  for (const [entry, party, said] of [
    ['投诉配送员', { staff_id: '1' }, '投诉骑手成功'],
    ['投诉商家', { shop_id: '4' }, '投诉商家成功'],
  ] as const) {
    test(`complains by ${entry}`, async ({ page, app }) => {
      await openOrder(app, SAMPLE_ORDERS.delivering)
      await tap(page, '投诉')
      await tap(page, entry)
      await expect(app.top).toContainText(/电话\d+/)
      await expect(button(page, '发送')).toBeDisabled()
      await page.getByRole('textbox').fill('汤洒了一半')
      await expect(app.top).toContainText('5/200字')
      await sendTooEarly(page, app, '发送', 'a.png')
      await button(page, '发送').dblclick({ delay: 100 })
      await expect(app.toast).toHaveText(said)
      await expect(page).toHaveURL(/orderdetails/)
      const sent = app.sent('client/waimai/order/complaint')
      expect(sent).toEqual([{ order_id: '1002', content: '汤洒了一半', file: UPLOADED, ...party }])
    })
  }

  test('a link to a complaint gives no number to call', async ({ app }) => {
    await app.open('/waimai/pages/order/complaint?order_id=1002&shop_id=4&is_who=2&phone=13900000000')
    await expect(app.top.getByRole('textbox')).toBeVisible()
    await expect(app.top).not.toContainText('13900000000')
  })

  test('tips the rider: a number or a text is sent as it is held, and what is no amount is not', async ({
    page,
    app,
  }) => {
    await app.open('/waimai/pages/rider/home?staff_id=1')
    await expect(app.top).toContainText(/赵一帆.*8642份总计送餐.*5分\(2318人\)/)
    await tap(page, '土豪随意')
    await page.getByRole('textbox').fill('-5')
    await tap(page, '打赏')
    await expect(app.toast).toHaveText('请输入打赏金额')
    await tap(page, '关闭')

    await tap(page, '¥5.0')
    await tap(page, '增加金额')
    await expect(page.getByRole('dialog')).toContainText('向该骑手打赏6元')
    await app.loseNext(TIP)
    await tap(page, '打赏')
    await expect(app.toast).toHaveText('网络请求错误')
    await page.getByRole('textbox').fill('2.5')
    await tap(page, '打赏')
    await answerQuestion(page, MAYBE_SENT, '确认')
    await expect(app.toast).toHaveText('打赏已创建，尚未支付')
    await expect(page.getByRole('dialog')).toHaveCount(0)
    expect(tips().filter(tip => !tip.paid)).toHaveLength(2)
    expect(app.sent(TIP)).toEqual([
      { staff_id: '1', money: 6 },
      { staff_id: '1', money: '2.5' },
    ])

    await tap(page, '已有12份打赏')
    await expect(app.top.getByRole('article')).toHaveCount(12)
    await expect(app.top).not.toContainText(/林小满|已加载全部/)
    await app.top.locator('.scroll-area').evaluate(area => area.scrollTo(0, area.scrollHeight))
    await expect(app.top).toContainText('已加载全部～')
  })

  test('grabs a red packet by opening its page, once', async ({ page, app }) => {
    const release = await app.holdNext('client/member/hongbao/ordershare')
    await app.open(`/waimai/pages/red/share?order_id=${SAMPLE_ORDERS.finished}`)
    await expect(app.top).toContainText('活动规则')
    await expect(page.getByRole('textbox')).toHaveCount(0)
    release()
    await expect(app.toast).toHaveText('您抢到￥8.00红包')
    await expect(app.top).toContainText(/红包已放入账户：13800000001.*这个大红包是你的了！.*7天内/s)
    await page.reload()
    await expect(app.toast).toHaveText('您已抢过该红包了')
    expect(packetsOf(members()[0]).filter(({ title }) => title === '下单分享红包')).toHaveLength(1)
  })
})

test('a stranger grabs a red packet with a mobile number', async ({ page, app }) => {
  await app.open(`/waimai/pages/red/share?order_id=${SAMPLE_ORDERS.delivering}`)
  await tap(page, '立即领取')
  await expect(app.toast).toHaveText('手机号码格式不正确')
  await page.getByRole('textbox').fill('13800000002')
  await tap(page, '立即领取')
  await expect(app.top).toContainText(/红包已放入账户：13800000002.*只差一点点/)
  expect(app.sent('client/member/hongbao/ordershare')).toEqual([
    { order_id: '1002' },
    { order_id: '1002', mobile: '13800000002' },
  ])
})
