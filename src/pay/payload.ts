import { text } from '@/service/loose'
import type { PayApp, PayParameters } from './records'

/** The text that the host hands to a payment app. It is signed, so nothing is encoded or left out. */
export const payloadOf = (kind: PayApp, data: PayParameters) =>
  kind === 'wxpay'
    ? JSON.stringify(data)
    : `${text(data.signstr)}&sign=${text(data.sign)}&sign_type=${text(data.sign_type)}`

/** The same where the server has put Alipay's text together itself: that goes to the host as it came. */
export const readyPayloadOf = (kind: PayApp, data: PayParameters) =>
  kind === 'wxpay' ? JSON.stringify(data) : (data as string)

/** Whether an answer's `data` is something to hand to that payment app. */
export const holdsPayment = (kind: PayApp, data: PayParameters) =>
  kind === 'wxpay' ? Object.keys(data).length > 0 : Boolean(data.signstr)
