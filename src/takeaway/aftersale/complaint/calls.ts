import { call } from '@/service/client'

interface Complaint {
  order_id: string
  content: string
  /** One of the two, never both. */
  staff_id?: string
  shop_id?: string
  /** The pictures' addresses, joined by ",". */
  file: string
}

export const waimaiOrderComplaint = call<Complaint>('client/waimai/order/complaint', { changes: true })
