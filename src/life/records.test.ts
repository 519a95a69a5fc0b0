import { expect, test } from 'vitest'
import { pointAt } from './place'
import { bodyOf, setLiked } from './records'

test.each([
  [{ is_zan: '0', zan: '5' }, true, { is_zan: '1', zan: 6 }],
  [{ is_zan: 1, zan: '5' }, false, { is_zan: '0', zan: 4 }],
  [{ is_zan: '1', zan: 6 }, true, { is_zan: '1', zan: 6 }],
  [{}, true, { is_zan: '1', zan: 1 }],
])('%o, liked %s', (record, liked, after) => {
  setLiked(record, liked)
  expect(record).toEqual(after)
})

test.each([
  ['1', 'pictures'],
  [null, 'text'],
  ['', 'text'],
  [3, undefined],
])('a post of type %j shows %s', (type, body) => {
  expect(bodyOf({ type })).toBe(body)
})

test.each([
  ['121.5', '31.2', { lng: 121.5, lat: 31.2 }],
  ['121.5', '', { lng: 120.16, lat: 30.27 }],
  ['0', 'north', { lng: 120.16, lat: 30.27 }],
])('the place at %s, %s', (lng, lat, point) => {
  expect(pointAt(lng, lat)).toEqual(point)
})
