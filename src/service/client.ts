// Every call to the platform's server goes through `http`, which recovers an ended session and a missing position.
import { topPage } from '@/kit/navigation/stack'
import { showLoading, toast } from '@/kit/notices/toast'
import { __CFG } from './config'
import type { Endpoint } from './endpoints'
import { currentToken, memberToken, NETWORK_FAILURE, readAnswer, send, type ServiceAnswer } from './envelope'
import { claimPage, isStillWanted } from './owner'
import { getLocation } from './position'
import { dropToken, renewSession, signOuts } from './session'

export type { ServiceAnswer }

/**
 * A call has ended without an answer, and the user has been told. The app ignores this one error: the code after
 * the `await` does not run, and `finally` does.
 */
export class NoAnswer extends Error {}

/** The request went out and no answer came back, or something else in its place: the server may have carried it out. */
export class LostAnswer extends NoAnswer {}

/** What was to spend has not been carried out, and the session is another one now. */
export class SessionChanged extends NoAnswer {}

const SESSION_ENDED = '101'
const POSITION_NEEDED = '110'

interface CallOptions {
  /** Without the loading notice. */
  quiet?: boolean
  /** It takes money, gold coins or points, or creates an order: it is not repeated with a new session's token. */
  spends?: boolean
  /** It changes the member's account or keeps what was typed: whoever has signed in since is asked first. */
  personal?: boolean
  /**
   * It changes something that pages show, which is taken for granted of what `spends` or is `personal`. Never what a page
   * loads by: with its own end it would be asked for again, for ever.
   */
  changes?: boolean
  /** It signs somebody in or out: it goes on past refused tokens, at last without one, and no sign-in opens over it. */
  signsIn?: boolean
}

export async function http<Data = unknown>(
  endpoint: Endpoint,
  record: object = {},
  { quiet, spends, personal, signsIn }: CallOptions = {},
) {
  const page = topPage()
  const recovered = new Set<string>()
  const signOutsBefore = signOuts
  for (;;) {
    if (personal && !(await isStillWanted(page))) throw new NoAnswer()
    const hideLoading = quiet ? undefined : showLoading('加载中...')
    const isAnonymous = signsIn && recovered.has(SESSION_ENDED)
    const token = (__CFG.TOKEN = isAnonymous ? '' : currentToken())
    const { lat, lng } = __CFG
    const answer = await send({ endpoint, record, token, lat, lng, spends })
      .then(readAnswer<Data>)
      .catch(() => giveUp(new LostAnswer(NETWORK_FAILURE)))
      .finally(hideLoading)

    if (answer.error !== SESSION_ENDED && answer.error !== POSITION_NEEDED) {
      if (!signsIn && token === memberToken()) claimPage(page)
      return answer
    }
    // The phone may have said meanwhile where it is.
    const isFoundNow = answer.error === POSITION_NEEDED && lat !== __CFG.lat
    if (recovered.has(answer.error) && !isFoundNow) {
      // Whoever has just declined to sign in need not be told.
      const isKnown = answer.error === SESSION_ENDED && !memberToken() && !signsIn
      giveUp(new NoAnswer(isKnown ? '' : answer.message))
    }
    recovered.add(answer.error)

    if (answer.error === POSITION_NEEDED) await getLocation()
    else if (signsIn) {
      dropToken(token)
      // A guest's own token comes next, and none only once that is refused.
      if (currentToken() !== token) recovered.delete(SESSION_ENDED)
    } else if (!(await renewSession(token, answer.message))) throw new NoAnswer()
    // What a member has asked for is not done in the next one's name.
    if (signOuts > signOutsBefore) throw new NoAnswer()
    if (spends && token !== currentToken()) throw new SessionChanged()
  }
}

function giveUp(error: NoAnswer): never {
  toast(error.message)
  throw error
}

declare const spending: unique symbol
/** The answer of a call that is declared with `spends`. To the type check it is sealed, and only `spend` opens it. */
export interface SpendingAnswer<Answer = ServiceAnswer> {
  [spending]: Answer
}

/** Declares a call by its request record, its `data` and, for a few, the fields beside `data`. */
export function call<Request extends object | void, Data = unknown, Beside = unknown>(
  endpoint: Endpoint,
  options: CallOptions & { spends: true },
): (record: Request) => Promise<SpendingAnswer<ServiceAnswer<Data> & Beside>>
export function call<Request extends object | void, Data = unknown, Beside = unknown>(
  endpoint: Endpoint,
  options?: CallOptions & { spends?: false },
): (record: Request) => Promise<ServiceAnswer<Data> & Beside>
export function call(endpoint: Endpoint, options: CallOptions = {}) {
  const changes = options.changes || options.spends || options.personal
  return (record: object): Promise<unknown> => {
    const begunAt = Date.now()
    const answer = http(endpoint, record ?? {}, options)
    // Also without an answer: the server may have carried it out.
    return changes ? answer.finally(() => topPage()?.emit('change', begunAt)) : answer
  }
}

export const isGood = (answer: ServiceAnswer) => answer.error === '0'

/** Says whether to go on, and shows a refusal's message. */
export function accepted(answer: ServiceAnswer) {
  if (!isGood(answer)) toast(answer.message || NETWORK_FAILURE)
  return isGood(answer)
}

/** For `.catch`: loads afresh what may have changed, so that the user sees it before sending again. */
export const ifLost = (reload: () => unknown) => (error: unknown) => {
  if (error instanceof LostAnswer) void reload()
  throw error
}

/** For `.catch`, where a page has something to do when no answer came. Any other error is thrown on. */
export function ifNoAnswer(error: unknown): undefined {
  if (!(error instanceof NoAnswer)) throw error
}
