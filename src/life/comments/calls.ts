import { call } from '@/service/client'
import type { Id, Loose } from '@/service/loose'
import type { LifeComment, LifeReply } from './records'

type Subject = { life_id?: Id } | { news_id?: Id }
export type Deletion = { type: 1; comment_id?: Id } | { type: 2; reply_id?: Id }
type Answering = { comment_id?: Id; content: string; to_reply_id?: Id }
type CommentPage = { items?: LifeComment[]; comments?: Loose; is_comment?: Loose }
type ReplyPage = { comment?: LifeComment; items?: LifeReply[] }

/** Posts and articles have the same five calls. */
export const postComments = {
  page: call<Subject & { page: number }, CommentPage>('life/comment/items'),
  write: call<Subject & { content: string }>('life/comment/comment', { personal: true }),
  replies: call<{ comment_id?: Id; page: number }, ReplyPage>('life/comment/detail'),
  reply: call<Answering>('life/comment/reply', { personal: true }),
  remove: call<Deletion>('life/comment/delete', { changes: true }),
}

export const newsComments: typeof postComments = {
  page: call('news/news/comment'),
  write: call('news/comment/comment', { personal: true }),
  replies: call('news/comment/detail'),
  reply: call('news/comment/reply', { personal: true }),
  remove: call('news/comment/delete', { changes: true }),
}
