import { call } from '@/service/client'
import type { Id, Loose } from '@/service/loose'

/** A delivery card, on sale or held. Amounts are yuan, shown as they came. */
export interface Peicard {
  title?: string
  /** The picture that it is drawn on. */
  photo?: string
  /** Orders a day that it helps with. */
  limits?: Loose
  /** The most that it takes off one delivery fee. */
  reduce?: Loose

  // On sale
  card_id?: Id
  amount?: Loose
  days?: Loose

  // Held
  cid?: Id
  ltime?: Loose
}

interface PeicardLog {
  dateline?: Loose
  money?: Loose
}

export const ucenterPeiCard = call<void, { items?: Peicard[] }>('client/member/peicard/peicard')
export const ucenterMyCard = call<void, { moneys?: Loose; items?: Peicard[] }>('client/member/peicard/mycard')
export const ucenterMyCardLogs = call<{ page: number }, { items?: PeicardLog[] }>(
  'client/member/peicard/cardlogs',
)
