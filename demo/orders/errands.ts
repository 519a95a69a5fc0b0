// Errands: a runner buys something for a member, or carries it. They are ordered in the host, and followed here.
import { Answer, field, money, refuse, signedIn, type Call, type Calls } from '../protocol/call'
import { now, state } from '../protocol/state'

/**
 * Each stage carries the fields that errandEntry copies into its record. Finished and reviewed
 * share order_status '8', so code has to compare the stage to tell them apart.
 */
const STAGES = {
  unpaid: { order_status: '0', msg: '待支付', btn: { pay: 1, cancel: 1 } },
  running: { order_status: '3', msg: '跑腿员配送中', btn: { cui: 1, confirm: 1 } },
  finished: { order_status: '8', msg: '待评价', btn: { comment: 1, again: 1 } },
  reviewed: { order_status: '8', msg: '已完成', btn: { again: 1 } },
  cancelled: { order_status: '-1', msg: '已取消', btn: { again: 1 } },
}

/**
 * Belongs to the member with this uid; `stage` is the one field that the calls below change.
 */
interface Errand {
  order_id: number
  uid: number
  stage: keyof typeof STAGES
  /** "mai" is buying, "song" carrying. */
  from: 'mai' | 'song'
  product: string[]
  m_addr: string
  s_addr: string
  /** In cents. */
  fee: number
  dateline: number
}

const HOME = '梧桐里小区3栋502室'

// prettier-ignore
export const errands = state((): Errand[] => [
  { order_id: 2001, uid: 1, stage: 'running', from: 'mai', product: ['感冒灵', '体温计', '口罩'], m_addr: '梧桐街仁和药房', s_addr: HOME, fee: 8_00, dateline: now() - 15 * 60 },
  { order_id: 2002, uid: 1, stage: 'unpaid', from: 'song', product: ['文件', '1公斤以内'], m_addr: HOME, s_addr: '云杉大厦A座前台', fee: 12_00, dateline: now() - 40 * 60 },
  { order_id: 2003, uid: 1, stage: 'reviewed', from: 'song', product: ['钥匙'], m_addr: '青澜大学东门', s_addr: HOME, fee: 9_50, dateline: now() - 6 * 86_400 },
])

/**
 * Leaves out the uid, and turns the stage into its status fields and the fee into yuan text.
 */
export const errandEntry = ({ order_id, stage, from, product, m_addr, s_addr, fee, dateline }: Errand) => ({
  type: 'paotui',
  order_id: String(order_id),
  from,
  product,
  m_addr,
  s_addr,
  dateline,
  ...STAGES[stage],
  comment_status: stage === 'reviewed' ? '1' : '0',
  pei_amount: money(fee),
})

/** The caller's own errand that the call names, if it is at that stage. */
function errandAt(call: Call, stage: Errand['stage'], otherwise: string) {
  const { uid } = signedIn(call)
  const id = Number(field(call, 'order_id'))
  // Another member's errand gets the same answer as one that does not exist.
  const errand = errands().find(one => one.order_id === id && one.uid === uid) ?? refuse('订单不存在')
  // Hands out the record itself and not a copy, so setting its stage changes the list.
  return errand.stage === stage ? errand : refuse(otherwise)
}

export const errandCalls: Calls = {
  'client/paotui/order/cui'(call) {
    // Changes nothing; the check alone decides the answer.
    errandAt(call, 'running', '当前订单不能催单')
  },

  'client/paotui/order/confirm'(call) {
    // A second confirmation finds the errand finished and is refused.
    errandAt(call, 'running', '当前订单不能确认').stage = 'finished'
    return new Answer({ message: '订单已确认' })
  },

  'client/paotui/order/canel'(call) {
    // Limited to unpaid errands, so no fee has to be given back.
    errandAt(call, 'unpaid', '当前订单不能取消').stage = 'cancelled'
  },
}
