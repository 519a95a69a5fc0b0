import { call } from '@/service/client'
import type { OwnReview, reviewFields } from './records'

/** `file` is the pictures' addresses, joined by ",". */
type Review = ReturnType<typeof reviewFields> & { order_id: string; file: string }

export const waimaiOrderComment = call<Review>('client/waimai/order/comment', { changes: true })
export const waimaiOrderCommentDetail = call<{ comment_id: string }, { detail?: OwnReview }>(
  'client/waimai/order/comment_detail',
)
