/*
 * Asks for the start page's new packets as a guest and then twice as member 1, because handing
 * them out clears their isNews mark and the second answer must be empty.
 */
import { expect, test } from 'vitest'
import { askAs } from '../orders/shopper'
import { ask } from '../protocol/ask'

test('new red packets are shown to their owner once, and a guest is not sent to sign in', async () => {
  const none = { error: '0', data: { hongbao: { items: [] } } }
  expect(await ask('client/index/getTjHongbao')).toMatchObject(none)
  const { items } = (await askAs(1, 'client/index/getTjHongbao')).data.hongbao
  expect(items).toMatchObject([{ amount: '5.00', min_amount: '20.00' }, { amount: '2.00' }])
  expect(await askAs(1, 'client/index/getTjHongbao')).toMatchObject(none)
})
