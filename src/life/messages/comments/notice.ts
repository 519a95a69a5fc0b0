// What a received or sent comment says, and what answering or deleting it sends.
import { isId, record, text } from '@/service/loose'
import type { CommentNotice } from '../records'

export const isReply = (notice: CommentNotice) => isId(notice.reply_id)
const answersReply = (notice: CommentNotice) => isId(notice.to_reply_id)

export const nameOf = (nickname?: string) => nickname || '匿名用户'

/** What stands before one's own reply. */
export function sentLabel(notice: CommentNotice) {
  const name = answersReply(notice)
    ? text(record(notice.reply)?.nickname)
    : nameOf(record(notice.comment)?.nickname)
  return `回复${name}：`
}

/** The words that a reply answers; nothing if the server has left them out. */
export function quotedLine(notice: CommentNotice) {
  const comment = record(notice.comment)
  const reply = record(notice.reply)
  if (!answersReply(notice)) return comment && `${nameOf(comment.nickname)}：${text(comment.content)}`
  return reply && `${nameOf(reply.nickname)}回复${nameOf(reply.to_nickname)}：${text(reply.content)}`
}

/** The server wants every field, also the empty ones. */
const idsOf = (notice: CommentNotice) => ({
  comment_id: notice.comment_id ?? '',
  reply_id: isReply(notice) ? notice.reply_id : '',
})

export function answerTo(notice: CommentNotice, content: string) {
  const { comment_id, reply_id } = idsOf(notice)
  return { comment_id, content, to_reply_id: reply_id }
}

export const deletionOf = (notice: CommentNotice) =>
  ({ type: isReply(notice) ? 2 : 1, ...idsOf(notice) }) as const

export const REPLY_LIMIT = 260

/** White space does not count. */
export const replyLength = (draft: string) => draft.replace(/\s/g, '').length

/** A draft that is too long loses its end, and never half an emoji. */
export const cutReply = (draft: string) =>
  replyLength(draft) > REPLY_LIMIT ? draft.slice(0, REPLY_LIMIT).replace(/\p{Surrogate}$/u, '') : draft
