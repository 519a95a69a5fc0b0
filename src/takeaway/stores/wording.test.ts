import { expect, test } from 'vitest'
import { discountOf, feeOf } from './wording'

test.each([
  [{ freight: '0.00', is_reduce_pei: 1 }, '免配送费'],
  [{ freight: '' }, '免配送费'],
  [{ freight: '5', is_reduce_pei: '1', reduceEd_freight: '2' }, '配送￥2起'],
  [{ freight: '5', is_reduce_pei: '0', reduceEd_freight: '0.00' }, '5'],
  [{}, ''],
])('the fee of %j reads %j', (store, words) => expect(feeOf(store, '配送')).toBe(words))

test.each([
  [{ disctype: 1, discval: 5, quota: 2 }, '减价,限2份'],
  [{ disctype: '0', discval: 7.5, quota: '0' }, '7.5折,不限购'],
])('the discount of %j reads %j', (dish, words) => expect(discountOf(dish)).toBe(words))
