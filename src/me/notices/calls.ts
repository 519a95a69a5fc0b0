import { call } from '@/service/client'
import type { Id, Loose } from '@/service/loose'

export interface MemberNotice {
  message_id?: Id
  title?: string
  dateline?: Loose
  /** Zero while unread. */
  is_read?: Loose
  /** Markup. */
  content?: string
}

type Notice = { message_id?: string }

export const ucenterMsg = call<{ page: number }, { items?: MemberNotice[] }>('client/member/msg/msg')
export const ucenterMsgDetail = call<Notice, MemberNotice>('client/member/msg/msgdetail')
export const ucenterMsgRead = call<Notice>('client/member/msg/readmsg', { changes: true })
