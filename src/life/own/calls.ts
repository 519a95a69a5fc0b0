import { call } from '@/service/client'
import type { Id } from '@/service/loose'
import type { LifePost } from '../records'

/** `status` 1 published, 2 under review, 3 no longer valid. */
export const lmtinflifemyItems = call<{ status: number; page: number }, { items?: LifePost[] }>(
  'life/life/myItems',
)

/** `status` 1 deletes, 2 revokes. */
export const lmtinflifelifdelete = call<{ life_id: Id; status: 1 | 2 }>('life/life/delete', { changes: true })
