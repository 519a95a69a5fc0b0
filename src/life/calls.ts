import { call } from '@/service/client'
import type { Id } from '@/service/loose'
import type { LifeCate, LifePost } from './records'

/** Everybody's posts: those that a search finds, or those of a category or a tag. */
export const lmtinflifeitems = call<
  { page: number } & Partial<Record<'keyword' | 'status' | 'from' | 'tag_id' | 'cate_id' | 'cat_id', string>>,
  { items?: LifePost[] }
>('life/life/items')

/** The categories of one family of posts. */
export const lmtinfcateitems = call<{ from?: string }, { from_title?: string; items?: LifeCate[] }>(
  'life/cate/items',
  { quiet: true },
)

/** Likes a post, or takes the like back. */
export const lmtinfdianzan = call<{ life_id?: Id; status: '1' | '0' | 1 | 0 }>('life/zan/zan', {
  changes: true,
})

/** Collects a post ("life") or follows a member ("life_member"), or ends that. */
export const lmtinflifecollect = call<{ type: 'life' | 'life_member'; can_id?: Id; status: 1 | 0 }>(
  'life/collect/collect',
  { changes: true },
)
