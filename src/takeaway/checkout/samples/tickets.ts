import type { VoucherTicket } from '@/me/vouchers/tickets'

/** The two tickets of a chooser page, by index. */
export const sampleTickets = (title: string): VoucherTicket[] =>
  [10, 20].map((value, id) => ({
    id,
    value,
    condition: '满¥50可用',
    title,
    validity: '有效期至：2018-07-11 18:00-20:00可用',
    unusable: false,
  }))
