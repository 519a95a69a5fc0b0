// A member's red packets and coupons as the wallet lists them, and two ways to new packets: a code, and being new.
import { dateText } from '../orders/times'
import { Answer, field, pageOf, refuse, signedIn, type Calls } from '../protocol/call'
import { state } from '../protocol/state'
import { couponRecord, coupons } from './coupons'
import { announcePackets, givePacket, packets, packetsOf, walletPacket } from './packets'
import { inDays, isSpendable, isSpent } from './vouchers'

/** The exchange codes that nobody has used yet. */
const codes = state(
  () =>
    new Map([
      ['LUMETRA', { title: '见面礼红包', amount: 600, least: 2500 }],
      ['WEEKEND', { title: '周末加餐红包', amount: 1000, least: 5000 }],
    ]),
)

/**
 * Stored as the source of each welcome packet and matched again in getNewHongbao. Sample packet 1
 * carries the same text, so it is listed among the gifts for as long as its owner can spend it.
 */
const NEWCOMER = '新人礼包'
const NEWCOMER_PACKETS = [
  { title: '首单红包', amount: 800, least: 2000 },
  { title: '新人专享红包', amount: 500, least: 2000 },
  { title: '夜宵红包', amount: 300, least: 1500 },
]

export const voucherCalls: Calls = {
  'client/index/getTjHongbao': announcePackets,

  'client/member/hongbao/index': call => ({
    items: pageOf(call, packetsOf(signedIn(call)).reverse()).map(walletPacket),
  }),

  'client/member/hongbao/history'(call) {
    const member = signedIn(call)
    const spent = packets().filter(packet => isSpent(packet, member))
    // Latest end of validity first. The sort works on the filter's new array, so the shared list
    // keeps its order.
    spent.sort((a, b) => b.ltime - a.ltime)
    return { items: pageOf(call, spent).map(walletPacket) }
  },

  'client/member/coupon/index'(call) {
    const member = signedIn(call)
    // Any status but '1', a missing one included, lists the used and expired coupons.
    const isListed = field(call, 'status') === '1' ? isSpendable : isSpent
    const listed = coupons().filter(coupon => isListed(coupon, member))
    return {
      items: pageOf(call, listed).map(coupon => ({
        ...couponRecord(coupon),
        ltime: coupon.ltime,
        order_id: String(coupon.order_id ?? 0),
      })),
    }
  },

  'client/member/hongbao/exchange'(call) {
    const { uid } = signedIn(call)
    const code = field(call, 'sn')
    const packet = codes().get(code) ?? refuse('兑换码不存在或已被使用')
    // A code works once for the whole city, not once per member: with its entry gone, the next
    // lookup is refused.
    codes().delete(code)
    givePacket({ ...packet, uid, ltime: inDays(15), source: '兑换码' })
    return new Answer({ message: '兑换成功' })
  },

  'client/member/hongbao/getNewHongbao'(call) {
    const member = signedIn(call)
    for (const packet of member.isNewcomer ? NEWCOMER_PACKETS : [])
      givePacket({ ...packet, uid: member.uid, ltime: inDays(7), source: NEWCOMER })
    // Clearing the flag keeps a second call from giving the packets again. The answer is read from
    // the wallet rather than from what was just given, so later calls still list the gifts that
    // are neither used nor expired.
    member.isNewcomer = false
    const gifts = packetsOf(member).filter(packet => packet.source === NEWCOMER)
    return {
      items: gifts.map(packet => ({
        ...walletPacket(packet),
        ltime_label: dateText(packet.ltime),
        limit_time_label: '全天可用',
      })),
    }
  },
}
