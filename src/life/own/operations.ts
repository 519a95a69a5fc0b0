// What an author may do with a post.
import { count, isId, isZero, record } from '@/service/loose'
import type { LifePost } from '../records'

export type Operation = '置顶帖子' | '帖子红包' | '撤销帖子' | '删除帖子'

const REJECTED = 2

/** In the menu's order. */
export function operationsOf({ closed, audit, hongbao_status }: LifePost): Operation[] {
  if (count(closed) || count(audit) === REJECTED) return ['删除帖子']
  const packet: Operation[] = count(hongbao_status) ? [] : ['帖子红包']
  return count(audit) < REJECTED ? ['置顶帖子', ...packet, '撤销帖子'] : packet
}

/** The query of the red-packet page: it edits the packet that the post has already, or makes one. */
export function packetQuery({ hongbao, hongbao_id, life_id, from }: LifePost) {
  const packet = hongbao && record(hongbao)
  return { hongbao_id: packet && isId(hongbao_id) ? hongbao_id : undefined, life_id, from }
}

export const revokeQuestion = ({ audit }: LifePost) =>
  isZero(audit)
    ? '确定撤销审核吗？'
    : '撤销帖子后，置顶时间也会失效并不予返回金币，剩余发帖红包会退回到您的余额，是否继续撤销？'
