// Who may open a post's red packet, and what the others are told.
import { count, isId, isOn } from '@/service/loose'
import { isLive, type LifePostDetail } from '../post/record'

/** What holds from the moment that the reader first meets a packet. */
interface Gate {
  hadShares: boolean
  /** A moment in ms. */
  opensAt: number
}

/** The popup's face: a notice, or else the open button, perhaps under a field for the pass phrase. */
export type Face = { notice: string } | { needsPhrase: boolean }

export const offersPacket = (post: LifePostDetail) =>
  isLive(post) && count(post.hongbao_status) > 0 && isId(post.hongbao_id)

export function gateOf(post: LifePostDetail, now: number): Gate {
  const { number, pick_number } = post.hongbao || {}
  return { hadShares: count(number) !== count(pick_number), opensAt: now + count(post.get_hongbao) * 1000 }
}

/** The reader's own grab is there in some form, or empty. */
const hasGrabbed = ({ hongbao_log }: LifePostDetail) =>
  Array.isArray(hongbao_log) ? hongbao_log.length > 0 : Boolean(hongbao_log)

type Outcome = Face | { toast: string; ms: number }

/** What a tap on the packet leads to: nothing, if its comment condition cannot be read. */
export function knock(post: LifePostDetail, gate: Gate, now: number): Outcome | undefined {
  const { need_comment, need_password } = post.hongbao || {}
  const secondsLeft = Math.ceil((gate.opensAt - now) / 1000)
  if (hasGrabbed(post)) return { notice: '您已经抢过该红包了' }
  if (!gate.hadShares) return { notice: '您来晚了一步' }
  if (secondsLeft > 0) return { toast: `先看看帖子吧, ${secondsLeft}s 后可领取红包`, ms: 2000 }
  if (isOn(need_comment) && !count(post.is_comment)) return { toast: '红包需要评论才可以领取', ms: 1500 }
  const mayOpen = isOn(need_comment) ? isOn(post.is_comment) : !count(need_comment)
  if (mayOpen) return { needsPhrase: isOn(need_password) }
}
