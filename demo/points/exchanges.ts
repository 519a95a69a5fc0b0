// The two exchanges: points for red packets, and points for a delivery card. Money is in cents.
import { field, money, pageOf, refuse, signedIn, type Call, type Calls } from '../protocol/call'
import type { Member } from '../protocol/member'
import { daysAgo, now, state } from '../protocol/state'
import { cardOfferRecord, cardOffers, giveCard } from '../wallet/cards'
import { book } from '../wallet/ledger'
import { givePacket } from '../wallet/packets'
import { inDays } from '../wallet/vouchers'

/**
 * The lottery lists these too, as the ways to other activities.
 */
export const ACTIVITY_IDS = { hongbao: '1', peicard: '2' }
type Kind = keyof typeof ACTIVITY_IDS

/**
 * `least` is the order value that a packet needs, `day` its life in days and `integral` its price
 * in points.
 */
const PACKETS = [
  { title: '3元通用红包', type: 'all', amount: 3_00, least: 15_00, day: 7, integral: 150 },
  { title: '6元外卖红包', type: 'waimai', amount: 6_00, least: 25_00, day: 7, integral: 280 },
  { title: '15元聚餐红包', type: 'waimai', amount: 15_00, least: 80_00, day: 15, integral: 680 },
]
const CARD = { offer: cardOffers[0], integral: 500 }

/**
 * Built once at load from the constants above, so the prices shown and the prices charged have one
 * source. Cents become text here, while `day` and `integral` stay numbers.
 */
const ACTIVITIES = {
  hongbao: {
    intro:
      '1. 兑换后红包即时到账，下单时可选用。\n2. 每笔订单限用一个红包，不找零。\n3. 已兑换的积分不予退还。',
    config: PACKETS.map(({ amount, least, ...rest }) => ({
      ...rest,
      amount: money(amount),
      min_amount: money(least),
      limit_time_label: '全天可用',
    })),
  },
  peicard: {
    intro: '1. 兑换后配送会员卡立即生效。\n2. 下单时自动减免配送费。\n3. 已兑换的积分不予退还。',
    config: { ...cardOfferRecord(CARD.offer), integral: CARD.integral },
  },
}

/** Newest first. */
const exchanges = state(() => [{ uid: 1, intro: '积分兑换红包', integral: 200, dateline: daysAgo(58.2) }])

/**
 * `Object.keys` gives plain strings, hence the cast. An id that fits neither activity is refused.
 */
function kindOf(call: Call) {
  const kinds = Object.keys(ACTIVITY_IDS) as Kind[]
  return kinds.find(kind => ACTIVITY_IDS[kind] === field(call, 'huodong_id')) ?? refuse('活动不存在')
}

/**
 * Books the points first: if that throws, no exchange is logged, and the callers do not reach
 * their handing over. Adding at the front keeps the list in its order.
 */
function pay(member: Member, integral: number, title: string) {
  const intro = `兑换${title}`
  book(member, 'points', -integral, intro)
  exchanges().unshift({ uid: member.uid, intro, integral, dateline: now() })
}

export const exchangeCalls: Calls = {
  'client/member/jifen/exchange'(call) {
    const type = kindOf(call)
    // Each exchange points to the other one, so a third kind would need more than this choice.
    const other = type === 'hongbao' ? 'peicard' : 'hongbao'
    return { items: { type, ...ACTIVITIES[type] }, otherExchange: { huodong_id: ACTIVITY_IDS[other] } }
  },

  'client/member/jifen/change'(call) {
    const member = signedIn(call)
    // A packet has no id in the request. It is found by its price and its value as text, such as
    // "150" with "3.00", and both must fit the same entry, so nobody gets a larger packet at a
    // smaller price.
    const offer = PACKETS.find(
      ({ integral, amount }) =>
        String(integral) === field(call, 'integral') && money(amount) === field(call, 'amount'),
    )
    // The activity has to fit as well: a valid packet asked for under the card's id is refused.
    if (!offer || kindOf(call) !== 'hongbao') refuse('该红包不可兑换')
    const { title, amount, least, day, integral } = offer
    pay(member, integral, title)
    givePacket({ uid: member.uid, title, amount, least, ltime: inDays(day), source: '积分兑换' })
  },

  'client/member/jifen/changeCard'(call) {
    const member = signedIn(call)
    if (kindOf(call) !== 'peicard') refuse('该配送卡不可兑换')
    // Price and card both come from `CARD`; the request merely names the activity.
    pay(member, CARD.integral, CARD.offer.title)
    giveCard(member, CARD.offer)
  },

  'client/member/jifen/loadchangelog'(call) {
    const { uid } = signedIn(call)
    // Filtered before paging, so pages are counted over the member's own exchanges.
    const own = exchanges().filter(exchange => exchange.uid === uid)
    return { items: pageOf(call, own) }
  },
}
