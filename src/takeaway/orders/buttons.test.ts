/*
 * Checks the buttons on the list's cards: the takeaway sequence, the count-down in the pay label,
 * and the separate set for errands.
 */
import { expect, test } from 'vitest'
import { errandButtons, takeawayButtons } from './buttons'

const order = { type: 'waimai', order_id: 7 } as const
/**
 * Serves both kinds of card, hence both spellings: takeaway flags say canel, errand flags say
 * cancel. A flag that a kind does not know adds no button.
 */
const ALL = {
  pay: 1,
  again: 1,
  canel: 1,
  cancel: 1,
  confirm: 1,
  payback: 1,
  refund_detail: 1,
  cui: 1,
  comment: 1,
  see: '1',
}

test('a takeaway card has its own sequence of buttons', () => {
  const buttons = takeawayButtons({ ...order, comment_id: 8, shop_id: 3, show_btn: ALL })
  // Shows what a tap leads to; the pay button has neither action nor route and comes out
  // undefined.
  expect(buttons.map(({ label, action, route }) => [label, action ?? route])).toEqual([
    ['去支付', undefined],
    ['再来一单', '/waimai/pages/shop/shop?shop_id=3'],
    ['取消订单', 'canel'],
    ['确认送达', 'confirm'],
    ['申请退款', '/waimai/pages/order/orderrefund?order_id=7'],
    ['退款详情', '/waimai/pages/order/tkprogress?order_id=7'],
    ['催单', 'cui'],
    ['去评价', '/waimai/pages/order/evaluate?order_id=7'],
    ['查看评价', '/waimai/pages/order/myEvaluation?comment_id=8'],
  ])
})

// 3700 seconds are 61 * 60 + 40, so the minutes run past 60 instead of turning into hours. At 0
// the label loses its brackets, but the button stays.
test.each([
  [3700, ['去支付(61分40秒)', '取消订单']],
  [1, ['去支付(00分01秒)', '取消订单']],
  [0, ['去支付', '取消订单']],
])('with %i seconds left to pay: %j', (secondsLeft, labels) => {
  const buttons = takeawayButtons({ ...order, show_btn: { pay: 1, canel: 1 } }, secondsLeft)
  expect(buttons.map(({ label }) => label)).toEqual(labels)
})

test.each([
  [undefined, []],
  [{ pay: '0', cui: '1' }, ['催单']],
  [ALL, ['再来一单', '评价', '确认订单', '催单', '取消订单', '立即支付']],
])('an errand with %j', (btn, labels) => {
  expect(errandButtons({ type: 'paotui', order_id: 1, btn }).map(({ label }) => label)).toEqual(labels)
})
