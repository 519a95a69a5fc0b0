import { call } from '@/service/client'
import type { Loose } from '@/service/loose'
import type { Peicard } from '../../cards/calls'

export interface PacketOffer {
  amount?: Loose
  min_amount?: Loose
  title?: string
  /** Days of validity, from the exchange on. */
  day?: Loose
  limit_time_label?: string
  /** The price in points. */
  integral?: Loose
  /** Where it can be used: "all", "waimai", or else for errands. */
  type?: string
}

export type CardOffer = Peicard & { integral?: Loose }

/** What each kind of activity has in its `config`. */
export interface Offers {
  hongbao: PacketOffer[]
  peicard: CardOffer
}

interface JifenActivity {
  type?: string
  /** The rules. */
  intro?: string
  config?: Offers[keyof Offers]
}

interface Exchange {
  items?: JifenActivity
  /** The open activity of the other kind, if its id is above 0. */
  otherExchange?: { huodong_id?: Loose }
}

interface JifenChangeRecord {
  intro?: string
  integral?: Loose
  dateline?: Loose
}

type Activity = { huodong_id?: string }

export const ucenterJifenExchange = call<Activity, Exchange>('client/member/jifen/exchange')
export const loadActivity = ucenterJifenExchange
export const ucenterJifenChangeHongbao = call<Activity & Pick<PacketOffer, 'integral' | 'amount'>>(
  'client/member/jifen/change',
  { spends: true },
)
export const ucenterJifenChangeCard = call<Activity>('client/member/jifen/changeCard', { spends: true })
export const ucenterJifenChangelog = call<{ page: number }, { items?: JifenChangeRecord[] }>(
  'client/member/jifen/loadchangelog',
)
