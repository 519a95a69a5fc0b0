// What a file of calls works with: the request as a handler gets it, and the ways to answer.
import type { Endpoint } from '../../src/service/endpoints'
import type { Point } from '../map/places'
import type { Member } from './member'

export interface Call {
  /** The request record, as loose as it was sent. */
  data: Record<string, unknown>
  /** Who asks; nobody for a guest. */
  member?: Member
  /** The session token, as it was sent. */
  token: string
  /** Where from, when the request carried LAT and LNG. */
  position?: Point
  /** The site's base address, ending in "/". */
  site: string
}

/** A handler returns the answer's `data`, or a whole `Answer`; it refuses by `refuse`. */
export type Calls = Partial<Record<Endpoint, (call: Call) => unknown>>

/** Several files of calls as one. No two may answer the same endpoint. */
export function joinCalls(...files: Calls[]): Calls {
  const twice = files.flatMap(Object.keys).find((endpoint, at, all) => all.indexOf(endpoint) < at)
  if (twice) throw new Error(`Two files of calls answer ${twice}.`)
  return Object.assign({}, ...files)
}

/** A whole answer, for a call with a message of its own or with fields beside `data`. */
export class Answer {
  readonly body: object
  constructor(fields: object) {
    this.body = { error: '0', message: 'success', data: {}, ...fields }
  }
}

export function refuse(message: string, error = '211'): never {
  throw new Answer({ error, message })
}

/** The member who asks. A guest is sent to sign in. */
export const signedIn = (call: Call) => call.member ?? refuse('请先登录', '101')

/** Where the call comes from. A call without a position is sent to find one. */
export const located = (call: Call) => call.position ?? refuse('请先获取位置', '110')

/** A field of the request record as text; a missing one is empty. */
export const field = (call: Call, name: string) => String(call.data[name] ?? '')

/** The page that the call asks for, empty beyond the last. */
export function pageOf<T>(call: Call, items: T[], size = 10) {
  const page = Math.max(1, Number(call.data.page) || 1)
  return items.slice((page - 1) * size, page * size)
}

/** A link that the app opens as one of its own pages. */
export const appLink = (call: Call, route: string) => `${call.site}life${route}`

/** Cents as the server writes money: "12.50". */
export const money = (cents: number) => (cents / 100).toFixed(2)
