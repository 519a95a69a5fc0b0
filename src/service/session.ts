// The session's token, and signing in through the host. One sign-in runs at a time; whoever else needs one waits for its result.
import { plugins, showHostError } from '@/host/bridge'
import { toast } from '@/kit/notices/toast'
import { remove, write } from '@/kit/storage'
import { __CFG } from './config'
import { TOKEN_KEY } from './envelope'
import { forgetPosition } from './position'

/** What else the phone keeps of a member. Carts and search words stay for the next one. */
const OWN_KEYS = ['date_storage', 'isShow', 'unionid', 'wx_openid', 'wx_info']

export function startSession(token: string) {
  __CFG.TOKEN = token
  write(TOKEN_KEY, token)
}

/** How many members have signed out in this run of the app. */
export let signOuts = 0

export function endSession() {
  signOuts++
  Object.assign(__CFG, { TOKEN: '', wx_unionid: '', wx_openid: '', wx_info: {} })
  for (const key of [TOKEN_KEY, ...OWN_KEYS]) remove(key)
  forgetPosition()
}

let signingIn: Promise<boolean> | undefined

/** Has the host sign in and stores the token. Says whether that worked; if not, the user has been told. */
export function hostSignIn(ready?: () => Promise<unknown>) {
  async function run() {
    await ready?.()
    const token = await plugins.AppLogin().catch(showHostError)
    if (token) startSession(token)
    return Boolean(token)
  }
  return (signingIn ??= run().finally(() => (signingIn = undefined)))
}

/** The same after the server has ended the session: its message stands a moment before the sign-in covers it. */
export const renewSession = (message: string) =>
  hostSignIn(() => {
    toast(message, { ms: 2000 })
    return new Promise(resolve => setTimeout(resolve, 1500))
  })
