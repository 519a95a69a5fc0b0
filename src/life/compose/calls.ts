import type { PayCode, PayParameters } from '@/pay/records'
import { call } from '@/service/client'
import type { Loose } from '@/service/loose'
import type { LifePreinfo, PacketTerms, PinOffer, PosterShare } from './records'

type OfPost = { life_id?: string }
type OfPacket = { hongbao_id: Loose }
/** `money` is the member's balance. */
type Saved = { hongbao_id?: Loose; money?: Loose }

export const lmtinfpreinfo = call<{ from?: string; cate_id?: string }, LifePreinfo>('life/life/preinfo')
export const lmtinfgetgold = call<void, unknown, { gold?: Loose }>('life/life/getgold')
export const lmtinfcreate = call<Record<string, unknown>, { life_id?: Loose }>('life/life/create', {
  spends: true,
})

export const lmtinflifestick = call<OfPost, PinOffer>('life/life/stick')
export const loadPinOffer = lmtinflifestick
export const lmtinfliferestick = call<OfPost & { stick_id: Loose }>('life/life/restick', { spends: true })
export const buyPin = lmtinfliferestick
export const lmtinflifeshare = call<OfPost, PosterShare>('life/life/share')

export const lmtinfhongbao = call<OfPacket, { detail?: PacketTerms | [] }>('life/hongbao/hongbao')
export const lmtinfhongbaocreate = call<OfPost & PacketTerms, Saved>('life/hongbao/create', { changes: true })
export const lmtinfhongbaoedit = call<OfPost & OfPacket & PacketTerms, Saved>('life/hongbao/edit', {
  changes: true,
})
export const lmtinfpaylifeHongbao = call<
  OfPost & OfPacket & { code: PayCode; is_unipay: '1'; in_weixin: '' },
  PayParameters
>('client/payment/lifeHongbao', { spends: true })
