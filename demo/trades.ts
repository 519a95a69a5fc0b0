// Payments that wait for a payment app. A pay call opens a trade; the host's stand-in reports it paid.
import { Hono } from 'hono'
import { Answer, money } from './protocol/call'
import { now, state } from './protocol/state'

interface Trade {
  /** In cents. */
  amount: number
  paid: boolean
  /** Delivers what was bought. It may `refuse`; then nothing is charged. */
  onPaid: () => void
}

export const trades = state(() => new Map<string, Trade>())

/** Opens a trade and gives the `data` of the pay answer: what the payment app of that kind needs. */
export function openTrade(kind: 'wxpay' | 'alipay', amount: number, onPaid: () => void) {
  const trade_no = `T${now()}${String(trades().size + 1).padStart(4, '0')}`
  trades().set(trade_no, { amount, paid: false, onPaid })
  return kind === 'wxpay'
    ? { prepayid: trade_no, timestamp: String(now()), amount: money(amount), sign: 'demo' }
    : { signstr: `out_trade_no=${trade_no}&total_amount=${money(amount)}`, sign: 'demo', sign_type: 'RSA2' }
}

/** Stands in for the payment apps' notice to the server. The body is the payload that the host was given. */
export const paymentApp = new Hono().post('/', async context => {
  const trade = trades().get(/T\d{14,}/.exec(await context.req.text())?.[0] ?? '')
  if (!trade || trade.paid) return context.json({ error: '211', message: '交易不存在或已支付' })
  try {
    trade.onPaid()
  } catch (thrown) {
    if (thrown instanceof Answer) return context.json(thrown.body)
    throw thrown
  }
  trade.paid = true
  return context.json({ error: '0', message: 'success' })
})
