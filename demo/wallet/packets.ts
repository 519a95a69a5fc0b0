// Red packets: money off any store's order, from a least amount on.
import type { Member } from '../members'
import { poster } from '../pictures/address'
import { money, type Call } from '../protocol/call'
import { state } from '../protocol/state'
import { inDays, isSpendable, type Voucher } from './vouchers'

export interface Packet extends Voucher {
  hongbao_id: number
  /** Given by the platform and not yet shown to its owner. */
  isNews?: boolean
}

export const packets = state((): Packet[] => [
  { hongbao_id: 1, uid: 1, title: '新人专享红包', amount: 500, least: 2000, ltime: inDays(7), isNews: true },
  { hongbao_id: 2, uid: 1, title: '天天红包', amount: 200, least: 1000, ltime: inDays(3), isNews: true },
  { hongbao_id: 3, uid: 1, title: '聚餐大红包', amount: 3000, least: 20000, ltime: inDays(30) },
  { hongbao_id: 4, uid: 1, title: '周末红包', amount: 400, least: 1500, ltime: inDays(-2) },
  { hongbao_id: 5, uid: 2, title: '老朋友红包', amount: 800, least: 4000, ltime: inDays(14) },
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
