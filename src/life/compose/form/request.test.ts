import { expect, test } from 'vitest'
import { kindOf, rowOf } from './kinds'
import { createRequest, emptyDraft, type Draft } from './request'

/** As it goes over the wire. */
function sent(from: string, fields: string[], draft: Partial<Draft>) {
  const settings = {
    mobile: '138',
    inherent_attr: fields.map(field => ({ field })),
    tags: [{ tag_id: 7 }, { tag_id: 8 }],
  }
  const media = { type: '0', files: [] }
  const request = createRequest({ from, settings, media, stick_id: 0, draft: { ...emptyDraft(), ...draft } })
  return JSON.parse(JSON.stringify(request))
}

test('a fixed name is sent only if the kind has such a field, and a field only if it has a value', () => {
  const request = sent('job', ['company', 'salary', 'age'], {
    inherent: { salary: '面议', company: '', company_addr: '广场' },
  })
  expect(request).toMatchObject({ salary: '面议', company: '' })
  expect(Object.keys(request).filter(name => ['age', 'company_addr'].includes(name))).toEqual([])
})

test('tags go in the order of their list, and an emptied free field goes as empty text', () => {
  expect(sent('life', [], { tags: new Set([1, 0]), added: { 4: '' } })).toMatchObject({
    tags: [7, 8],
    attr_4: '',
  })
})

test.each([
  ['job', ['phone'], '139', '139'],
  ['house', ['area'], undefined, undefined],
  ['house', [], undefined, '138'],
  ['community', ['phone'], '139', '138'],
])('the mobile of a %s post with %o', (from, fields, phone, mobile) => {
  expect(sent(from, fields, { inherent: { phone } }).mobile).toBe(mobile)
})

test.each([
  ['community', ''],
  ['second', 120],
])('half a position of a %s post', (from, lng) => {
  const place = { addr: '广场', lng: 120, lat: '', design_addr: '' }
  expect(sent(from, ['price'], { place })).toMatchObject({ addr: '广场', lng, lat: '' })
})

test.each([
  ['second', 'text', 'brand', { control: undefined, unit: '元', arrow: false }],
  ['second', 'number', 'phone', { control: undefined, unit: '元', arrow: false }],
  ['job', 'number', 'phone', { control: 'phone', unit: undefined, arrow: false }],
  ['job', 'time', 'end_time', { control: undefined, unit: undefined, arrow: false }],
  ['house', 'select', 'salary', { control: undefined, unit: '元', arrow: true }],
])('the row of a %s post for a %s field', (from, type, field, row) => {
  expect(rowOf(kindOf(from), { type, field, unit: '元' })).toEqual(row)
})
