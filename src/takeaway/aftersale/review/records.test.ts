import { expect, test } from 'vitest'
import { emptyForm, productRows, recommended, reviewFields, wholeStars } from './records'

const UNTOUCHED = { is_anonymous: 0, score: 3, score_peisong: 3, content: '' }

test('a product in two baskets has two rows and one key', () => {
  const products = [
    { product: [{ product_id: 5 }, { product_id: 6 }] },
    {},
    { product: [{ product_id: '5' }] },
  ]
  const order = { order_id: 1, products, time: [{ minute: '10', date: '12:10' }] }
  expect(productRows(order)).toHaveLength(3)
  expect(reviewFields({ ...emptyForm(), verdicts: { 5: 2 } }, order)).toEqual({
    ...UNTOUCHED,
    pei_time: '10',
    5: 2,
    6: '',
  })
})

test.each([undefined, { order_id: 1, time: [] }])(
  'without times to choose from, one minute is sent',
  order => {
    expect(reviewFields(emptyForm(), order)).toEqual({ ...UNTOUCHED, pei_time: 1 })
  },
)

test.each([
  [[1, 2, '1'], 'A,C'],
  [[2, ''], '无'],
])('the verdicts %j recommend %s', (verdicts, names) => {
  const product_list = verdicts.map((pingjia, place) => ({ pingjia, product_name: 'ABC'[place] }))
  expect(recommended({ product_list })).toBe(names)
})

test('stars are whole, and a score that is no number has none', () => {
  expect([4.5, '5', 0, 'x', undefined].map(wholeStars)).toEqual(['4', '5', '0', undefined, undefined])
})
