import { call } from '@/service/client'
import type { Id, Loose } from '@/service/loose'

/** A post's red packet. The post carries its conditions and counts; its log also names the sender and the sums. */
export interface LifeHongbao {
  need_comment?: Loose
  need_password?: Loose
  /** Shares in all, and those taken. */
  number?: Loose
  pick_number?: Loose
  face?: string
  nickname?: string
  title?: string
  /** Yuan: in all, taken, and the viewer's share. */
  hongbao_amount?: Loose
  pick_amount?: Loose
  my_amount?: Loose
}

interface Grab {
  face?: string
  nickname?: string
  amount?: Loose
  is_max?: Loose
}

export const lmtinflifehongbaogetHongbao = call<{ life_id?: Id; hongbao_id?: Id; password?: string }>(
  'life/hongbao/getHongbao',
  { changes: true },
)
export const lmtinflifehongbaologs = call<
  { hongbao_id?: Id; page: number },
  { hongbao?: LifeHongbao; items?: Grab[] }
>('life/hongbao/logs')
