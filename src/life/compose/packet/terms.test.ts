import { expect, test } from 'vitest'
import { useStoredForm } from '@/ui/storedForm'
import { formOf, NEW_PACKET, termsOf, TOGETHER, type PacketForm } from './terms'

const blank = formOf(NEW_PACKET)
const stored = formOf({ amount: '2.50', type: '0', number: '4', title: '谢谢', need_comment: '1' })

test.each<[string, Partial<PacketForm>, Partial<PacketForm>]>([
  ['nothing was touched', {}, {}],
  ['the number was typed and the greeting emptied', { number: '9', title: '' }, { number: '9', title: '' }],
  ['an amount was typed as a total', { amount: '10' }, { amount: '10', isRandom: true }],
])('stored terms that come late when %s', (_, typed, kept) => {
  const { form, fill } = useStoredForm(blank, TOGETHER)
  Object.assign(form.value, typed)
  fill(stored)
  expect(form.value).toEqual({ ...stored, ...kept })
})

test('stored figures with a comma go back as numbers', () => {
  const terms = termsOf(formOf({ amount: '1,200.00', number: '1,000' }))
  expect(terms).toMatchObject({ amount: 1200, number: 1000 })
})
