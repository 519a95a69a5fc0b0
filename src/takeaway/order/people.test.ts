/*
 * Checks who is put on the map, offered for a call and open to complaint as rider, store and stage
 * change. One full order is the base, and most cases override just the fields they are about.
 */
import { expect, test } from 'vitest'
import { canComplain, complaintEntries, isOnTheRoad, mapPosition, phoneEntries } from './people'

/**
 * Rider and store have different coordinates, so a position tells whose it is. The store's phone
 * holds & and #, which would break the query of the complaint route if they were not encoded.
 */
const order = {
  order_id: 7,
  staff_id: '5',
  staff: { staff_id: 5, mobile: '139', lng: 1, lat: 2 },
  waimai: { shop_id: 9, phone: '0500&1#2', lng: 3, lat: 4 },
  kefu_phone: '96000',
}
const labels = (entries: { label: string }[]) => entries.map(entry => entry.label)

test('with a rider', () => {
  expect(mapPosition(order)).toEqual({ lng: 1, lat: 2 })
  expect(phoneEntries(order)).toEqual([
    { label: '联系骑手', phone: '139' },
    { label: '联系商家', phone: '0500&1#2' },
    { label: '联系客服', phone: '96000' },
  ])
  expect(complaintEntries(order).map(entry => entry.route)).toEqual([
    '/waimai/pages/order/complaint?order_id=7&shop_id=9&phone=0500%261%232&is_who=2',
    '/waimai/pages/order/complaint?order_id=7&staff_id=5&phone=139&is_who=1',
  ])
})

test('without a rider there is the store, and without a store still the customer service', () => {
  // The staff record stays in place with its number and coordinates: a staff_id of '0' alone must
  // be enough to leave the rider out everywhere.
  const riderless = { ...order, staff_id: '0', order_status: 2 }
  expect(mapPosition(riderless)).toEqual({ lng: 3, lat: 4 })
  expect(isOnTheRoad(riderless)).toBe(false)
  expect(labels(phoneEntries(riderless))).toEqual(['联系商家', '联系客服'])
  expect(labels(complaintEntries(riderless))).toEqual(['投诉商家'])

  expect(mapPosition({ order_id: 7 })).toBeUndefined()
  expect(labels(phoneEntries({ order_id: 7 }))).toEqual(['联系客服'])
})

test('what depends on the stage', () => {
  // The stage and the complaint are spread after the base order and so replace its values. The
  // base has a rider, without whom isOnTheRoad would hold at no stage.
  const stagesWhere = (holds: typeof canComplain, complaint = 0) =>
    ['-1', '0', '1', '2', '3', '4'].filter(order_status => holds({ ...order, order_status, complaint }))
  expect(stagesWhere(isOnTheRoad)).toEqual(['2', '3'])
  expect(stagesWhere(canComplain)).toEqual(['1', '2', '3', '4'])
  expect(stagesWhere(canComplain, 1)).toEqual([])
})
