import { expect, test, vi } from 'vitest'
import { createApp } from 'vue'
import { createPage, pageKey } from '@/kit/page/page'
import { paymentHbPackage, paymentPeicard } from './calls'
import PurchaseCashier from './PurchaseCashier.vue'

vi.mock('./calls')

test('a red-packet package is paid for as such', async () => {
  vi.useFakeTimers()
  const page = createPage({ route: '', path: '', query: {}, settings: { page: PurchaseCashier } })
  const order = { from: 'hbpackage', package_id: 1, card_id: 2, amount: '12.00' }
  const root = document.createElement('div')
  createApp(PurchaseCashier, { order }).provide(pageKey, page).mount(root)
  root.querySelector<HTMLElement>('.method:last-child')!.click()
  await vi.advanceTimersByTimeAsync(1000)
  root.querySelector<HTMLElement>('.main-button')!.click()
  await vi.advanceTimersByTimeAsync(0)
  expect(paymentHbPackage).toHaveBeenCalledExactlyOnceWith({ code: 'wxpay', package_id: 1 })
  expect(paymentPeicard).not.toHaveBeenCalled()
})
