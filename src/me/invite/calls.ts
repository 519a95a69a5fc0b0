import { call } from '@/service/client'
import type { Loose } from '@/service/loose'
import type { HeldPacket } from '../vouchers/records'
import type { InviteStatus } from './figures'
import type { Invitation, Invitations, InviteRecord } from './records'

export const ucenterInviteFriend = call<void, Invitations>('client/member/invite/invite')
export const ucenterInviteLog = call<{ page: number; status: InviteStatus }, InviteRecord[]>(
  'client/member/invite/invitelog',
)

export const ucenterInviteShare = call<{ pid?: string }, Invitation>('client/member/invite/index')
export const ucenterInviteHandle = call<
  { pid?: string; mobile: string; sms_code: string; uni_sign: 1 },
  unknown,
  { uid?: Loose }
>('client/member/invite/invite_handle', { changes: true })
export const ucenterInviteDetail = call<{ uid: Loose }, { hongbaos?: HeldPacket[]; down_link?: string }>(
  'client/member/invite/detail',
)
