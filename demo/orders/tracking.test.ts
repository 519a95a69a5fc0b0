/*
 * Runs an order's page through its calls, on the fixed sample orders and on orders placed by the
 * tests themselves. The buttons in the detail answer are compared with what the matching calls
 * accept, so the page cannot offer what the server refuses. The later tests follow one order
 * through a change: receipt of cash, an edited address book, a stranger asking. The city's state
 * is shared and changed by the calls, so it is reset before each test.
 */
import { beforeEach, expect, test } from 'vitest'
import { addresses } from '../addresses'
import { resetCity } from '../protocol/state'
import { cards } from '../wallet/cards'
import { SAMPLE_ORDERS } from './samples'
import { askAs, order } from './shopper'

beforeEach(resetCity)

const detail = async (order_id: number) =>
  (await askAs(1, 'client/waimai/order/detail', { order_id })).data.detail

/**
 * Gives the names whose flag is truthy, in the answer's own key order. `toEqual` compares that
 * order too, so the expected lists depend on it.
 */
async function buttons(order_id: number) {
  const { show_btn } = await detail(order_id)
  return Object.keys(show_btn).filter(name => show_btn[name])
}

test.each([
  ['unpaid', ['pay', 'canel']],
  ['delivering', ['cui', 'confirm', 'payback']],
  ['pickUp', ['cui', 'confirm', 'payback']],
  ['finished', ['comment', 'again']],
  ['refundRefused', ['cui', 'confirm', 'refund_detail']],
] as const)('the %s sample shows %j and allows nothing else', async (kind, shown: readonly string[]) => {
  const order_id = SAMPLE_ORDERS[kind]
  expect(await buttons(order_id)).toEqual(shown)
  for (const [button, action] of [
    ['cui', 'remind'],
    ['confirm', 'confirm'],
    ['canel', 'chargeback'],
  ] as const) {
    // An accepted call changes the order, which would spoil the next round. The sample ids still
    // hold after a reset.
    resetCity()
    const { error } = await askAs(1, `client/waimai/order/${action}`, { order_id })
    expect(error === '0', action).toBe(shown.includes(button))
  }
})

test('cash on delivery is paid on receipt, and only then the card bought with it arrives', async () => {
  const { order_id } = await order({ online_pay: 0, pcard_id: 1 })
  expect(await buttons(order_id)).toEqual(['canel', 'cui', 'confirm'])
  // The city starts with one card; the one bought with this order must not be there yet.
  expect(cards()).toHaveLength(1)

  await askAs(1, 'client/waimai/order/confirm', { order_id })
  expect(await buttons(order_id)).toEqual(['comment', 'again'])
  expect(cards()).toHaveLength(2)
  const { logs } = (await askAs(1, 'client/waimai/order/status', { order_id })).data
  expect(logs.at(-1).log).toBe('订单已完成')
})

test('an order keeps its address when the address book changes', async () => {
  const { order_id } = await order()
  // Edits the stored address itself, so an order that merely pointed to it would show the new
  // house.
  addresses()[0]!.house = '9栋101室'
  expect((await detail(order_id)).addr).toContain('3栋502室')
})

test("the rider's distance is told to the order's owner alone", async () => {
  const asked = { order_id: SAMPLE_ORDERS.delivering }
  expect((await askAs(1, 'client/waimai/order/order_map', asked)).data).toBe('骑手距您453m')
  expect((await askAs(2, 'client/waimai/order/order_map', asked)).message).toBe('订单不存在')
})
