import { call } from '@/service/client'
import type { Loose } from '@/service/loose'

export interface FavouriteStore {
  shop_id?: Loose
  logo?: string
  title?: string
  is_new?: Loose
  /** Sales of the month. */
  orders?: Loose
  /** Delivery, in minutes. */
  pei_time?: Loose
  /** The distance. */
  juli_label?: string
  min_amount?: Loose
  freight?: Loose
  /** On when the platform's riders deliver. */
  pei_type?: Loose
}

export const ucenterCollectList = call<{ page: number }, { collect?: FavouriteStore[] }>(
  'client/member/collect/index',
)
export const ucenterCollectUpdate = call<{ status: 0 | 1; can_id: Loose; type: 'waimai' }>(
  'client/member/collect/collect',
  { changes: true },
)
