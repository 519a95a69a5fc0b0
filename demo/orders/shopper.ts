// For tests: a member who orders and pays.
import type { Endpoint } from '../../src/service/endpoints'
import { city } from '../city'
import { members, openSession } from '../members'
import { ask } from '../protocol/ask'
import { orders } from './orders'

export const askAs = (uid: number, endpoint: Endpoint, data = {}) =>
  ask(endpoint, data, { token: openSession(members()[uid - 1]!) })

/** One dish at 32.00, to member 1's home. With 1.00 packing, 5.00 off and 3.00 delivery it comes to 31.00. */
export const DINNER = { shop_id: 1, products: '10001:0:1&', addr_id: 1 }

export async function order(choices = {}, uid = 1) {
  const { data, message } = await askAs(uid, 'client/waimai/order/create', { ...DINNER, ...choices })
  const placed = orders().find(({ order_id }) => String(order_id) === data.order_id)
  if (!placed) throw new Error(message)
  return placed
}

/** Pays in the payment app what a pay answer asks for. */
export const payInApp = async (answer: { data: unknown }) =>
  (await city.request('/demo/payment-app', { method: 'POST', body: JSON.stringify(answer.data) })).json()
