// The host reports an order paid, and the server hears of it later.
import { askAs, DINNER, payInApp } from '../../demo/orders/shopper'
import { members } from '../../demo/members'
import { tap } from '../setup/buttons'
import { coveringHost } from '../setup/host'
import { answerQuestion, charged } from '../setup/payment'
import { expect, test } from '../setup/test'

const AT_TABLE = { ...DINNER, desk_id: 101, people_number: 2 }

for (const [kind, endpoint, route, pay, unpaid, paid] of [
  ['takeaway', 'client/waimai/order/create', 'order/orderdetails', '去支付', '等待支付', '商家已接单'],
  ['table', 'client/dinein/order/create', 'dine/orderDetail', '支付', '待支付', '已支付'],
] as const) {
  test(`the page of a ${kind} order follows by itself, and nothing is paid twice unasked`, async ({
    page,
    app,
  }) => {
    members()[0].balance = 5000
    const { data } = await askAs(1, endpoint, AT_TABLE)
    await page.clock.install()
    await app.signIn()
    const host = await coveringHost(page)
    await app.open(`/waimai/pages/${route}?order_id=${data.order_id}`)
    const status = app.top.getByRole('heading', { level: 1 }).last()

    await tap(app, pay)
    await app.top.getByRole('radio', { name: '支付宝支付' }).tap()
    await tap(app, '确认支付')
    const { id, values } = await host.opens('onPayment')
    await host.answer(id, 'success', 'success')
    await host.close()
    await expect(app.toast).toHaveText('支付成功')
    await expect(status).toHaveText(unpaid)

    await tap(app, pay)
    await expect(app.top.getByRole('radio', { name: '余额支付（¥50）' })).toBeChecked()
    await tap(app, '确认支付')
    await answerQuestion(page, '已经支付成功，仍要再次支付吗？', '取消')
    await page.goBack()
    await expect(status).toHaveText(unpaid)

    await payInApp({ data: values[0] })
    await page.clock.runFor(30_000)
    await expect(status).toHaveText(paid)
    expect([charged().length, members()[0].balance]).toEqual([1, 5000])
  })
}
