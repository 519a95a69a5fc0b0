import { expect, test } from 'vitest'
import { outsideRoute, parseRoute, routeTo } from './route'

test.each(['A&B=C', '#1?', '100%', '%41', 'a+b c', '{"title":"月卡 & 红包"}', ''])(
  '%j travels unchanged',
  value => {
    expect(parseRoute(routeTo(outsideRoute('/page'), { value, id: 7 }))).toEqual({
      path: '/page',
      query: { value, id: '7' },
    })
  },
)

test.each([
  ['/p?a=1+2', { a: '1+2' }],
  ['/p?a=50%&b=%E4%B8', { a: '50%', b: '%E4%B8' }],
  ['/p?a=%zz%20b', { a: '%zz b' }],
  ['/p?url=http://x/?q=1&flag', { url: 'http://x/?q=1', flag: '' }],
])('a route as text: %s', (route, query) => {
  expect(parseRoute(route).query).toEqual(query)
})

test('missing values are left out, and half an emoji does not throw', () => {
  expect(routeTo(outsideRoute('/p?a=1'), { b: undefined, c: '😀'.slice(0, 1) })).toBe('/p?a=1&c=%EF%BF%BD')
})
