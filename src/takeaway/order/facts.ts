// The two blocks of plain facts at the end of an order's page.
import { count, isOn, text } from '@/service/loose'
import { format_time } from '@/service/time'
import { isPickUp, type WaimaiOrder } from './records'

export interface Facts {
  heading: string
  /** By label. */
  rows: Record<string, string>
}

const FULL_TIME = 'Y-m-d H:i:s'
/**
 * Looked up by the text of pei_type, so 0 and '0' find the same entry. A value without an entry
 * gets the errand wording in deliveryFacts.
 */
const CARRIERS: Record<string, string> = { 0: '商家送', 1: '平台送' }

/**
 * The status must be above 0: -1 and 0 give no code, 1 and 8 do.
 */
export const hasPickUpCode = (order: WaimaiOrder) => isPickUp(order) && count(order.order_status) > 0

/**
 * A pei_time of 0 formats to something falsy, and || then puts in the wording for "at once".
 * Without a code the spread adds no row, so the label does not appear with an empty value.
 */
const pickUpFacts = (order: WaimaiOrder): Facts => ({
  heading: '自提信息',
  rows: {
    自提时间: format_time(FULL_TIME, order.pei_time) || '立即自提',
    自提地址: text(order.waimai?.addr),
    配送方式: '用户自提',
    ...(hasPickUpCode(order) && { 自提码: text(order.spend_number) }),
  },
})

/**
 * The no-break space keeps the name and the phone number from being parted at that point; the
 * address starts after a line break.
 */
const deliveryFacts = (order: WaimaiOrder): Facts => ({
  heading: '配送信息',
  rows: {
    送达时间: format_time(FULL_TIME, order.pei_time) || '尽快送达',
    收货地址: `${text(order.contact)}\u00a0${text(order.mobile)}\n${text(order.addr)}`,
    配送方式: CARRIERS[text(order.pei_type)] ?? '代购',
  },
})

/**
 * The delivery or pick-up block comes first, the order's own block second. A missing online_pay
 * reads as cash on delivery.
 */
export const factsOf = (order: WaimaiOrder): Facts[] => [
  isPickUp(order) ? pickUpFacts(order) : deliveryFacts(order),
  {
    heading: '订单信息',
    rows: {
      订单号: text(order.order_id),
      支付方式: isOn(order.online_pay) ? '在线支付' : '货到付款',
      下单时间: format_time(FULL_TIME, order.dateline),
      订单备注: text(order.intro),
    },
  },
]
