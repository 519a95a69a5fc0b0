import { expect, test } from 'vitest'
import { useStoredForm } from './storedForm'

const BLANK = { mobile: '', house: '', addr: '', lng: '' }
const STORED = { mobile: '139', house: '3栋', addr: '梧桐里', lng: '120' }
const NEWER = { mobile: '138', house: '5栋', addr: '云杉大厦', lng: '121' }

test.each([
  ['nothing was touched', BLANK, {}, {}],
  ['a field was typed before the first answer', BLANK, { house: '9栋' }, { house: '9栋' }],
  ['a field has been emptied since', STORED, { house: '' }, { house: '' }],
  [
    'one of two that belong together was chosen',
    STORED,
    { addr: '桂花新村' },
    { addr: '桂花新村', lng: '120' },
  ],
])('what is stored comes when %s', (_, before, changed, kept) => {
  const { form, fill } = useStoredForm(BLANK, ['addr', 'lng'])
  fill(before)
  Object.assign(form.value, changed)
  fill(NEWER)
  expect(form.value).toEqual({ ...NEWER, ...kept })
})
