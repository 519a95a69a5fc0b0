/*
 * Checks the address book's calls against the sample addresses, of which member 1 owns 1 to 3 and
 * member 2 owns 4. The first test follows ids and delivery ranges through creating, moving and
 * deleting. The others see that bad forms, another member's address and guests are refused. The
 * city is reset before each, so the ids start afresh.
 */
import { beforeEach, expect, test } from 'vitest'
import { addresses, sampleAddresses } from './addresses'
import { at } from './map/places'
import { askAs } from './orders/shopper'
import { ask } from './protocol/ask'
import { resetCity } from './protocol/state'

beforeEach(resetCity)

const form = {
  contact: '小林',
  mobile: '13700000000',
  addr: '学府大道1号',
  house: '6舍',
  ...at(1500, 1300),
  type: 3,
}

/**
 * Shortens each row to id and flag: "3:0" is address 3, out of the store's range.
 */
async function inRange(shop_id: number) {
  const { items } = (await askAs(1, 'client/member/addr/orderAddr', { shop_id })).data
  return items.map((row: { addr_id: string; is_in: string }) => `${row.addr_id}:${row.is_in}`)
}

test('a saved address is measured against each store, and a deleted id is not given out again', async () => {
  await askAs(1, 'client/member/addr/create', form)
  // The new address gets 5, because 4 is taken by the other member.
  expect(await inRange(1)).toEqual(['1:1', '2:1', '3:0', '5:1'])
  expect(await inRange(8)).toEqual(['1:0', '2:0', '3:0', '5:1'])

  // Moves address 3 to the form's place, so it comes into store 8's range below.
  await askAs(1, 'client/member/addr/update', { ...form, addr_id: '3' })
  await askAs(1, 'client/member/addr/delete', { addr_id: '5' })
  await askAs(1, 'client/member/addr/create', form)
  expect(await inRange(8)).toEqual(['1:0', '2:0', '3:1', '6:1'])
})

test.each([
  ['create', { contact: ' ' }, '请填写收货人'],
  ['create', { mobile: '1370000' }, '手机号格式不正确'],
  ['create', { lng: '', lat: '' }, '请选择所在地址'],
  ['update', { addr_id: 1, house: '' }, '请填写楼号门牌号'],
  ['update', { addr_id: 4 }, '地址不存在或已删除'],
  ['detail', { addr_id: 4 }, '地址不存在或已删除'],
  ['delete', { addr_id: 4 }, '地址不存在或已删除'],
] as const)('%s with %o is refused and changes nothing', async (action, change, message) => {
  expect(await askAs(1, `client/member/addr/${action}`, { ...form, ...change })).toMatchObject({ message })
  // Compares the whole set, so a half-made change would show too.
  expect(addresses()).toEqual(sampleAddresses())
})

test('a guest is sent to sign in', async () => {
  expect(await ask('client/member/addr/index')).toMatchObject({ error: '101' })
})
