import { expect, test } from 'vitest'
import { asNew, formOf } from './form'

test('an untouched new address goes out as empty texts of the kind "other", in the order of the protocol', () => {
  expect(JSON.stringify(asNew(formOf()))).toBe(
    '{"contact":"","mobile":"","addr":"","house":"","lng":"","lat":"","type":4}',
  )
})

test.each([
  ['2', 2],
  [0, 0],
  [5, 5],
  [undefined, 0],
])('a stored kind %j goes back as %j', (type, sent) => {
  expect(formOf({ type }).type).toBe(sent)
})
