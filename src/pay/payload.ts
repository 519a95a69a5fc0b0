import { text } from '@/service/loose'
import type { PayApp, PayParameters } from './records'

/**
 * The text that the host hands to a payment app: ready made by the server, or put together from its record. It is signed,
 * so nothing is encoded or left out. Empty if the answer holds nothing to pay.
 */
export function payloadOf(kind: PayApp, data: PayParameters) {
  if (typeof data === 'string') return data
  if (kind === 'wxpay') return Object.keys(data).length ? JSON.stringify(data) : ''
  return data.signstr ? `${data.signstr}&sign=${text(data.sign)}&sign_type=${text(data.sign_type)}` : ''
}
