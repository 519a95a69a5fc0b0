import { beforeAll, expect, test } from 'vitest'
import { cleanPastes } from './pasting'

beforeAll(cleanPastes)

/** Pastes at the "|" of a text, and gives the text with its caret. */
function paste(into: string, pasted: string, type = 'text', how: InputEventInit = {}) {
  const input = Object.assign(document.createElement('input'), { type })
  document.body.append(input)
  const [before = '', after = ''] = into.split('|')
  input.value = before + pasted + after
  input.setSelectionRange(before.length + pasted.length, before.length + pasted.length)
  input.dispatchEvent(new InputEvent('input', { bubbles: true, ...how }))
  return `${input.value.slice(0, input.selectionEnd!)}|${input.value.slice(input.selectionEnd!)}`
}

test('a number loses the marks that cannot be seen, and one types on behind it', () => {
  expect(paste('请打给|我', '\u202D13800000001\u202C')).toBe('请打给13800000001|我')
})

test('a digit that was left out leaves the caret behind itself', () => {
  expect(paste('138 12|4 5678', '3', 'tel')).toBe('138123|45678')
})

test.each([
  ['\u202D138 0000 0001\u202C', '13800000001|'],
  ['+86 138-0000-0001', '13800000001|'],
  ['１３８\u00A00000\u00A00001', '13800000001|'],
  ['0571-8888 8888-801', '0571-8888 8888-801|'],
  ['+1 650 253 0000', '+1 650 253 0000|'],
])('%j in a field for a phone number', (pasted, expected) => {
  expect(paste('|', pasted, 'tel')).toBe(expected)
})

test.each([
  ['a hyphen that is typed', '-', { inputType: 'insertText', data: '-' }],
  ['a hyphen behind which a digit has been deleted', '-', { inputType: 'deleteContentBackward' }],
  ['a word that is being composed', '138 0000 0001', { isComposing: true }],
])('%s stays', (_, typed, how) => {
  const before = typed === '-' ? '13800000001' : ''
  expect(paste(`${before}|`, typed, 'tel', how)).toBe(`${before}${typed}|`)
})

test.each([
  ['a dictated number is cleaned', '138 0000 0001', '138 0000 0001', '13800000001'],
  ['a hyphen behind which a digit has been deleted stays', '13800000001-', '', '13800000001-'],
])('when a keyboard has composed: %s', (_, value, data, expected) => {
  const input = Object.assign(document.createElement('input'), { type: 'tel', value })
  document.body.append(input)
  input.dispatchEvent(new CompositionEvent('compositionend', { bubbles: true, data }))
  expect(input.value).toBe(expected)
})
