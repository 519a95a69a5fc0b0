import { call } from '@/service/client'
import type { Loose } from '@/service/loose'

/** Red packets that the member has been given. */
export interface Gift {
  /** 1: claiming only closes the card. */
  type?: Loose
  background?: string
  /** `dateline` is when a packet ends. */
  items?: { amount?: Loose; title?: string; min_amount?: Loose; dateline?: Loose }[]
}

export const getTjHongbao = call<void, { hongbao?: Gift }>('client/index/getTjHongbao')
