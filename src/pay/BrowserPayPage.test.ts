import { expect, test, vi } from 'vitest'
import { createApp } from 'vue'
import { settings } from '@/kit/settings'
import { pageKey, type OpenPage } from '@/kit/page/page'
import { eventHub } from '@/state/bus'
import BrowserPayPage from './BrowserPayPage.vue'
import { lmtinfpaylifeGold } from './calls'

vi.mock('./calls')

const trade = { jsApiParameters: { prepayid: 'T1' }, trade_no: 'T1', amount: '6.00' }

function open(query = {}) {
  const wxjspay = vi.fn()
  vi.stubGlobal('$wchat', { wxjspay })
  vi.stubGlobal('navigator', { userAgent: 'MicroMessenger' })
  const app = createApp(BrowserPayPage, query).provide(pageKey, {} as OpenPage)
  app.mount(document.createElement('div'))
  return { wxjspay, close: () => app.unmount() }
}

test('an event starts a payment only while the page is open', () => {
  const { wxjspay, close } = open()
  eventHub.emit('jsApiParameters', trade)
  expect(wxjspay.mock.calls[0]![0]).toBe(trade.jsApiParameters)

  sessionStorage.jsApiParameters = 'old'
  close()
  eventHub.emit('jsApiParameters', trade)
  expect([wxjspay.mock.calls.length, sessionStorage.jsApiParameters]).toEqual([1, ''])
})

test.each([
  ['a good answer', '0', 'wxpay', false, 1],
  ['a refusal', '7', 'wxpay', false, 0],
  ['the balance, which would be charged without a tap', '0', 'money', false, 0],
  ['an answer after the page has closed', '0', 'wxpay', true, 0],
])('gold coins: %s', async (_, error, code, closesEarly, payments) => {
  vi.mocked(lmtinfpaylifeGold).mockReset().mockResolvedValue({ error, message: '', data: trade })
  const { wxjspay, close } = open({ fromPay: settings.outsideOpener, code })
  expect(lmtinfpaylifeGold).toHaveBeenCalledTimes(code === 'wxpay' ? 1 : 0)
  if (closesEarly) close()
  await new Promise(resolve => setTimeout(resolve))
  expect(wxjspay).toHaveBeenCalledTimes(payments)
  if (!closesEarly) close()
})
