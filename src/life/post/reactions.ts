// Following the author, collecting and liking. Each changes its flag in the record once the server has agreed.
import { toast } from '@/kit/notices/toast'
import { useTimers } from '@/kit/page/timers'
import { accepted } from '@/service/client'
import { isOn } from '@/service/loose'
import { eventHub } from '@/state/bus'
import { useSubmit } from '@/ui/submit'
import { lmtinfdianzan } from '../calls'
import { collect, follow, noteLike, uncollect, unfollow } from '../reactions'
import { lmtinfnewsdianzan } from './calls'
import { isNews, isOwn, type OpenPost } from './record'

export const useFollow = (post: OpenPost) =>
  useSubmit(async () => {
    const starts = !isOn(post.is_follow)
    if (await (starts ? follow(post.uid) : unfollow(post.uid))) post.is_follow = Number(starts)
  }).submit

export const useCollect = (post: OpenPost) =>
  useSubmit(async () => {
    if (isOwn(post)) return toast('不可以收藏自己的帖子嗷')
    const { life_id } = post
    const is_collect = isOn(post.is_collect) ? 0 : 1
    if (!(await (is_collect ? collect(life_id) : uncollect(life_id)))) return
    post.is_collect = is_collect
    eventHub.emit('collected', { life_id, is_collect })
  }).submit

const sendLike = (post: OpenPost, status: 1 | 0) =>
  isNews(post)
    ? lmtinfnewsdianzan({ news_id: post.news_id, status })
    : lmtinfdianzan({ life_id: post.life_id, status })

/** After any answer it rests for 1500 ms. */
export function useLike(post: OpenPost) {
  const { wait } = useTimers()
  return useSubmit(async () => {
    const status = isOn(post.is_zan) ? 0 : 1
    if (accepted(await sendLike(post, status))) {
      toast(status ? '点赞成功' : '取消点赞成功')
      noteLike(post, status === 1)
    }
    await wait(1500)
  }).submit
}
