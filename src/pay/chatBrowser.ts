// What the app finds around it as a web site in the chat app's browser. In the phone app all of it is missing.
import { text, type Loose } from '@/service/loose'
import { webAddress } from '@/service/links'

interface Surroundings {
  $wchat?: { wxjspay(parameters: unknown, done: (result: unknown) => void): void }
  /** The hosting web page's record, not the service client's. */
  __CFG?: { WX_OPENID?: Loose }
}

const around = window as Surroundings

export const openId = () => text(around.__CFG?.WX_OPENID)

/** Says whether the payment went through. Without a working bridge it has not. */
export const payInBrowser = (parameters: unknown) =>
  new Promise<boolean>(resolve => {
    if (around.$wchat) around.$wchat.wxjspay(parameters, result => resolve(result === 'success'))
    else resolve(false)
  }).catch(() => false)

export function forgetParameters() {
  try {
    sessionStorage.setItem('jsApiParameters', '')
  } catch {
    // Without a session storage there is nothing to forget.
  }
}

/** Where an outside opener wants the browser to go, if that is an http or https address. */
export function returnAddress(rebackurl: string, current: string) {
  try {
    return webAddress(new URL(rebackurl, current).href)
  } catch {
    return undefined
  }
}
