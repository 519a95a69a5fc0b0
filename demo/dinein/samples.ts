// The meals that member 1 has had. They are over, and hold neither table nor stock.
import { members } from '../members'
import { daysAgo } from '../protocol/state'
import { cartLines } from '../stores/cart'
import { sampleStores } from '../stores/sample/stores'
import { desksOf } from './desks'
import { billFor, type TableOrder } from './records'

export const FIRST_ID = 900_001

type Meal = [days: number, shop_id: number, desk: string, diners: number, cart: string, note?: string]

const CANCELLED: Meal = [9.2, 1, 'A3', 2, '10010:0:1&,10017:0:2&']
const MEALS: Meal[] = [
  [
    16.9,
    1,
    'B2',
    4,
    '10001:0:1&,10002:100022:1&-辣度_微辣,10012:0:1&,10017:0:4&',
    '有小朋友，请加一把儿童椅',
  ],
  CANCELLED,
  [2.1, 4, '吧台6', 1, '40002:0:1&,40003:400031:1&,40004:0:1&'],
]

export function sampleTableOrders() {
  // The menus as they were at the start: what has sold out since must not undo an earlier meal.
  const menus = sampleStores()
  return MEALS.map((meal, at): TableOrder => {
    const [days, shop_id, deskTitle, diners, cart, note = ''] = meal
    const store = menus.find(({ id }) => id === shop_id)!
    const lines = cartLines(store, cart)
    const paid = meal !== CANCELLED
    return {
      store,
      lines,
      diners,
      note,
      paid,
      order_id: FIRST_ID + at,
      member: members()[0],
      desk: desksOf(store).find(({ title }) => title === deskTitle)!,
      stage: paid ? 'finished' : 'cancelled',
      bill: billFor(lines),
      fromBalance: 0,
      dateline: daysAgo(days),
    }
  })
}
