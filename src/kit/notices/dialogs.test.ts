import { expect, test } from 'vitest'
import { substrFn } from './dialogs'

test.each([
  ['取消', '取消'],
  ['确定删除', '确定'],
  ['Cancel', 'Canc'],
  ['OK', 'OK'],
  ['ab中文', 'ab中'],
  ['abc中文', 'abc中'],
  ['a中文', 'a中文'],
])('the label %s is drawn as %s', (given, drawn) => {
  expect(substrFn(given)).toBe(drawn)
})
