// The red packets that a paid order hands out: one a member, as long as they last.
import { findOrRegister } from '../account/register'
import { findMember } from '../members'
import { field, money, refuse, type Call, type Calls } from '../protocol/call'
import type { Member } from '../protocol/member'
import { now, state } from '../protocol/state'
import { givePacket } from '../wallet/packets'
import { orders, packetCount } from './orders'
import { SAMPLE_ORDERS } from './samples'

/** In cents, in the order of grabbing. */
const AMOUNTS = [2_00, 3_00, 8_00, 1_50, 2_50]
const PACKET = { title: '下单分享红包', least: 20_00, source: '好友分享' }
const SECONDS_VALID = 7 * 86_400
const RULES = `<p>1. 每个订单可分享5个红包，每人限领1个。</p>
<p>2. 红包领取后<strong>7天内</strong>有效，满20元可用。</p>
<p>3. 红包仅限在线支付的外卖订单使用，每单限用1个。</p>`

/** Oldest first. */
const grabs = state(() =>
  [11, 15].map((uid, place) => ({
    order_id: SAMPLE_ORDERS.finished,
    uid,
    amount: AMOUNTS[place]!,
    dateline: now() - (20 - place * 3) * 3500,
  })),
)
type Grab = ReturnType<typeof grabs>[number]

/** The guests' numbers that have been bound. */
const bound = state(() => new Map<string, Member>())

const logRow = (grab: Grab) => ({
  log_id: grabs().indexOf(grab) + 1,
  amount: money(grab.amount),
  is_optimum: Number(grab.amount === Math.max(...AMOUNTS)),
  nickname: findMember(grab.uid).nickname,
  face: findMember(grab.uid).face,
  dateline: grab.dateline,
})

const packetView = ({ amount, dateline }: Grab) => ({
  title: PACKET.title,
  amount: money(amount),
  min_amount: money(PACKET.least),
  ltime: dateline + SECONDS_VALID,
  limit_time_label: '全天可用',
  from_label: PACKET.source,
})

function sharedOrder(call: Call) {
  const order = orders().find(({ order_id }) => String(order_id) === field(call, 'order_id'))
  return order && packetCount(order) ? order : refuse('红包不存在或已失效')
}

export const sharedPacketCalls: Calls = {
  'client/member/hongbao/ordershare'(call) {
    const { order_id } = sharedOrder(call)
    const visitor = call.member ?? bound().get(field(call, 'mobile'))
    const taken = () => grabs().filter(grab => grab.order_id === order_id)
    const own = () => taken().find(grab => grab.uid === visitor?.uid)

    const amount = AMOUNTS[taken().length]
    const isNew = visitor && amount && !own()
    if (isNew) {
      grabs().push({ order_id, uid: visitor.uid, amount, dateline: now() })
      givePacket({ ...PACKET, uid: visitor.uid, amount, ltime: now() + SECONDS_VALID })
    }
    const grab = own()
    return {
      hb_xin_lingqu: isNew ? 1 : 0,
      myhb_log: grab ? logRow(grab) : { log_id: 0 },
      myhb: grab ? packetView(grab) : {},
      log_list: taken().map(logRow),
      member: visitor ? { mobile: visitor.mobile } : false,
      hb_cfg: { desc: RULES },
    }
  },

  'client/member/hongbao/bindmobile'(call) {
    const mobile = field(call, 'mobile')
    bound().set(mobile, findOrRegister(mobile))
  },
}
