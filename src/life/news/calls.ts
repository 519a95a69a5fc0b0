import { call } from '@/service/client'
import type { Id, Loose } from '@/service/loose'

export interface NewsArticle {
  news_id?: Id
  /** 0 text, perhaps with a picture; 1 video. */
  type?: Loose
  title?: string
  thumb?: string
  /** The name of its source. */
  from?: string
  views?: Loose
  comments?: Loose
  /** A display text. */
  dateline?: string
}

export const lmtinfnewsitems = call<{ page: number; cate_id: Loose }, { items?: NewsArticle[] }>(
  'news/news/getNews',
)
