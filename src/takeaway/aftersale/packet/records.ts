// The red packets that an order hands out, as the server tells of them. Amounts are yuan, times Unix seconds.
import type { Loose } from '@/service/loose'

/** One grab. */
export interface HongbaoLogRow {
  /** Above 0 for one that exists. */
  log_id?: Loose
  amount?: Loose
  /** On for the best luck of the order. */
  is_optimum?: Loose
  face?: string
  nickname?: string
  dateline?: Loose
}

export interface GrabbedPacket {
  amount?: Loose
  min_amount?: Loose
  title?: string
  ltime?: Loose
  limit_time_label?: string
  from_label?: string
}

export interface OrderShare {
  /** On if this very request has grabbed one. */
  hb_xin_lingqu?: Loose
  /** The visitor's own grab, and its packet. */
  myhb_log?: HongbaoLogRow
  myhb?: GrabbedPacket
  log_list?: HongbaoLogRow[]
  /** The visitor, if the server knows them. */
  member?: { mobile?: Loose } | false | null | 0 | ''
  /** `desc` is the rules, as markup. */
  hb_cfg?: { desc?: string }
}
