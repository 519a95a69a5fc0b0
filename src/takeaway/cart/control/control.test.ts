import { expect, test } from 'vitest'
import type { WaimaiProduct } from '../../store/records'
import { noodles, product, spice } from '../samples'
import { controlFor } from './control'

const { specs } = noodles

test.each<[string, Partial<WaimaiProduct>, string, string]>([
  ['plain', {}, 'stepper', 'stepper'],
  ['no stock named', { sale_sku: undefined, specs: undefined }, 'stepper', 'stepper'],
  ['sold out comes before specs', { sale_sku: '0', is_spec: '1', specs }, 'soldOut', 'soldOut'],
  ['oversold', { sale_sku: -1 }, 'soldOut', 'soldOut'],
  ['specs', { is_spec: '1', specs }, 'chooser', 'chooser'],
  ['attributes alone', { specification: spice }, 'chooser', 'chooser'],
  ['the flag without specs', { is_spec: '1' }, 'stepper', 'stepper'],
  ['specs without the flag', { specs }, 'chooser', 'stepper'],
])('%s', (_, fields, byLists, byFlag) => {
  const goods = product(1, 10, fields)
  expect([controlFor(goods, 'lists'), controlFor(goods, 'flag')]).toEqual([byLists, byFlag])
})
