import { call } from '@/service/client'
import type { Id } from '@/service/loose'
import type { CommentNotice, LifeChatMessage, LifeConversation, PraiseNotice, ShieldedUser } from './records'

type Page = { page: number }
type Partner = { to_uid?: Id }
type Messages = { items?: LifeChatMessage[]; last_msg_id?: Id }

export const conversationList = call<void, { items?: LifeConversation[] }>('life/message/index')
export const deleteConversation = call<Partner>('life/message/delete', { personal: true })

/** Newest first. */
export const chatHistory = call<Partner & Page, Messages & { to_nickname?: string }>('life/message/message')
/** Oldest first. */
export const messagesAfter = call<Partner & { last_msg_id: Id }, Messages>('life/message/get_message', {
  quiet: true,
})
export const sendMessage = call<Partner & { content: string }>('life/message/send', {
  quiet: true,
  personal: true,
})

export const blockList = call<Page, { items?: ShieldedUser[] }>('life/shield/getShield')
export const setBlocked = call<{ shield_uid?: Id; status: 1 | 0 }>('life/shield/shield', { personal: true })

export const receivedLikes = call<Page, { items?: PraiseNotice[] }>('life/zan/getZan')
export const receivedComments = call<Page, { items?: CommentNotice[] }>('life/comment/myReceive')
export const sentComments = call<Page, { items?: CommentNotice[] }>('life/comment/mySend')
