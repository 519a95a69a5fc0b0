// What the engine and its list modules agree on, and the modules that the engine reads itself.
import type { Loose } from '@/service/loose'
import type { MicropageModule } from '@/ui/micropage'

/** The pages that draw micro pages. */
export type Host = 'start' | 'channel' | 'life'

export interface ListModule extends MicropageModule {
  /** "not_show" hides the comments under posts. */
  comment?: string
  product_type?: Loose
  news_items?: unknown[]
  cate_items?: unknown[]
}

export interface SaleModule extends MicropageModule {
  items?: { product_id?: Loose; huodong_ltime?: Loose }[]
}

/** What every list module is given. A block is given only `module`. */
export interface ListProps<Item = unknown, Cate = unknown> {
  module: ListModule
  /** The items so far. */
  items: readonly Item[]
  cates: readonly Cate[]
  /** The module's bar sticks, `magtop` px from the top. Its panels close when this turns false. */
  topflag: boolean
  magtop: number
  /** More pages may come. Once not, `scrolltxt` ends the list. */
  scrollflag: boolean
  scrolltxt: string
}

/** What the user has chosen in a list, under the names that its modules report. */
export interface Choice {
  status?: Loose
  cate_id?: Loose | Loose[]
  order?: Loose
  type?: Loose
  need_yuyue?: Loose
  groupby?: Loose
  pei?: Loose
  youhui?: Loose
  feature?: Loose
}
