// The server takes today's price. While a page asks for it again, what stands there may be yesterday's.
import { button, buttonWith } from '../setup/buttons'
import { expect, test } from '../setup/test'

const CARD = '/pages/integralactivity/peicar?id=2'
const LOTTERY = '/pages/integralactivity/luckydraw'
const PINNING = '/lifes/pages/posttie/zhiding?life_id=20'

for (const [route, load, field, price, name, spend] of [
  [CARD, 'client/member/jifen/exchange', 'integral', '500', '兑换', 'client/member/jifen/changeCard'],
  [LOTTERY, 'client/member/jifen/lottery', 'integral', '20', '抽奖', 'client/member/jifen/draw'],
  [PINNING, 'life/life/stick', 'stick_gold', '8', '置顶', 'life/life/restick'],
] as const) {
  test(`back at "${name}", nothing is spent before today’s price stands there`, async ({ page, app }) => {
    const cheaper = async (answer: string) => answer.replace(new RegExp(`("${field}":"?)${price}\\b`), '$13')
    await page.route(
      url => url.searchParams.get('API') === load,
      async route => route.fulfill({ body: await cheaper(await (await route.fetch()).text()) }),
      { times: 1 },
    )
    await app.signIn()
    await app.open(route)
    if (route === PINNING) await app.top.getByRole('radio', { name: '3 金币' }).tap()
    const spender = name === '抽奖' ? buttonWith(app, name).first() : button(app, name)
    await expect(spender).toBeEnabled()

    const release = await app.holdNext(load)
    await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
    await spender.tap({ force: true })
    release()
    await expect(app.top).toContainText(price)
    await spender.tap({ force: true })
    expect(app.sent(spend)).toEqual([])
    await spender.tap()
    await expect.poll(() => app.sent(spend)).toHaveLength(1)
  })
}
