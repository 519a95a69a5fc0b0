// What an author may do with a post.
import { count, same } from '@/service/loose'
import type { LifePost } from '../records'

export type Operation = '置顶帖子' | '帖子红包' | '撤销帖子' | '删除帖子'

/** In the menu's order. A post that does not say that it is open counts as closed. */
export function operationsOf({ closed, audit, hongbao_status }: LifePost): Operation[] {
  if (!same(closed, 0) || same(audit, 2)) return ['删除帖子']
  const packet: Operation[] = count(hongbao_status) ? [] : ['帖子红包']
  return same(audit, 0) || same(audit, 1) ? ['置顶帖子', ...packet, '撤销帖子'] : packet
}

/** The query of the red-packet page: it edits the packet that the post has already, or makes one. */
export const packetQuery = ({ hongbao, hongbao_id, life_id, from }: LifePost) => ({
  hongbao_id: hongbao && count(hongbao_id) > 0 ? hongbao_id : undefined,
  life_id,
  from,
})

export const revokeQuestion = ({ audit }: LifePost) =>
  same(audit, 0)
    ? '确定撤销审核吗？'
    : '撤销帖子后，置顶时间也会失效并不予返回金币，剩余发帖红包会退回到您的余额，是否继续撤销？'
