import { expect, test } from 'vitest'
import { productOrderby, type Orderby } from './ordering'
import { discounted, product } from './samples'

const products = Object.freeze([
  product(1, 9, { sales: '100' }),
  discounted(2, 8, 10, { disctype: 0, discval: '8', sales: 5 }),
  discounted(3, 18, 20, { disctype: 1, discval: '2', sales: 6 }),
  product(4, 100, { sales: 100 }),
  discounted(5, 5, 10, { disctype: '0', discval: '5', sales: '20' }),
  discounted(6, 10, 20, { disctype: '1', discval: '10', sales: 1 }),
  discounted(7, 16, 20, { disctype: 0, discval: '8', sales: 2 }),
  discounted(8, 16, 20, { disctype: 0, discval: '8', sales: 3 }),
])

test.each<[Orderby, string]>([
  ['default', '12345678'],
  ['sales', '41532876'],
  ['price_rise', '52167834'],
  ['price_drop', '43786125'],
  ['discount', '63587214'],
])('by %s', (orderby, ids) => {
  expect(productOrderby(products, orderby).map(row => row.product_id)).toEqual([...ids])
})
