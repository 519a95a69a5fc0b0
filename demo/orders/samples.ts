// The orders that member 1 starts with, one of each kind. They hold no stock and no red packet.
import { sampleAddresses } from '../addresses'
import { members } from '../members'
import { picture } from '../pictures/address'
import { now } from '../protocol/state'
import { cartLines } from '../stores/cart'
import { sampleStores } from '../stores/sample/stores'
import { findStore } from '../stores/stores'
import { billOf } from './bill'
import type { Order } from './records'
import { rider } from './riders'

export const SAMPLE_ORDERS = {
  unpaid: 1001,
  delivering: 1002,
  pickUp: 1003,
  finished: 1004,
  refundRefused: 1005,
  reviewed: 1006,
  cancelled: 1007,
}

const ACCEPTED = ['订单已提交', '订单已支付', '商家已接单']
const ON_THE_ROAD = [...ACCEPTED, '骑手已接单', '骑手已取货，正在配送']

interface Sketch extends Partial<Order> {
  order_id: number
  stage: Order['stage']
  shop_id: number
  cart: string
  minutesAgo: number
  /** The log's entries, four minutes apart. */
  steps: string[]
}

function sample({ shop_id, cart, minutesAgo, steps, pickUp = false, ...told }: Sketch): Order {
  const store = findStore(shop_id)
  const dateline = now() - minutesAgo * 60
  // From the menu as it was at the start: what has sold out since must not undo an earlier order.
  const menu = sampleStores().find(({ id }) => id === shop_id)!
  const lines = cartLines(menu, cart)
  const basket = { member: members()[0], store, lines, addOns: [], pickUp, cashOnDelivery: false }
  const bill = billOf(basket)
  if (told.stage !== 'cancelled') store.customers.add(basket.member.uid)
  return {
    ...basket,
    address: pickUp ? undefined : sampleAddresses()[0],
    bill,
    note: '',
    wantedAt: 0,
    dateline,
    deadline: dateline + 15 * 60,
    paid: steps.includes('订单已支付'),
    fromBalance: 0,
    log: steps.map((log, step) => ({ log, dateline: dateline + step * 4 * 60 })),
    ...told,
  }
}

export const sampleOrders = (): Order[] => [
  sample({
    order_id: SAMPLE_ORDERS.unpaid,
    stage: 'unpaid',
    shop_id: 1,
    cart: '10001:0:1&,10017:0:2&',
    minutesAgo: 0,
    steps: ['订单已提交'],
  }),
  sample({
    order_id: SAMPLE_ORDERS.delivering,
    stage: 'delivering',
    shop_id: 4,
    cart: '40002:0:1&,40003:400032:1&,40008:0:1&',
    note: '到了放门口，不用敲门',
    rider,
    minutesAgo: 20,
    steps: ON_THE_ROAD,
  }),
  sample({
    order_id: SAMPLE_ORDERS.pickUp,
    stage: 'preparing',
    shop_id: 1,
    cart: '10014:100142:1&-辣度_微辣-香菜_不要香菜,10006:0:1&',
    pickUp: true,
    minutesAgo: 10,
    steps: ACCEPTED,
  }),
  sample({
    order_id: SAMPLE_ORDERS.finished,
    stage: 'finished',
    shop_id: 1,
    cart: '10002:100022:1&-辣度_中辣,10009:0:1&-口味_咸口,10017:0:2&',
    rider,
    fromBalance: 1000,
    minutesAgo: 26 * 60,
    steps: [...ON_THE_ROAD, '订单已完成'],
  }),
  sample({
    order_id: SAMPLE_ORDERS.refundRefused,
    stage: 'preparing',
    shop_id: 5,
    cart: '50001:500012:1&-做法_水煮,50004:0:1&',
    // He has not set out.
    rider: { ...rider, lng: 0, lat: 0 },
    refund: {
      state: 'refused',
      photos: [],
      steps: [
        { title: '商家拒绝退款', log: '饺子已经下锅', dateline: now() - 2 * 60 },
        { title: '已申请退款', log: '点错了，想重新下单', dateline: now() - 6 * 60 },
      ],
    },
    minutesAgo: 18,
    steps: [...ACCEPTED, '已申请退款', '商家拒绝退款：饺子已经下锅'],
  }),
  sample({
    order_id: SAMPLE_ORDERS.reviewed,
    stage: 'finished',
    shop_id: 6,
    cart: '60003:0:1&,60004:0:1&',
    rider,
    review: {
      comment_id: 51_006,
      nickname: members()[0].nickname,
      face: members()[0].face,
      time: now() - 70 * 3600,
      score: 5,
      deliveryScore: 4,
      minutes: 20,
      content: '桂花香很足，拿铁到手还是热的，下次还点。',
      photos: [picture('teacup-without-handle'), picture('hot-beverage')],
      verdicts: { 60003: 1, 60004: 1 },
      reply: { text: '谢谢喜欢！桂花是今年新采的，欢迎常来。', time: now() - 68 * 3600 },
    },
    minutesAgo: 71 * 60,
    steps: [...ON_THE_ROAD, '订单已完成'],
  }),
  sample({
    order_id: SAMPLE_ORDERS.cancelled,
    stage: 'cancelled',
    shop_id: 5,
    cart: '50001:500012:2&-做法_水煮',
    minutesAgo: 9 * 24 * 60,
    steps: ['订单已提交', '订单已取消'],
  }),
]
