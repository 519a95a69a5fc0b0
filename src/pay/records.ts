import type { Loose } from '@/service/loose'

/** The payment apps, which the native host runs. */
export type PayApp = 'alipay' | 'wxpay'

/** How to pay: "money" is the balance. */
export type PayCode = 'money' | PayApp

export interface OrderToPay {
  amount?: Loose
  /** What the balance has already paid of it. */
  money?: Loose
  /** Whole seconds left to pay. */
  pay_ltime?: Loose
}

/** A delivery card or a red-packet package, as its seller hands it to the cashier. */
export interface PayTwoOrder {
  /** "peicard" or "hbpackage". */
  from?: string
  card_id?: Loose
  package_id?: Loose
  amount?: Loose
  title?: string
}

/** The `data` of a pay answer, as a ready text or a record. These are Alipay's fields; WeChat Pay's are passed on unread. */
export type PayParameters = string | { signstr?: string; sign?: string; sign_type?: string }

/** A payment for the chat app's own browser. */
export interface BrowserTrade {
  jsApiParameters: unknown
  trade_no: string
  amount: string | number
}
