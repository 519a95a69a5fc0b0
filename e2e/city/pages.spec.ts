// Opens every page five times: with the city, with the same answers in other forms, with a server that does not answer
// yet, with one that refuses all, and with none.
import { members, openSession, sessions } from '../../demo/members'
import { resetCity } from '../../demo/protocol/state'
import { expect, test } from '../setup/test'
import { blemishesOn } from './blemishes'
import { lineTo, type Server } from './line'
import { freshPhone, routeOf, textOf, visits, type Path } from './visits'

// Pixels cost time, and none are looked at.
test.use({ deviceScaleFactor: 1 })

for (const path of Object.keys(visits) as Path[]) {
  test(path, async ({ page, app }) => {
    const { failing, isQuiet } = visits[path]
    const text = textOf(page, path)
    const retry = app.top.getByRole('button', { name: '重新加载' }).first()
    const line = await lineTo(page)
    const { balance, points, gold } = members()[0]

    const token = openSession(members()[0])
    await page.addInitScript(freshPhone(token))

    async function startWith(server: Server) {
      Object.assign(line, { server, asked: [] })
      // A page that is leaving by itself in that very moment takes the browser elsewhere.
      await expect(() => page.goto(`?${server}#${routeOf(path)}`)).toPass()
      await expect(app.top).toBeVisible()
    }

    /**
     * All that a screen reader would read out, but for times, drawn codes and the ticker, whose line depends on the moment.
     * Asked again, it finds a carousel's next slide.
     */
    async function words() {
      await page.clock.fastForward(1000)
      return (await app.top.ariaSnapshot()).replace(/\d+(?=[分秒])|\d+(:\d\d)+|\d{8}|.*(下了单|入驻)/g, '…')
    }

    async function expectSound(when: string) {
      await line.rest()
      await expect.poll(() => blemishesOn(page), when).toEqual([])
      expect(line.unknown, `what the city does not know, ${when}`).toEqual([])
    }

    async function expectRetryToWork(server: Server) {
      await expect(page, server).toHaveURL(new RegExp(path))
      await expect(retry, server).toBeVisible()
      await expect(text, server).toBeHidden()

      const failed = line.asked.splice(0)
      line.server = 'working'
      await retry.tap()
      await expect(text, `after the server was ${server}`).toBeVisible()
      await expect(retry).toBeHidden()
      const forgotten = () => failed.filter(endpoint => !line.asked.includes(endpoint))
      await expect.poll(forgotten, 'one tap asks again for all that has failed').toEqual([])
    }

    await startWith('working')
    await expect(text).toBeVisible()
    await expectSound('with the city')
    await expect(text).toBeVisible()
    await expect(retry).toBeHidden()
    expect(members()[0], 'opening it spends nothing').toMatchObject({ balance, points, gold })
    expect(line.asked.length === 0, 'it asks nothing').toBe(failing === 'asks nothing')
    if (failing === 'asks nothing') return

    const before = await words()
    // What the city has given or counted at the first visit it has yet to give.
    resetCity()
    sessions().set(token, members()[0])
    await startWith('other')
    await expect(text).toBeVisible()
    await expectSound('with answers in other forms')
    const message = 'it says the same, whatever form the answers have'
    await expect.poll(words, { message, intervals: [30] }).toBe(before)

    await startWith('silent')
    await page.clock.fastForward(1000)
    await expect(page.getByRole('status').last(), 'it says that it is loading').toBeVisible({
      visible: !isQuiet,
    })
    await expect(app.top, 'it does not say that there is nothing').not.toContainText(/暂无|没有|饿/)

    for (const server of ['refusing', 'absent'] as const) {
      const way = typeof failing === 'object' ? failing[server] : failing
      await startWith(server)
      await expectSound(`the server is ${server}`)

      if (way === 'leaves') await expect(page, server).not.toHaveURL(new RegExp(path))
      else if (way === 'does without') await expect(text, server).toBeVisible()
      else await expectRetryToWork(server)
    }
  })
}
