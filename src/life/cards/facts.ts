// What the cards of jobs, homes, second-hand goods and events read off a post.
import { count, isId, isOn, text } from '@/service/loose'
import type { LifePost } from '../records'

/** One of the fixed attributes of its kind. */
export const factOf = (post: LifePost, name: string) => text(post.inherent_attr?.[name])

export const hasLivePacket = ({ audit, closed, hongbao_id, hongbao_status }: LifePost) =>
  isOn(audit) && !count(closed) && isId(hongbao_id) && count(hongbao_status) > 0

export function payOf(post: LifePost) {
  const salary = factOf(post, 'salary')
  return salary === '面议' || !salary ? salary : `${salary} /月`
}

/** An event without a deadline stays open. `now` is in Unix seconds. */
export function signUpOf({ end_time_label }: LifePost, now: number) {
  const deadline = count(end_time_label)
  return { isOpen: !deadline || deadline > now, isOver: deadline > 0 && deadline < now }
}
