// What members write to each other.
import { findMember, type Member } from '../members'
import { field, refuse, signedIn, type Calls } from '../protocol/call'
import { now, state } from '../protocol/state'

export interface Message {
  from: Member
  to: Member
  content: string
  dateline: number
}

/** Oldest first. */
export const messages = state((): Message[] => [])

export const messageCalls: Calls = {
  'life/message/send'(call) {
    const [from, to] = [signedIn(call), findMember(Number(field(call, 'to_uid')))]
    const content = field(call, 'content')
    if (from === to) refuse('不能给自己发消息')
    if (!content.trim()) refuse('消息内容不能为空')
    messages().push({ from, to, content, dateline: now() })
  },
}
