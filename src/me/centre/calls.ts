import { call } from '@/service/client'
import type { MemberCenter } from './records'

export const ucenterMyCenter = call<void, MemberCenter>('client/member/my_center')
