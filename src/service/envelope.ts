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
}

export const NETWORK_FAILURE = '网络请求错误'
export const CLIENT_OS = ({ android: 'ANDROID', ios: 'IOS', other: 'UNIAPP' } as const)[platform]
export const TOKEN_KEY = 'cuntoken'

/** A request that nobody answers is given up after this many ms. */
const TIME_LIMIT = 60_000

/** The signed-in member's; empty for a guest. */
export const memberToken = () => readText(TOKEN_KEY)
/** What `owner` has loaded would now stand before another member. Whose a guest is cannot be told. */
export const isAnothers = (owner: string) => Boolean(owner && memberToken() && owner !== memberToken())
export const currentToken = (): string => memberToken() || settings.fallbackToken

const apiurl: string = settings.service

export const addressOf = (endpoint: Endpoint) => `${apiurl}?API=${endpoint}`

interface Request {
  endpoint: Endpoint
  record: object
  token: string
  lat?: number | string
  lng?: number | string
  /** Where a kept connection breaks, a browser sends a POST again by itself. This one goes over a connection of its own. */
  spends?: boolean
}

export function formOf({ endpoint, record, token, lat = '', lng = '' }: Request) {
  const data = JSON.stringify(record)
  return String(
    new URLSearchParams({ TOKEN: token, API: endpoint, data, LAT: `${lat}`, LNG: `${lng}`, CLIENT_OS }),
  )
}

/** Gives the answer's body, whatever its HTTP status. Fails when no answer comes. */
export async function send(request: Request) {
  const body = formOf(request)
  const headers = { 'content-type': 'application/x-www-form-urlencoded' }
  const ask = (init?: RequestInit) =>
    post(addressOf(request.endpoint), { headers, body, ...init }, TIME_LIMIT)
  if (request.spends) {
    // Without cookies it does not share the connections of the calls before it. The protocol needs none.
    const answer = await ask({ credentials: 'omit', redirect: 'manual' })
    if (!isTurnedAway(answer)) return answer.body
  }
  return takeOver<string>(request.endpoint, body) ?? (await ask()).body
}

/** The status of a redirect that was not followed. */
const REDIRECT = 0

/**
 * A guard before the server, such as a sign-on page, may know the phone by its cookies. What it has turned away the
 * server has never seen, so that can go out again. The server's own answers have a number as their code.
 */
const isTurnedAway = ({ status, body }: { status: number; body: string }) =>
  [REDIRECT, 401, 403].includes(status) && !/^-?\d+$/.test(`${objectIn(body)?.error}`)

export async function post(address: string, init: RequestInit, timeLimit: number) {
  const giveUp = new AbortController()
  const timer = setTimeout(() => giveUp.abort(), timeLimit)
  try {
    const response = await fetch(address, { ...init, method: 'POST', signal: giveUp.signal })
    return { ok: response.ok, status: response.status, body: await response.text() }
  } finally {
    clearTimeout(timer)
  }
}

/**
 * More than six marks, invisible characters or skin tones in a row. No writing has so many on one letter: a stranger's
 * pile of them would lie over other people's words, or stop the phone for seconds.
 */
const PILE = /([\p{M}\p{Cf}\p{DI}\p{Emoji_Modifier}]{6})[\p{M}\p{Cf}\p{DI}\p{Emoji_Modifier}]+/gu

const withoutPiles = (_: string, value: unknown) =>
  typeof value === 'string' ? value.replace(PILE, '$1') : value

/** The JSON object in a body, if it is one. Some servers send byte order marks or line breaks before it. */
export function objectIn(body: string): Record<string, unknown> | undefined {
  try {
    const value = JSON.parse(body.trim(), withoutPiles)
    return value && typeof value === 'object' && !Array.isArray(value) ? value : undefined
  } catch {
    return undefined
  }
}

/**
 * The answer in a body: `error` and `message` as texts, and an empty record for a missing `data`. Throws where there is
 * none, as in a gateway's error page.
 */
export function readAnswer<Data>(body: string) {
  const answer = objectIn(body)
  if ((answer?.error ?? null) === null) throw new Error('This is no answer of the server.')
  return {
    ...answer,
    error: String(answer!.error),
    message: String(answer!.message ?? ''),
    data: answer!.data ?? {},
  } as ServiceAnswer<Data>
}
