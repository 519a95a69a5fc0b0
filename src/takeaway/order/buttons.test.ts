/*
 * Checks which buttons an order gets from its flags, in what sequence, and which id each route
 * carries.
 */
import { expect, test } from 'vitest'
import { orderButtons } from './buttons'

/**
 * The ids differ, so a route built from the wrong one shows in its text.
 */
const order = { order_id: 7, comment_id: 8, shop_id: 9, pei_type: 1 }
/**
 * The keys stand in another sequence than the expected buttons, so the result cannot owe its order
 * to this object.
 */
const ALL = {
  pay: 1,
  again: 1,
  canel: 1,
  confirm: 1,
  refund_detail: 1,
  payback: 1,
  cui: 1,
  see: 1,
  comment: 1,
}

test('the buttons have a fixed order, and each page gets its own id', () => {
  expect(orderButtons({ ...order, show_btn: ALL }).map(({ label, route }) => [label, route])).toEqual([
    ['去评价', '/waimai/pages/order/evaluate?order_id=7'],
    ['查看评价', '/waimai/pages/order/myEvaluation?comment_id=8'],
    ['催单', undefined],
    ['申请退款', '/waimai/pages/order/orderrefund?order_id=7'],
    ['退款详情', '/waimai/pages/order/tkprogress?order_id=7'],
    ['确认送达', undefined],
    ['取消订单', undefined],
    ['再来一单', '/waimai/pages/shop/shop?shop_id=9'],
    ['去支付', undefined],
  ])
})

// Only a flag that isOn accepts shows its button: the text '1' does, while '0' and the number 2 do
// not.
test.each([
  ['no flags', {}, []],
  ['flags as texts', { show_btn: { pay: '1', canel: '0', again: 2 } }, ['去支付']],
  ['self pick-up', { show_btn: { confirm: 1 }, pei_type: '3' }, ['确认自提']],
])('%s', (_, told, labels) => {
  expect(orderButtons({ ...order, ...told }).map(button => button.label)).toEqual(labels)
})
