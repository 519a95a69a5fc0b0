import { call } from '@/service/client'
import type { Id } from './records'

/** Likes a post, or takes the like back. */
export const lmtinfdianzan = call<{ life_id?: Id; status: '1' | '0' | 1 | 0 }>('life/zan/zan')

/** Collects a post ("life") or follows a member ("life_member"), or ends that. */
export const lmtinflifecollect = call<{ type: 'life' | 'life_member'; can_id?: Id; status: 1 | 0 }>(
  'life/collect/collect',
)
