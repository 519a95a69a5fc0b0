// An author's side of a red packet: setting it up, changing it while it is unpaid, and paying it.
import { charge, methodOf } from '../../payment/charge'
import { Answer, field, money, refuse, signedIn, type Call, type Calls } from '../../protocol/call'
import type { Packet, Post } from '../model'
import { posts } from '../posts'
import { ownPost } from './own'

function termsIn(call: Call) {
  const amount = Math.round(Number(field(call, 'amount')) * 100)
  const shares = Number(field(call, 'number'))
  if (!(amount > 0)) refuse('请输入红包金额')
  if (!Number.isInteger(shares) || shares < 1 || shares > 100) refuse('红包数量须为1到100个')
  const isRandom = field(call, 'type') === '1'
  const total = isRandom ? amount : amount * shares
  if (total < shares) refuse('单个红包不能少于0.01元')
  const password =
    field(call, 'need_password') === '1' ? field(call, 'password').trim() || refuse('请输入红包口令') : ''
  const title = field(call, 'title').trim() || '恭喜发财 大吉大利'
  return { total, shares, isRandom, password, title, needsComment: field(call, 'need_comment') === '1' }
}

/** A post has one packet: a new one takes the place of one that is unpaid. */
function save(call: Call, post: Post) {
  if (post.packet?.isPaid) refuse('该帖子已有红包')
  post.packet = { id: 500 + post.id, ...termsIn(call), isPaid: false, wait: 0, grabs: [] }
  return { hongbao_id: String(post.packet.id), money: money(post.author.balance) }
}

function unpaidIn(call: Call, packet?: Packet) {
  if (packet?.id !== Number(field(call, 'hongbao_id'))) refuse('红包不存在')
  return packet.isPaid ? refuse('红包已支付') : packet
}

/** What the server's table gives for a packet that is not there. */
const NO_PACKET = {
  amount: '0.00',
  number: '0',
  type: '0',
  title: '',
  password: '',
  need_password: '0',
  need_comment: '0',
}

export const fundingCalls: Calls = {
  'life/hongbao/create': call => save(call, ownPost(call)),

  'life/hongbao/edit'(call) {
    const post = ownPost(call)
    unpaidIn(call, post.packet)
    return save(call, post)
  },

  'life/hongbao/hongbao'(call) {
    const member = signedIn(call)
    const id = Number(field(call, 'hongbao_id'))
    if (!id) return { detail: NO_PACKET }
    const post = posts().find(({ author, packet }) => author === member && packet?.id === id)
    const { total, shares, isRandom, title, password, needsComment } = unpaidIn(call, post?.packet)
    const flag = (isOn: unknown) => (isOn ? '1' : '0')
    return {
      detail: {
        amount: money(isRandom ? total : total / shares),
        number: String(shares),
        type: flag(isRandom),
        title,
        password,
        need_password: flag(password),
        need_comment: flag(needsComment),
      },
    }
  },

  'client/payment/lifeHongbao'(call) {
    const post = ownPost(call)
    const method = methodOf(call)
    const packet = unpaidIn(call, post.packet)
    const answer = charge(post.author, method, packet.total, '发帖子红包', () => {
      if (post.packet?.isPaid) refuse('红包已支付')
      // What has been paid for holds, even if the terms have been changed since.
      post.packet = { ...packet, isPaid: true }
    })
    // Here Alipay's text comes ready made.
    return answer instanceof Answer || !answer.signstr ? answer : `${answer.signstr}&sign=${answer.sign}`
  },
}
