// The platform's notices. Every member gets the same ones, and reads them on their own.
import { poster } from './pictures/address'
import { field, pageOf, refuse, signedIn, type Call, type Calls } from './protocol/call'
import type { Member } from './protocol/member'
import { daysAgo, state } from './protocol/state'

const GIFTS = poster('wrapped-gift', { title: '幸运大抽奖', line: '20积分抽一次', hue: 5, height: 300 })

/** Newest first. */
const SAMPLES: [daysAgo: number, title: string, content: string][] = [
  [
    0.1,
    '积分抽奖上新啦',
    `<p><img src="${GIFTS}" alt=""></p><p>本期奖池加入<b>蓝牙耳机</b>&nbsp;&amp;&nbsp;<b>电影票</b>，每次只要<span style="color:#f5392f">20积分</span>。</p><h3>积分不够？</h3><ul><li>每天签到就能领。</li><li>第3天和第7天还有红包。</li></ul>`,
  ],
  [1.3, '雨天配送提醒', '本周多阵雨，部分订单可能晚到10分钟左右。骑手正在路上，感谢您的耐心等候。'],
  [
    4.6,
    '配送范围扩大',
    '<p>青澜大学和湖滨一带现已支持<b>平台专送</b>。</p><p>配送会员卡在新区域同样可用。</p>',
  ],
  [9.2, '谨防冒充客服', '平台不会向您索要短信验证码或支付密码。遇到可疑来电，请直接挂断并联系客服。'],
  [30.4, '欢迎来到这座城', '点外卖、逛同城、找房找工作，都在这里。愿您吃得开心，住得安心。'],
]
/**
 * Ids count from 1 down SAMPLES, so these are its last three entries, read for every member from
 * the start. A notice added at the top shifts the numbering, and '3' would then mean the one that
 * was second.
 */
const READ_ALREADY = ['3', '4', '5']

const notices = state(() =>
  SAMPLES.map(([age, title, content], at) => ({
    message_id: String(at + 1),
    title,
    content,
    dateline: daysAgo(age),
  })),
)
const readings = state((): { uid: number; message_id: string }[] => [])

/**
 * The uid has to match as well, so one member's reading leaves the notice unread for the rest. A
 * notice read twice has two entries, which changes nothing here.
 */
const hasRead = ({ uid }: Member, message_id: string) =>
  READ_ALREADY.includes(message_id) ||
  readings().some(read => read.uid === uid && read.message_id === message_id)

const noticesFor = (member: Member) =>
  notices().map(notice => ({ ...notice, is_read: hasRead(member, notice.message_id) ? '1' : '0' }))

/**
 * For a member without readings these are notices 1 and 2.
 */
export const unreadNotices = (member: Member) => noticesFor(member).filter(notice => notice.is_read === '0')

const askedFor = (call: Call) =>
  noticesFor(signedIn(call)).find(notice => notice.message_id === field(call, 'message_id')) ??
  refuse('消息不存在')

export const noticeCalls: Calls = {
  'client/member/msg/msg': call => ({ items: pageOf(call, noticesFor(signedIn(call))) }),

  'client/member/msg/msgdetail': askedFor,

  'client/member/msg/readmsg'(call) {
    // Both values are worked out before the push, so an unknown message_id is refused and leaves
    // no entry behind.
    readings().push({ uid: signedIn(call).uid, message_id: askedFor(call).message_id })
  },
}
