// For journeys that end in an order: the shortest way through the checkout.
import type { Page } from '@playwright/test'
import { orders } from '../../demo/orders/orders'
import { expect, type App } from './test'

const DISH = { product_id: '10001', sku_id: '10001-0', num: 1, price: '32.00', oldprice: '32.00' }

/** Orders one dish, which comes to 31.00 with its 3.00 delivery. Screen and city must agree on `amount`. */
export async function checkOutDinner(page: Page, app: App, amount: string, choose = async () => {}) {
  await page.evaluate(cart => (localStorage.WmECart = cart), JSON.stringify({ 1: { [DISH.sku_id]: DISH } }))
  await app.open('/waimai/pages/order/tjorder?shop_id=1')
  await choose()
  await expect(app.top.getByLabel('应付金额')).toHaveText(`¥${amount}`)
  await app.top.getByRole('button', { name: '立即下单' }).tap()
  await expect(page).toHaveURL(/payment\/pay\?/)
  expect((orders().at(-1)!.bill.total / 100).toFixed(2)).toBe(amount)
}
