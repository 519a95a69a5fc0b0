// The lists that come with a micro page. Modules of one kind share one list, and the last module's list pages.
import { list } from '@/service/loose'
import type { FirstPage, Micropage } from './micropage'
import type { Host, ListModule } from './records'
import { drawnModules } from './table'

export const LIST_KINDS = ['lifelist', 'news', 'product', 'shop'] as const
export type ListKind = (typeof LIST_KINDS)[number]

export const isListKind = (kind: string): kind is ListKind => LIST_KINDS.includes(kind as ListKind)

export interface ListStart {
  kind: ListKind
  /** Its module's. */
  key: string
  module: ListModule
  items: unknown[]
  cates: unknown[]
}

function firstPageOf(module: ListModule, page: Micropage): FirstPage | undefined {
  if (module.module === 'lifelist') return { items: module.items }
  if (module.module === 'news') return { items: module.news_items, cate_items: module.cate_items }
  if (module.module === 'product') return page.product ?? {}
  return module.from === 'all' ? page.mall : module.from === 'waimai' ? page.waimai : undefined
}

/** Of the lists that the host draws, in their order. A store module whose stores did not come counts for nothing. */
export const listStarts = (page: Micropage, host: Host): ListStart[] =>
  drawnModules(list(page.config), host).flatMap(({ module, key }) => {
    const kind = module.module
    const first = isListKind(kind) && firstPageOf(module, page)
    return first ? { kind, key, module, items: list(first.items), cates: list(first.cate_items) } : []
  })
