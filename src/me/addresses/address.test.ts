import { expect, test } from 'vitest'
import { addressLine, kindLabel } from './address'

test('kinds come as numbers or texts, and any unknown one is "other"', () => {
  expect([1, '2', '3'].map(kindLabel)).toEqual(['家', '公司', '学校'])
  for (const type of [4, 0, 7, '', 'home', undefined]) expect(kindLabel(type)).toBe('其他')
})

test('a missing half of an address leaves the other alone', () => {
  expect([{ addr: '梧桐里' }, { house: '3栋' }].map(addressLine)).toEqual(['梧桐里', '3栋'])
})
