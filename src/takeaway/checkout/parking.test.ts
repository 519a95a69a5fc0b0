import { expect, test } from 'vitest'
import { blankForm, type Form } from './form'
import { parked, restored } from './parking'

const blank = blankForm('1', 'from the cart')

test('everything comes back but the address, zeros and empty texts too', () => {
  const form: Form = {
    ...blank,
    owner: 'T1',
    products: '',
    addr_id: '1',
    online_pay: 0,
    hongbao_id: '3',
    hg_cart: { 8: 2 },
  }
  expect(restored(blank, JSON.parse(JSON.stringify(parked(form))), '2')).toEqual({
    ...form,
    addr_id: '2',
  })
})

test.each([
  {},
  { shop_id: '9', addr_id: '1' },
  { huanggous: {}, hg_cart: [], time_day: null, peicard: '', intro: {} },
])('the stored %j leaves the blank form', stored =>
  expect(restored(blank, stored, '2')).toEqual({ ...blank, addr_id: '2' }),
)
