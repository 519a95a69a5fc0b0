// The service address: unpacks the envelope, finds the member and the handler, packs the answer.
import { Hono, type Context } from 'hono'
import type { Endpoint } from '../../src/service/endpoints'
import { calls } from '../calls'
import { intoCity } from '../map/places'
import { memberOf } from '../members'
import { captcha } from './captcha'
import { Answer, refuse, type Call } from './call'
import { upload } from './uploads'

/**
 * A request must have all six, but LAT and LNG may be empty, as `ask` sends them for a null
 * position.
 */
const FIELDS = ['TOKEN', 'API', 'data', 'LAT', 'LNG', 'CLIENT_OS']

export const service = new Hono()
  .get('/', context => (context.req.query('API') === 'magic/verify' ? captcha(context) : context.notFound()))
  .post('/', async context => {
    // This branch must come before `handle`, which refuses any body that is not a URL-encoded
    // form.
    if (context.req.query('API') === 'magic/upload') return upload(context)
    try {
      // Awaited inside the `try`, so that a refusal thrown in an asynchronous handler is caught
      // here too.
      const result = await handle(context)
      return context.json((result instanceof Answer ? result : new Answer({ data: result ?? {} })).body)
    } catch (thrown) {
      if (thrown instanceof Answer) return context.json(thrown.body)
      throw thrown
    }
  })

async function handle({ req }: Context) {
  const form = new URLSearchParams(await req.text())
  const isForm = req.header('content-type')?.startsWith('application/x-www-form-urlencoded')
  if (!isForm || !FIELDS.every(name => form.has(name))) refuse('请求格式错误', '400')

  const endpoint = form.get('API') as Endpoint
  // `hasOwn` keeps inherited names such as "toString" from passing as endpoints.
  const known = endpoint === req.query('API') && Object.hasOwn(calls, endpoint)
  const handler = (known && calls[endpoint]) || refuse('接口不存在', '404')

  // An empty field becomes 0 and other text NaN. Both are falsy, so either leaves the call without
  // a position.
  const lng = Number(form.get('LNG'))
  const lat = Number(form.get('LAT'))
  return handler({
    data: recordOf(form.get('data')!),
    member: memberOf(form.get('TOKEN')!),
    token: form.get('TOKEN')!,
    position: lng && lat ? intoCity({ lng, lat }) : undefined,
    site: new URL('/', req.url).href,
  })
}

function recordOf(json: string): Call['data'] {
  try {
    const data = JSON.parse(json)
    // Arrays and numbers fail this comparison; `null` throws on the property access and lands in
    // the catch.
    if (data.constructor === Object) return data
  } catch {
    // Refused below, like every other text that is no record.
  }
  refuse('请求参数错误', '400')
}
