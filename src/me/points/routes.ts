import { routeTo } from '@/kit/navigation/route'
import { text, type Loose } from '@/service/loose'

/** What points can be exchanged for: red packets or a delivery card. */
export type ExchangeKind = 'hongbao' | 'peicard'

const PAGES = {
  hongbao: '/pages/integralactivity/hongbao',
  peicard: '/pages/integralactivity/peicar',
} as const

export const exchangeRoute = (kind: ExchangeKind, huodong_id: Loose) =>
  routeTo(PAGES[kind], { id: text(huodong_id) })
