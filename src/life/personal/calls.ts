import { call } from '@/service/client'
import type { LifeMember, LifePost } from '../records'

/** A collected post or a followed member. A member whom the viewer has since let go is marked by the app. */
export type Collected = LifePost & LifeMember & { unfollowed?: boolean }

export const lmtinflifegetCollects = call<
  { type: 'life' | 'life_member'; page: number },
  { items?: Collected[] }
>('life/collect/getCollects')
