import { expect, test } from 'vitest'
import { addOnString, confirmAddOns, rollBackAddOns, stepAddOn } from './addOns'
import { blankForm, type Change, type Form } from './form'

type Step = (form: Form) => Change
const plus =
  (id: string): Step =>
  form =>
    stepAddOn(form, id, 1)
const minus =
  (id: string): Step =>
  form =>
    stepAddOn(form, id, -1)

test.each<[string, Step[], string, number[]]>([
  [
    'taps are sent by rising id, and not shown yet',
    [plus('40'), plus('12'), plus('40')],
    '12:1,40:2',
    [0, 0],
  ],
  ['a priced count is shown', [plus('40'), confirmAddOns], '40:1', [1, 0]],
  ['quick minus taps stop at 0', [plus('40'), confirmAddOns, minus('40'), minus('40')], '40:0', [1, 0]],
  ['a priced 0 is dropped', [plus('40'), confirmAddOns, minus('40'), confirmAddOns], '', [0, 0]],
  [
    'a failure undoes the taps',
    [plus('40'), confirmAddOns, plus('40'), plus('12'), rollBackAddOns],
    '12:0,40:1',
    [1, 0],
  ],
])('%s', (_, steps, sent, shown) => {
  const huanggous = ['40', '12'].map(product_id => ({ product_id, number: 0 }))
  const form = steps.reduce<Form>((form, step) => ({ ...form, ...step(form) }), {
    ...blankForm('1'),
    huanggous,
  })
  expect([addOnString(form), form.huanggous.map(row => row.number)]).toEqual([sent, shown])
})
