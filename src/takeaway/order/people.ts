// The people of an order: who is on the map, who can be called, and about whom one can complain.
import { handOver } from '@/service/handOver'
import { count, isId, text } from '@/service/loose'
import type { WaimaiOrder } from './records'

const hasRider = (order: WaimaiOrder) => isId(order.staff_id)

/** The rider, or the store until one has been placed. Nothing without coordinates. */
export function mapPosition(order: WaimaiOrder) {
  const places = [hasRider(order) ? order.staff : undefined, order.waimai]
  const { lng, lat } = places.find(place => count(place?.lng)) ?? {}
  return lng && lat ? { lng, lat } : undefined
}

export const isOnTheRoad = (order: WaimaiOrder) =>
  hasRider(order) && [2, 3].includes(count(order.order_status))

export function phoneEntries(order: WaimaiOrder) {
  const { staff, waimai } = order
  return [
    ...(staff && hasRider(order) ? [{ label: '联系骑手', phone: text(staff.mobile) }] : []),
    ...(waimai ? [{ label: '联系商家', phone: text(waimai.phone) }] : []),
    { label: '联系客服', phone: text(order.kefu_phone) },
  ]
}

export const canComplain = (order: WaimaiOrder) =>
  ![-1, 0].includes(count(order.order_status)) && count(order.complaint) === 0

export function complaintEntries(order: WaimaiOrder) {
  const { order_id, staff_id, staff, waimai } = order
  const entry = (label: string, about: object) => ({
    label,
    route: handOver('/waimai/pages/order/complaint', { order_id, ...about }),
  })
  return [
    ...(waimai ? [entry('投诉商家', { shop_id: waimai.shop_id, phone: waimai.phone, is_who: 2 })] : []),
    ...(staff && hasRider(order) ? [entry('投诉配送员', { staff_id, phone: staff.mobile, is_who: 1 })] : []),
  ]
}
