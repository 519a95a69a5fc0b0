import { call } from '@/service/client'
import type { Id } from '@/service/loose'
import type { LifeComment } from '../comments/records'
import type { LifeSignLog } from './event/button'
import type { LifePostDetail } from './record'

type PostId = { life_id?: Id }
type Detail = { detail?: LifePostDetail; items?: LifeComment[] }

export const lmtinflifedetail = call<PostId, Detail>('life/life/detail')
export const lmtinfnewsdetail = call<{ news_id?: Id }, Detail>('news/news/detail')
export const lmtinfnewsdianzan = call<{ news_id?: Id; status: 1 | 0 }>('news/zan/zan', { changes: true })
export const lmtinflifereport = call<PostId & { content: string }>('life/life/report', { personal: true })
export const lmtinflifemessagesend = call<{ to_uid?: Id; content: string }>('life/message/send', {
  personal: true,
})
export const lmtinflifesign = call<
  PostId & { contact: string; mobile: string },
  { huodong_log?: LifeSignLog }
>('life/life/sign', { personal: true })
export const lmtinflifesignlog = call<PostId & { page: number }, { items?: LifeSignLog[] }>(
  'life/life/sign_log',
)
