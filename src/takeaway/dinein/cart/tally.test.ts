import { expect, test } from 'vitest'
import { cartOf, discounted, product } from '../../cart/samples'
import { getAmount } from './tally'

test('the amount holds the packing and the old price beyond the quota, with no needless zeros', () => {
  // prettier-ignore
  const cart = cartOf([[discounted(1, 9, 15), 3], [product(2, 0.1, { package_price: '0.20' }), 1]], 2)
  expect(getAmount(cart)).toMatchObject({ cart_num: 4, product_amount: '33.3' })
  expect(getAmount(cartOf([]))).toMatchObject({ cart_num: 0, product_amount: '0' })
})

test.each([
  ['0', '0', true],
  ['1', '0', false],
  [undefined, '0', true],
  ['1', 1, true],
])('a store with have_must %j and a dish with is_must %j: met is %j', (have_must, is_must, met) => {
  expect(getAmount(cartOf([[product(1, 5, { is_must }), 1]]), { have_must }).have_must).toBe(met)
})
