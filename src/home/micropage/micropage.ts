// A micro page is a screen that the server composes: a list of modules, and the first page of its list.
import type { Loose } from '@/service/loose'
import type { Footer } from '@/ui/footer/records'

/** What all modules have. Whoever draws a kind declares the rest. Colours are hex digits without "#". */
export interface MicropageModule {
  /** The kind. */
  module: string
  /** The layout. */
  default?: string
  background_color?: string
  open?: Loose
  items?: unknown[]
  /** The post family of a module of posts. */
  lifefrom?: string
  /** Whose stores a `shop` module lists: "all" or "waimai". */
  from?: string
}

export type FooterModule = MicropageModule & Footer

/** A line of the activity ticker. */
export interface BarrageLine {
  from?: string
  title?: string
  format_time?: string
  photo?: string
  link?: string
}

export interface FirstPage {
  items?: unknown[]
  cate_items?: unknown[]
}

export interface Micropage {
  micropage_id?: Loose
  config?: MicropageModule[]
  /** The home page's answer has a record with `items` in its place. */
  barrage?: BarrageLine[] & { items?: BarrageLine[] }
  mall?: FirstPage
  waimai?: FirstPage
  product?: FirstPage
  /** Unread messages. */
  total_count?: Loose
  /** The post family that publishing starts from. */
  type?: string
}
