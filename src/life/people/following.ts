import { isOn, same } from '@/service/loose'
import { onBusEvent } from '@/state/bus'
import { useSubmit } from '@/ui/submit'
import { follow, unfollow } from '../reactions'
import type { LifeMember } from '../records'

/**
 * The tap on a member's follow button: it follows at once, and asks before it stops. The flag is in the member's
 * record, and changes on the pages below too.
 */
export function useFollowButton(member: () => LifeMember | undefined) {
  onBusEvent('followed', ({ uid, is_collect }) => {
    const own = member()
    if (own && same(own.uid, uid)) own.is_collect = is_collect
  })

  return useSubmit(async () => {
    const { uid, is_collect } = member() ?? {}
    if (!uid) return
    if (isOn(is_collect)) await unfollow(uid, { question: '确定取消关注吗？', refused: '' })
    else await follow(uid, { done: '关注用户成功', refused: '关注用户出错' })
  }).submit
}
