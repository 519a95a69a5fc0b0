// The one way to send what creates an order or takes money, gold or points: once for one intent. The protocol has no
// key against repeats, so wherever the next try could be one too many, the user is asked before it.
import { shallowReactive } from 'vue'
import { canUse, plugins, showHostError } from '@/host/bridge'
import { topPage } from '@/kit/navigation/stack'
import { alert, confirm } from '@/kit/notices/dialogs'
import { toast } from '@/kit/notices/toast'
import { SETTLING } from '@/kit/page/timers'
import { readRecord, write } from '@/kit/storage'
import { isGood, LostAnswer, SessionChanged, type ServiceAnswer, type SpendingAnswer } from '@/service/client'
import { memberToken } from '@/service/envelope'
import { isStillWanted } from '@/service/owner'
import { payloadOf } from './payload'
import type { PayApp, PayCode, PayParameters } from './records'

type Send<Answer> = () => Promise<SpendingAnswer<Answer>> | undefined

interface Tries {
  isOut: boolean
  /** Until this moment a tap belongs to the burst that has just spent. */
  restsUntil: number
  /** The last one is out, or ended without an answer. */
  inDoubt: boolean
  /** Payments that the host has not answered yet, and those that it has reported paid. */
  withHost: number
  paid: number
  /** The moment of the last change. */
  at: number
}

const STORED = 'tries'
const DAY = 24 * 3_600_000

/** By intent, and not by page: leaving a page and opening it again settles no doubt. */
const intents = new Map<string, Tries>()

/** Those of the last day, whichever tab has written them. */
const storedTries = () =>
  Object.fromEntries(
    Object.entries(readRecord<Record<string, Tries>>(STORED)).filter(
      ([, tries]) => tries && Date.now() - tries.at < DAY,
    ),
  )

/** A restart settles no doubt either: a phone short of memory ends the app behind a payment app. */
function restored(intent: string): Tries {
  const { inDoubt = false, withHost = 0, paid = 0, at = 0 } = storedTries()[intent] ?? {}
  // What the host had then it will never answer here.
  return { isOut: false, restsUntil: 0, inDoubt: inDoubt || withHost > 0, withHost: 0, paid, at }
}

export function triesOf(intent: string) {
  const tries = intents.get(intent) ?? shallowReactive(restored(intent))
  intents.set(intent, tries)
  return tries
}

/** For sign-out: nobody waits for what was sent before. Stored doubts stay: the same member may sign in again. */
export const forgetTries = () => intents.clear()

export const payingOrder = (order_id: string) => `paying order ${order_id}`

/** Ask it before the pay request goes out: that may take a part from the balance, and leave the rest to a payment app. */
export const canPayWith = (code: PayCode) => code === 'money' || canUse('onPayment')

const ask = (question: string) => confirm(question, { firm: true, spends: true })

/**
 * `intent` names what is being bought, such as "order at 12". What the server will do only once anyway, like paying
 * one existing order, is `harmless` to send again. Call it where the page is set up: if that page belongs to another
 * member by the sending, whoever has signed in since is asked first.
 */
export function spendingOn(intent: string, { harmless = false } = {}) {
  const tries = triesOf(intent)
  const page = topPage()
  const isOut = () => tries.isOut

  function change(changes: Partial<Tries>) {
    Object.assign(tries, changes, { at: Date.now() })
    // Not for whoever has signed out meanwhile.
    if (intents.get(intent) === tries) write(STORED, { ...storedTries(), [intent]: tries })
  }

  /** Another tab has tried since, or the page from which the browser has gone back to this one. */
  function hearOfOthers() {
    const { inDoubt, paid, at } = restored(intent)
    if (at > tries.at && (inDoubt || paid > tries.paid)) tries.inDoubt = true
  }

  async function isWanted() {
    hearOfOthers()
    const paidBefore = tries.paid
    const isPaidMeanwhile = () => tries.paid > paidBefore
    if (!(await isStillWanted(page))) return false
    if (tries.withHost && !(await ask('支付结果尚未返回，仍要再次支付吗？'))) return false
    if (isPaidMeanwhile()) return false
    if (tries.paid && !(await ask('已经支付成功，仍要再次支付吗？'))) return false
    if (tries.inDoubt && !(await ask('上一次可能已提交成功，仍要再次提交吗？'))) return false
    return !isPaidMeanwhile()
  }

  /** Whether a try is out, from whatever page; tells the user if so. */
  function refusesMeanwhile() {
    if (tries.isOut) toast('上一次提交还没有结果，请稍后再试')
    return tries.isOut
  }

  /** Gives the answer, or nothing if nothing was sent. Stand it inside `useSubmit` or `useSend`. */
  async function spend<Answer extends ServiceAnswer>(send: Send<Answer>) {
    // On another page, for this one's own button rests.
    if (refusesMeanwhile()) return
    if (Date.now() < tries.restsUntil) return void (tries.restsUntil = Date.now() + SETTLING)
    tries.isOut = true
    try {
      return await sendIfWanted(send)
    } finally {
      tries.isOut = false
    }
  }

  async function sendIfWanted<Answer extends ServiceAnswer>(send: Send<Answer>): Promise<Answer | undefined> {
    if (!(await isWanted())) return
    const { inDoubt } = tries
    change({ inDoubt: !harmless })
    try {
      const answer = (await send()) as Answer | undefined
      change({ inDoubt: false })
      if (answer && isGood(answer)) tries.restsUntil = Date.now() + SETTLING
      return answer
    } catch (error) {
      if (!(error instanceof LostAnswer)) change({ inDoubt })
      if (error instanceof SessionChanged && memberToken()) {
        if (page === topPage()) return sendIfWanted(send)
        // A question would seem to be about the next page.
        toast('刚才的操作没有提交')
      }
      throw error
    }
  }

  /**
   * Hands a pay answer's `data` to the payment app, tells the user how it ended, and says whether it is paid.
   * Do not hold a button on it: a host may never answer.
   */
  async function payInApp(kind: PayApp, parameters: PayParameters) {
    const begunAt = Date.now()
    change({ withHost: tries.withHost + 1 })
    try {
      const result = await plugins.onPayment(payloadOf(kind, parameters), kind)
      if (result === 'success') {
        notePaid()
        toast('支付成功', { icon: 'success' })
      } else if (result === 'fail') toast('支付失败')
      else {
        // As good as no answer: it still counts as the host's.
        change({ withHost: tries.withHost + 1 })
        void alert('支付失败')
      }
      return result === 'success'
    } catch (error) {
      return showHostError(error) ?? false
    } finally {
      change({ withHost: tries.withHost - 1 })
      topPage()?.emit('change', begunAt)
    }
  }

  /** Whatever else stands open to pay for the same is over, and a further payment is asked about. */
  function notePaid() {
    change({ paid: tries.paid + 1 })
  }

  /** For the good answer to a payment from the balance. */
  function tellPaid({ message }: ServiceAnswer) {
    notePaid()
    // Over another page, such as the next cashier, it would seem to be about that.
    toast(page === topPage() ? message || '余额支付成功' : '上一笔已由余额支付')
  }

  return { spend, payInApp, refusesMeanwhile, tellPaid, isOut, timesPaid: () => tries.paid }
}
