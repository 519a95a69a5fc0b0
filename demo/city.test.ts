/*
 * Drives the whole city through its HTTP routes, or through ask where only the answer of one call
 * matters. Sessions, captchas and trades live in module state that the tests share, so that state
 * is reset before each of them. Some tests reach into it directly, to end a session or to read the
 * digits that a drawing should show.
 */
import { beforeEach, expect, test } from 'vitest'
import { city } from './city'
import { at } from './map/places'
import { SAMPLE_PASSWORD, sessions } from './members'
import { ask } from './protocol/ask'
import { joinCalls } from './protocol/call'
import { captchas } from './protocol/captcha'
import { resetCity } from './protocol/state'
import { openTrade } from './trades'

beforeEach(resetCity)

const post = (path: string, body: BodyInit) => city.request(path, { method: 'POST', body })

test('a token belongs to its member until the session ends', async () => {
  const mobile = '13800000001'
  expect(await ask('client/passport/login', { mobile, passwd: 'guess' })).toMatchObject({ error: '211' })
  const { token } = (await ask('client/passport/login', { mobile, passwd: SAMPLE_PASSWORD })).data
  expect(await ask('client/index/getFooter', {}, { token })).toMatchObject({ error: '0' })
  // The token stays the same string; only the city's memory of it goes, which turns the answer
  // from 0 into 101.
  sessions().delete(token)
  expect(await ask('client/index/getFooter', {}, { token })).toMatchObject({ error: '101' })
})

const API = 'client/index/getFooter'
const envelope = { TOKEN: '', API, data: '{}', LAT: '', LNG: '', CLIENT_OS: 'IOS' }

// Rows two to five each break one rule of the first. The text "null" parses as JSON but is no
// record, and in the last row the address and the body name different endpoints.
test.each([
  ['a whole envelope', new URLSearchParams(envelope), '0'],
  ['JSON in place of a form', JSON.stringify(envelope), '400'],
  ['a missing field', new URLSearchParams({ API, data: '{}' }), '400'],
  ['data that is no record', new URLSearchParams({ ...envelope, data: 'null' }), '400'],
  ['two different endpoints', new URLSearchParams({ ...envelope, API: 'client/passport/login' }), '404'],
])('%s', async (_, body, error) => {
  expect(await (await post(`/api.php?API=${API}`, body)).json()).toMatchObject({ error })
})

test('an upload is served again under the address it was answered with', async () => {
  async function upload(name: string) {
    const form = new FormData()
    form.set('file', new File(['pixels'], name, { type: 'image/png' }))
    return (await post('/api.php?API=magic/upload', form)).text()
  }
  expect(await (await city.request(await upload('lunch.png'))).text()).toBe('pixels')
  // The file name alone makes this upload fail: the answer is then a bare 0 in place of an
  // address.
  expect(await upload('fail.png')).toBe('0')
})

test('the captcha shows the digits that it remembers', async () => {
  const drawing = await (await city.request('/api.php?API=magic/verify&uni_sign=138')).text()
  // Takes single digits that stand alone between two tags, in drawing order, so numbers inside
  // attributes are not picked up.
  const shown = [...drawing.matchAll(/>(\d)</g)].map(match => match[1]).join('')
  expect(shown).toBe(captchas().get('138'))
})

test('reverse geocoding lists the nearest place first', async () => {
  const { lng, lat } = at(200, 150)
  const { regeocode } = await (await city.request(`/map/geocode/regeo?location=${lng},${lat}`)).json()
  expect(regeocode.pois[0].name).toBe('梧桐里小区')
})

test('a trade is paid once', async () => {
  let deliveries = 0
  const payload = JSON.stringify(openTrade('wxpay', 1250, () => deliveries++))
  expect(await (await post('/demo/payment-app', payload)).json()).toMatchObject({ error: '0' })
  // The same payload again is refused, and the callback that counts deliveries does not run a
  // second time.
  expect(await (await post('/demo/payment-app', payload)).json()).toMatchObject({ error: '211' })
  expect(deliveries).toBe(1)
})

test('two files of calls cannot answer one endpoint, however deep they are joined', () => {
  // One table is used on both sides, the second time inside a nested join.
  const file = { [API]: () => ({}) }
  expect(() => joinCalls(file, joinCalls({}, file))).toThrow(API)
})
