import { call } from '@/service/client'
import type { Loose } from '@/service/loose'

export interface LotteryPrize {
  prize_id?: Loose
  photo?: string
  title?: string
}

export interface LotteryWinner {
  nickname?: string
  intro?: string
}

interface LotteryInfo {
  winning?: LotteryWinner[]
  /** `integral` is the points that one draw costs. */
  detail?: { lottery_id?: Loose; integral?: Loose; intro?: string; prizes?: LotteryPrize[] }
  /** The open exchanges. Any type but "hongbao" is the delivery card's. */
  other?: { type?: string; huodong_id?: Loose }[]
  /** The member's points. */
  jifen?: Loose
}

export interface DrawResult extends LotteryPrize {
  /** "empty" when nothing was won. */
  type?: string
}

interface WinRecord {
  intro?: string
  /** Zero until it is claimed. */
  status?: Loose
  code?: Loose
  dateline?: Loose
}

export const ucenterJifenLottery = call<void, LotteryInfo>('client/member/jifen/lottery')
export const ucenterJifenDraw = call<{ lottery_id: Loose }, DrawResult>('client/member/jifen/draw', {
  spends: true,
})
export const ucenterJifenWinlog = call<{ page: number }, { items?: WinRecord[] }>(
  'client/member/jifen/loadwinlog',
)
