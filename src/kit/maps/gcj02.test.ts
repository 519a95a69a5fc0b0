import { expect, test } from 'vitest'
import { toGcj02 } from './gcj02'

test('a point in Beijing moves to its known place on the map', () => {
  const { lng, lat } = toGcj02({ lng: 116.404, lat: 39.915 })
  expect(lng).toBeCloseTo(116.410244, 5)
  expect(lat).toBeCloseTo(39.916404, 5)
})

test('a point abroad stays where it is', () => {
  expect(toGcj02({ lng: 13.4, lat: 52.5 })).toEqual({ lng: 13.4, lat: 52.5 })
})
