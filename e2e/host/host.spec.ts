// With a host whose own screens cover the page.
import { members, openSession } from '../../demo/members'
import { order, payInApp } from '../../demo/orders/shopper'
import { routeTo } from '../../src/kit/navigation/route'
import { button } from '../setup/buttons'
import { coveringHost } from '../setup/host'
import { answerQuestion } from '../setup/payment'
import { expect, test } from '../setup/test'

const MEMBERS_PAGES = [
  '/waimai/pages/order/orderdetails?order_id=1001',
  '/lifes/pages/message/message',
  '/lifes/pages/message/CommentReply',
  '/lifes/pages/message/Praise',
  '/lifes/pages/message/Chat?uid=2',
  '/pages/minepack/balance',
  '/pages/integralactivity/luckydraw',
  '/pages/payment/pay?order_id=1001',
  '/pages/order/orderlist',
]

for (const route of MEMBERS_PAGES) {
  test(`a declined sign-in does not come back by itself: ${route}`, async ({ page, app }) => {
    await page.clock.install()
    await page.addInitScript(() => (localStorage.cuntoken ??= 'ended'))
    const host = await coveringHost(page)
    await app.open(route)
    await page.clock.runFor(5000)
    const { id } = await host.opens('AppLogin')
    await host.close()
    await host.answer(id, 'error', '登录已取消')
    await expect(app.toast).toHaveText('登录已取消')
    await page.clock.runFor(130_000)
    expect(host.times('AppLogin')).toBe(1)
    expect(await page.evaluate('localStorage.cuntoken')).toBeUndefined()
  })
}
