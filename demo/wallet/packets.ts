// Red packets: money off any store's order, from a least amount on.
import { poster } from '../pictures/address'
import { money, type Call } from '../protocol/call'
import type { Member } from '../protocol/member'
import { state } from '../protocol/state'
import { inDays, isSpendable, type Voucher } from './vouchers'

export interface Packet extends Voucher {
  hongbao_id: number
  /** Given by the platform and not yet shown to its owner. */
  isNews?: boolean
  /** Where it came from; the platform unless told. */
  source?: string
}

// prettier-ignore
export const packets = state((): Packet[] => [
  { hongbao_id: 1, uid: 1, title: '新人专享红包', amount: 500, least: 2000, ltime: inDays(7), isNews: true, source: '新人礼包' },
  { hongbao_id: 2, uid: 1, title: '天天红包', amount: 200, least: 1000, ltime: inDays(3), isNews: true },
  { hongbao_id: 3, uid: 1, title: '聚餐大红包', amount: 3000, least: 20000, ltime: inDays(30) },
  { hongbao_id: 4, uid: 1, title: '周末红包', amount: 400, least: 1500, ltime: inDays(-2) },
  { hongbao_id: 5, uid: 2, title: '老朋友红包', amount: 800, least: 4000, ltime: inDays(14) },
  { hongbao_id: 6, uid: 1, title: '积分红包', amount: 200, least: 1500, ltime: inDays(-43), order_id: 874, source: '积分兑换' },
  { hongbao_id: 7, uid: 1, title: '雨天暖心红包', amount: 300, least: 2500, ltime: inDays(-68), order_id: 826 },
  { hongbao_id: 8, uid: 1, title: '签到红包', amount: 100, least: 500, ltime: inDays(-2), source: '签到奖励' },
])

export const packetsOf = (member: Member) => packets().filter(packet => isSpendable(packet, member))

export function givePacket(packet: Omit<Packet, 'hongbao_id'>) {
  packets().push({ ...packet, hongbao_id: packets().length + 1 })
}

export const packetRecord = (packet: Packet) => ({
  hongbao_id: String(packet.hongbao_id),
  title: packet.title,
  amount: money(packet.amount),
  min_amount: money(packet.least),
})

/** As the wallet's own pages list it. */
export const walletPacket = (packet: Packet) => ({
  ...packetRecord(packet),
  ltime: packet.ltime,
  limit_stime: '00:00',
  limit_ltime: '23:59',
  from_label: packet.source ?? '平台赠送',
  order_id: String(packet.order_id ?? 0),
})

/** The packets that the start page has not shown yet. They are in the wallet already, so claiming only closes. */
export function announcePackets({ member }: Call) {
  const news = member ? packetsOf(member).filter(packet => packet.isNews) : []
  for (const packet of news) packet.isNews = false
  return {
    hongbao: {
      type: 1,
      background: poster('red-envelope', {
        title: '送你红包',
        line: '下单立减',
        hue: 5,
        width: 640,
        height: 300,
      }),
      items: news.map(packet => ({ ...packetRecord(packet), dateline: packet.ltime })),
    },
  }
}
