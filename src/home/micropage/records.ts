// What the engine and its list modules agree on, and the modules that the engine reads itself.
import type { Loose } from '@/service/loose'
import type { MicropageModule } from './micropage'

/** The pages that draw micro pages. */
export type Host = 'start' | 'channel' | 'life'

export interface ListModule extends MicropageModule {
  /** "not_show" hides the comments under posts. */
  comment?: string
  life_title?: string
  product_type?: Loose
  /** How takeaway stores show their offers: "detail" or "short". */
  youhui?: string
  news_items?: unknown[]
  cate_items?: unknown[]
}

export interface Sale {
  product_id?: Loose
  huodong_ltime?: Loose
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
  /** A page is on its way. */
  busy?: boolean
  /** Asks again for the page that has failed, while one has. */
  retry?: () => unknown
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

/** What only the list modules of one kind are given. */
export interface ListExtras {
  /** The chip or the tab that is chosen, and the page that draws the list. */
  lifelist: { selectid: Loose; status: Loose; host: Host }
  /** The news section pages itself: it is told its category, and how often the bottom has been reached. */
  news: { act: Loose; zxshua: number }
  product: unknown
  shop: unknown
}

/** What the list modules of each kind report: `defineEmits<ListEvents['shop']>()`. */
export interface ListEvents {
  lifelist: {
    totopFn: []
    chooseid: [id: Loose]
    statu: [status: Loose]
    cateselect: [cate_id: Choice['cate_id']]
  }
  news: { totopFn: []; act: [id: Loose] }
  product: { totopFn: []; handlePCateData: [choice: Choice] }
  shop: { totopFn: []; handlePCateData: [choice: Choice]; handleWmData: [choice: Choice] }
}

type Listeners<Events> = {
  [Name in keyof Events & string as `on${Capitalize<Name>}`]: (...values: Events[Name] & unknown[]) => unknown
}

/** The props and listeners that the modules of one kind get beside `ListProps`. */
export type ListBindings<Kind extends keyof ListEvents> = ListExtras[Kind] & Listeners<ListEvents[Kind]>
