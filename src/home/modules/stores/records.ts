import type { Id, Loose } from '@/service/loose'

/** A store of the same-city mall. */
export interface MallShop {
  shop_id?: Id
  logo?: string
  title?: string
  avg_score?: Loose
  views?: Loose
  /** Its opening hours, in words. */
  yy_time?: string
  have_mall?: Loose
  have_waimai?: Loose
  juli_label?: string
  tags?: string[]
}
