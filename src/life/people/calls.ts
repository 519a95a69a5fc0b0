import { call } from '@/service/client'
import type { Id } from '@/service/loose'
import type { LifeMember, LifePost } from '../records'

export const lmtinflifehomepage = call<
  { uid: Id; page: number },
  { member?: LifeMember; items?: LifePost[] }
>('life/life/homepage')
export const lmtinfliferecommend = call<void, { items?: LifeMember[] }>('life/collect/recommend')
