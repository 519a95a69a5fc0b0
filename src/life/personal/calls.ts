import { call } from '@/service/client'
import type { LifeMember, LifePost } from '../records'

/** A collected post or a followed member. */
export type Collected = LifePost & LifeMember

export const lmtinflifegetCollects = call<
  { type: 'life' | 'life_member'; page: number },
  { items?: Collected[] }
>('life/collect/getCollects')
