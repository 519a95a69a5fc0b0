// The one sum that the phone makes: the server prices the goods and the add-ons apart.
import { text, type Loose } from '@/service/loose'
import { cents, yuan } from '@/service/money'
import type { CheckoutInfo } from './records'

const add_num = (a: Loose, b: Loose) => yuan(cents(a) + cents(b))

/** What the whole order costs and saves. Without add-ons both are the server's own texts. */
export const totalsOf = (info: CheckoutInfo) =>
  info.huangou_amount
    ? {
        amount: add_num(info.amount, info.huangou_amount),
        saved: add_num(info.total_youhui, info.huangou_youhui),
      }
    : { amount: text(info.amount), saved: text(info.total_youhui) }
