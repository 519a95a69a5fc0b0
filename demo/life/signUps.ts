// Signing up for an event, and the list that its author sees.
import { Answer, field, pageOf, refuse, signedIn, type Call, type Calls } from '../protocol/call'
import { now } from '../protocol/state'
import type { Post, SignUp } from './model'
import { ago, findPost, isPublic } from './posts'

const signUpRecord = ({ id, member, name, mobile, dateline }: SignUp) => ({
  log_id: id,
  face: member.face,
  nickname: member.nickname,
  contact: name,
  mobile,
  time_label: ago(dateline),
})

/**
 * Compares the member objects themselves, not their uids, so a sign-up has to hold the same object
 * that the call carries.
 */
const ownSignUp = (post: Post, call: Call) => post.signUps.find(({ member }) => member === call.member)

export function signUpFields(post: Post, call: Call) {
  const own = ownSignUp(post, call)
  // An empty string, not null, stands for "has not signed up".
  return { huodong_count: post.signUps.length, huodong_log: own ? signUpRecord(own) : '' }
}

export const signUpCalls: Calls = {
  'life/life/sign'(call) {
    const member = signedIn(call)
    const post = findPost(Number(field(call, 'life_id')))
    const name = field(call, 'contact').trim()
    const mobile = field(call, 'mobile').trim()
    if (post.from !== 'community' || !isPublic(post)) refuse('该活动暂时不能报名')
    // The closing second itself is already too late. A post without a closing time skips this
    // check.
    if (post.closes && post.closes <= now()) refuse('报名已结束')
    if (ownSignUp(post, call)) refuse('您已经报过名了')
    // A missing or non-numeric limit becomes NaN, then Infinity, so there is no cap. With '30',
    // the 31st sign-up is refused.
    if (post.signUps.length >= (Number(post.facts.number) || Infinity)) refuse('报名人数已满')
    if (!name) refuse('请填写姓名')
    if (!/^1\d{10}$/.test(mobile)) refuse('请填写正确的手机号')
    post.signUps.push({ id: post.signUps.length + 1, member, name, mobile, dateline: now() })
    // Read after the push, so the count and the record already include this sign-up.
    return new Answer({ message: '报名成功', data: signUpFields(post, call) })
  },

  'life/life/sign_log'(call) {
    const post = findPost(Number(field(call, 'life_id')))
    if (post.author !== signedIn(call)) refuse('只有发起人可以查看报名信息')
    // Copied first because reverse works in place and would turn the stored order round.
    return { items: pageOf(call, [...post.signUps].reverse()).map(signUpRecord) }
  },
}
