import type { Ref } from 'vue'
import type { Id } from '@/service/loose'
import { useSubmit } from '@/ui/submit'
import { follow, unfollow } from '../reactions'

/** The tap on a member's follow button: it follows at once, and asks before it stops. */
export function useFollowButton(isFollowed: Ref<boolean>) {
  return useSubmit(async (uid?: Id) => {
    if (!uid) return
    if (isFollowed.value) {
      if (await unfollow(uid, { question: '确定取消关注吗？', refused: '' })) isFollowed.value = false
    } else if (await follow(uid, { done: '关注用户成功', refused: '关注用户出错' })) isFollowed.value = true
  }).submit
}
