import { beforeAll, expect, test } from 'vitest'
import { cleanPastes, rewrite } from './pasting'

beforeAll(cleanPastes)

/** A field whose text has its caret at the "|". */
function fieldWith(text: string, type = 'text') {
  const input = Object.assign(document.createElement('input'), { type, value: text.replace('|', '') })
  document.body.append(input)
  input.setSelectionRange(text.indexOf('|'), text.indexOf('|'))
  return input
}

const textIn = ({ value, selectionEnd }: HTMLInputElement) =>
  `${value.slice(0, selectionEnd!)}|${value.slice(selectionEnd!)}`

function paste(into: string, data: string, type?: string) {
  const input = fieldWith(into.replace('|', `${data}|`), type)
  input.dispatchEvent(new InputEvent('input', { bubbles: true, data, inputType: 'insertFromPaste' }))
  return textIn(input)
}

test('a number loses the marks that cannot be seen, and one types on behind it', () => {
  expect(paste('请打给|我', '\u202D13800000001\u202C')).toBe('请打给13800000001|我')
})

test('the caret stays behind the same digit', () => {
  const input = fieldWith('138 123|4 5678', 'tel')
  rewrite(input, '13812345678')
  expect(textIn(input)).toBe('138123|45678')
})

test.each([
  ['\u202D138 0000 0001\u202C', '13800000001|'],
  ['+86 138-0000-0001 ', '13800000001|'],
  ['１３８\u00A00000\u00A00001', '13800000001|'],
  ['0571-8888 8888-801', '0571-8888 8888-801|'],
  ['+1 650 253 0000', '+1 650 253 0000|'],
])('%j in a field for a phone number', (pasted, expected) => {
  expect(paste('|', pasted, 'tel')).toBe(expected)
})

const NUMBER = '138 0000 0001'

test.each([
  ['a hyphen that is typed', '13800000001-|', { data: '-' }],
  ['one behind a digit that is corrected', '1380000000|1-', { data: '0' }],
  ['a number that is still being composed', `${NUMBER}|`, { data: NUMBER, isComposing: true }],
])('%s stays', (_, text, how) => {
  const input = fieldWith(text, 'tel')
  input.dispatchEvent(new InputEvent('input', { bubbles: true, ...how }))
  expect(textIn(input)).toBe(text)
})

test.each([
  ['a number, which is cleaned', NUMBER, NUMBER, '13800000001'],
  ['a number with the hyphen before its extension', '13800000001-', '13800000001-', '13800000001-'],
  ['a digit behind that hyphen, which is taken back', '13800000001-', '', '13800000001-'],
])('a keyboard has composed %s', (_, value, data, expected) => {
  const input = fieldWith(`${value}|`, 'tel')
  input.dispatchEvent(new CompositionEvent('compositionend', { bubbles: true, data }))
  // As `v-model` does then.
  input.dispatchEvent(new Event('input'))
  expect(input.value).toBe(expected)
})
