// The way to the native host. It puts its plugin at `window.plugintest`; without one, the stand-in answers.
import { offerRelease } from '@/kit/navigation/release'
import { toast } from '@/kit/notices/toast'
import { hasDemoCity } from '@/kit/settings'

export type ShareScene = 'WXSceneSession' | 'WXSenceTimeline' | 'qq' | 'qZone'
export type ShareList = [text: Text, link: Text, title: Text, picture: Text, scene: ShareScene]
export type GrantKind = 'getUserInfo' | 'getPhoneNumber'
type Text = string | undefined
type Id = string | number

/** The operations that the host answers later. A failure is a `HostError`. */
export interface Questions {
  /** Gives the new session token. */
  AppLogin(): Promise<string>
  AppShare(share: ShareList): Promise<unknown>
  /** Gives "success" or "fail", whichever is certain. Any other text leaves a doubt. */
  onPayment(payload: string, kind: 'wxpay' | 'alipay'): Promise<string>
  /** Saves a picture to the album, and answers like a payment. */
  Imgstroe(picture: string): Promise<string>
  /** Only in a host that can reach the outside account's provider: a one-time code, and what the user grants. */
  providerLogin(provider: 'weixin'): Promise<string>
  providerGrant(kind: GrantKind): Promise<{ encryptedData?: string; iv?: string }>
}

/** The operations that only tell the host something. */
export interface Messages {
  AppToken(token: string): void
  footClick(module: string): void
  toShopdetail(shop_id: Id): void
  toShopcommodity(product: { huodong_type?: Id; product_id?: Id }): void
  toWmdetail(shop_id: Id): void
  toLinkurl(link: string): void
  appLnglat(position: { lat: number | string; lng: number | string }): void
  appSearch(type: Text): void
  appSearchkey(search: { type: Text; key: string }): void
}

/** The host has answered with an error. The message is for the user. */
export class HostError extends Error {}

type Operation = keyof Questions | keyof Messages
type Plugin = Record<Operation, (...values: unknown[]) => unknown> & { answer?: typeof answer }

const plugin = () => (window as { plugintest?: Plugin }).plugintest

export const hasHost = () => Boolean(plugin())

/** The stand-in plays these beside the demo city alone: elsewhere a tester's answer would pass for a real one. */
const PLAYED: Operation[] = ['onPayment', 'AppShare', 'providerLogin', 'providerGrant']

export function isOffered(operation: Operation) {
  const host = plugin()
  return host ? Boolean(host[operation]) : hasDemoCity || !PLAYED.includes(operation)
}

/** Says whether to go on, and tells whoever has tapped if not. */
export function canUse(operation: Operation) {
  if (!isOffered(operation)) toast(plugin() ? UNSUPPORTED : ONLY_IN_HOST)
  return isOffered(operation)
}

const waiting = new Map<string, { resolve: (value: unknown) => void; reject: (error: HostError) => void }>()
/** It starts at the time, so that an id never comes twice, however often the app is loaded again. */
let lastId = Date.now()

const UNSUPPORTED = '当前版本不支持此功能'
export const ONLY_IN_HOST = '请在客户端中使用此功能'

function answer(id: Id, outcome: 'success' | 'error', value: unknown) {
  const question = waiting.get(String(id))
  waiting.delete(String(id))
  if (outcome === 'success') question?.resolve(value)
  else question?.reject(new HostError(String(value ?? '')))
}

let fetchStandIn: () => Promise<Questions & Messages>

/** Who plays the host where there is none. Its code is fetched when it is first needed. */
export function defineStandIn(fetch: typeof fetchStandIn) {
  fetchStandIn = fetch
}

async function askStandIn(operation: Operation, values: unknown[]) {
  if (!isOffered(operation)) throw new HostError(ONLY_IN_HOST)
  const standIn = await fetchStandIn().catch(async () => {
    // Where a new release is offered, that says enough.
    throw new HostError((await offerRelease()) ? '' : '网络请求错误')
  })
  return (standIn[operation] as (...values: unknown[]) => unknown)(...values)
}

const question =
  <Name extends keyof Questions>(operation: Name) =>
  (...values: Parameters<Questions[Name]>) => {
    const host = plugin()
    if (!host) return askStandIn(operation, values) as ReturnType<Questions[Name]>
    return new Promise((resolve, reject) => {
      const id = String(++lastId)
      waiting.set(id, { resolve, reject })
      try {
        host.answer = answer
        host[operation](id, ...values)
      } catch {
        answer(id, 'error', UNSUPPORTED)
      }
    }) as ReturnType<Questions[Name]>
  }

/** What an older host lacks, or fails at, is told to whoever has tapped for it. A mere `note` follows no tap. */
const message =
  <Name extends keyof Messages>(operation: Name, { note = false } = {}) =>
  (value: Parameters<Messages[Name]>[0]) => {
    const host = plugin()
    if (!host) {
      if (!note) askStandIn(operation, [value]).catch(showHostError)
      return
    }
    try {
      host[operation](value)
    } catch {
      if (!note) toast(UNSUPPORTED)
    }
  }

export const plugins: Questions & Messages = {
  AppLogin: question('AppLogin'),
  AppShare: question('AppShare'),
  onPayment: question('onPayment'),
  Imgstroe: question('Imgstroe'),
  providerLogin: question('providerLogin'),
  providerGrant: question('providerGrant'),
  AppToken: message('AppToken', { note: true }),
  appLnglat: message('appLnglat', { note: true }),
  footClick: message('footClick'),
  toShopdetail: message('toShopdetail'),
  toShopcommodity: message('toShopcommodity'),
  toWmdetail: message('toWmdetail'),
  toLinkurl: message('toLinkurl'),
  appSearch: message('appSearch'),
  appSearchkey: message('appSearchkey'),
}

/** For `.catch`: shows the host's error text. Anything else is a fault, and is thrown on. */
export function showHostError(error: unknown): undefined {
  if (!(error instanceof HostError)) throw error
  toast(error.message)
}
