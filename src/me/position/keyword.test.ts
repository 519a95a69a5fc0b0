import { expect, test } from 'vitest'
import { cutAtKeyword } from './keyword'

test.each([
  ['青澜湖滨公园湖滨门', '湖滨', '青澜[湖滨]公园湖滨门'],
  ['湖滨公园', '湖滨', '[湖滨]公园'],
  ['A座(东)', '(东', 'A座[(东])'],
  ['SOHO', 'soho', 'SOHO[]'],
  ['湖滨公园', '', '湖滨公园[]'],
])('%s searched by "%s" is %s', (name, keyword, shown) => {
  const { before, marked, after } = cutAtKeyword(name, keyword)
  expect(`${before}[${marked}]${after}`).toBe(shown)
})
