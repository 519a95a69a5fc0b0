// One request to the platform's server and its answer, with no recovery. Pages go through `client.ts`.
import { takeOver } from '@/kit/headStart'
import { platform } from '@/kit/platform'
import { settings } from '@/kit/settings'
import { readText } from '@/kit/storage'
import type { Endpoint } from './endpoints'

export interface ServiceAnswer<Data = unknown> {
  /** "0" is success. */
  error: string
  message: string
  data: Data
  /** Something else came in the answer's place, such as a gateway's error page. The call may have been carried out. */
  unreadable?: true
}

export const NETWORK_FAILURE = '网络请求错误'
export const CLIENT_OS = ({ android: 'ANDROID', ios: 'IOS', other: 'UNIAPP' } as const)[platform]
export const TOKEN_KEY = 'cuntoken'

/** A request that nobody answers is given up after this many ms. */
const TIME_LIMIT = 60_000

export const currentToken = (): string => readText(TOKEN_KEY) || settings.fallbackToken

const apiurl: string = settings.service

export const addressOf = (endpoint: Endpoint) => `${apiurl}?API=${endpoint}`

interface Request {
  endpoint: Endpoint
  record: object
  token: string
  lat?: number | string
  lng?: number | string
}

export function formOf({ endpoint, record, token, lat = '', lng = '' }: Request) {
  const data = JSON.stringify(record)
  return String(
    new URLSearchParams({ TOKEN: token, API: endpoint, data, LAT: `${lat}`, LNG: `${lng}`, CLIENT_OS }),
  )
}

/** Gives the answer's body, whatever its HTTP status. Fails when no answer comes. */
export function send(request: Request) {
  const body = formOf(request)
  const headers = { 'content-type': 'application/x-www-form-urlencoded' }
  return (
    takeOver<string>(request.endpoint, body) ??
    post(addressOf(request.endpoint), { headers, body }, TIME_LIMIT)
  )
}

export async function post(address: string, init: RequestInit, timeLimit: number) {
  const giveUp = new AbortController()
  const timer = setTimeout(() => giveUp.abort(), timeLimit)
  try {
    return await (await fetch(address, { ...init, method: 'POST', signal: giveUp.signal })).text()
  } finally {
    clearTimeout(timer)
  }
}

/** The JSON object in a body, if it is one. */
export function objectIn(body: string): Record<string, unknown> | undefined {
  try {
    const value = JSON.parse(body)
    return value && typeof value === 'object' && !Array.isArray(value) ? value : undefined
  } catch {
    return undefined
  }
}

/** The answer in a body. `error` and `message` become texts, and a missing `data` an empty record. */
export function readAnswer<Data>(body: string) {
  const answer = objectIn(body) ?? { message: NETWORK_FAILURE }
  return {
    ...answer,
    ...((answer.error ?? null) === null && { unreadable: true }),
    error: String(answer.error ?? '-1'),
    message: String(answer.message ?? ''),
    data: answer.data ?? {},
  } as ServiceAnswer<Data>
}
