// The session's token, and signing in through the host. One sign-in runs at a time; whoever else needs one waits for its result.
import { hasHost, HostError, plugins, showHostError } from '@/host/bridge'
import { topPage } from '@/kit/navigation/stack'
import { toast } from '@/kit/notices/toast'
import { remove, write } from '@/kit/storage'
import { __CFG } from './config'
import { currentToken, memberToken, TOKEN_KEY } from './envelope'
import { forgetPosition } from './position'

/** What else the phone keeps of a member. Carts and search words stay for the next one. */
const OWN_KEYS = ['date_storage', 'dinein_stores', 'isShow', 'unionid', 'wx_openid', 'wx_info']

let begun = 0
let newestKept = 0

/** Sign-ins are numbered as they begin, so that a late answer takes nobody's place who has signed in since. */
export const beginSignIn = () => ++begun

/** Says whether the token was taken. */
export function startSession(token: string, signIn = beginSignIn()) {
  if (signIn < newestKept) return false
  newestKept = signIn
  write(TOKEN_KEY, token)
  __CFG.TOKEN = token
  return true
}

/** How many members have signed out in this run of the app. */
export let signOuts = 0

export function endSession() {
  signOuts++
  for (const key of [TOKEN_KEY, ...OWN_KEYS]) remove(key)
  Object.assign(__CFG, { TOKEN: '', wx_unionid: '', wx_openid: '', wx_info: {} })
  forgetPosition()
}

let signingIn: Promise<boolean> | undefined
export const isSigningIn = () => Boolean(signingIn)

/** The last sign-in was not completed. No call opens another until the user has tapped something. */
let isDeclined = false
addEventListener('click', () => (isDeclined = false), true)
addEventListener('keydown', ({ key }) => (isDeclined &&= key !== 'Enter'), true)

/** Has the host sign in and stores the token. Says whether that worked; if not, the user has been told. */
export const hostSignIn = (ready?: () => Promise<unknown>) =>
  (signingIn ??= askHost(ready).finally(() => (signingIn = undefined)))

async function askHost(ready?: () => Promise<unknown>) {
  await ready?.()
  const signIn = beginSignIn()
  const answered = plugins.AppLogin().then(token => Boolean(token) && startSession(token, signIn))
  const answers = hasHost() ? [answered, closedUnanswered()] : [answered]
  isDeclined = !(await Promise.race(answers).catch(showHostError))
  // By the time of a late answer the page has been loaded for a guest.
  if (isDeclined) answered.then(isLate => isLate && topPage()?.emit('show')).catch(() => {})
  return !isDeclined
}

/** The ms that the host has for its answer once its screen has closed. */
const ANSWER_TIME = 3000

/** Fails if the page is seen again and the host says nothing. The stand-in always answers. */
const closedUnanswered = () =>
  new Promise<never>((_, reject) => {
    function onChange() {
      if (document.hidden) return
      document.removeEventListener('visibilitychange', onChange)
      setTimeout(() => reject(new HostError('登录已取消')), ANSWER_TIME)
    }
    document.addEventListener('visibilitychange', onChange)
  })

/**
 * For a call that was refused because its session has ended. Says whether there is another token to try: that of a new
 * session, or a guest's once the user has declined.
 */
export async function renewSession(ended: string, message: string) {
  const mayAsk = signingIn || (ended === currentToken() && !isDeclined)
  if (mayAsk && (await hostSignIn(() => showUntilCovered(message)))) return true
  // Until here the page's other calls wait for the sign-in too, and do not load it for a guest.
  dropToken(ended)
  return currentToken() !== ended
}

export function dropToken(ended: string) {
  if (ended !== memberToken()) return
  remove(TOKEN_KEY)
  __CFG.TOKEN = ''
}

/** The server's words stand a moment before the sign-in covers them. */
function showUntilCovered(message: string) {
  toast(message, { ms: 2000 })
  return new Promise(resolve => setTimeout(resolve, 1500))
}
