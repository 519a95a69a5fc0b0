import { expect, test } from 'vitest'
import { blankForm, type Change, type Form } from './form'
import { createRequest, mayCostOtherwise, previewRequest } from './requests'

const ids = { addr_id: 2, hongbao_id: 3, hongbao_package_id: 4, coupon_id: 5, peicard_id: 6 }
const form: Form = {
  ...blankForm('1', '9:0:1&'),
  ...ids,
  peicard: { card_id: 7 },
  intro: '少油',
  pei_time: 99,
}

test('choices that pick-up and cash on delivery hide are still sent', () => {
  const hidden: Form = { ...form, is_ziti: 1, online_pay: 0, isPei: true, hg_cart: { 8: 2 } }
  const both = { shop_id: '1', products: '9:0:1&', ...ids, online_pay: 0, pcard_id: 7, hg_products: '8:2' }
  expect(previewRequest(hidden)).toStrictEqual({ ...both, is_ziti: 1 })
  expect(createRequest(hidden)).toStrictEqual({ ...both, intro: '少油', pei_time: 99, pei_type: 3 })
})

test('a card that is only proposed is not bought, and delivery names no type', () => {
  expect(createRequest(form).pcard_id).toBe(0)
  expect(createRequest(form)).not.toHaveProperty('pei_type')
})

test.each<[Change, Change, boolean]>([
  [{}, { hongbao_id: '3' }, false],
  [{}, { hongbao_id: 0 }, true],
  [{}, { pei_time: 0 }, false],
  [{}, { peicard: { card_id: 8 } }, false],
  [{ isPei: true }, { peicard: { card_id: 8 } }, true],
])('with %j, %j needs a preview: %s', (state, change, needed) => {
  expect(mayCostOtherwise({ ...form, ...state }, { ...form, ...state, ...change })).toBe(needed)
})
