// The viewer's own posts of one status, and revoking and deleting them.
import { ref } from 'vue'
import { showModal } from '@/kit/notices/dialogs'
import { isGood } from '@/service/client'
import { list, same } from '@/service/loose'
import { usePagedList, type PagedList } from '@/ui/list/pagedList'
import { useSend } from '@/ui/send'
import { tellLists } from '../reactions'
import type { LifePost } from '../records'
import { tabCache } from '../rows/tabCache'
import { lmtinflifelifdelete, lmtinflifemyItems } from './calls'
import { revokeQuestion } from './operations'

export const PUBLISHED = 1
export const IN_REVIEW = 2
export const INVALID = 3

export function useOwnPosts() {
  const status = ref(PUBLISHED)
  const cache = tabCache('post', () => ({ items: posts.items, page: posts.page, status: status.value }))

  const posts: PagedList<LifePost, number> = usePagedList(
    (page, status: number) => lmtinflifemyItems({ status, page }),
    {
      lazy: true,
      id: post => post.life_id,
      onPage: ({ data }) => list(data.items).length && cache.keepSoon(),
    },
  )

  function load(chosen = status.value) {
    status.value = chosen
    cache.reset()
    void posts.restart(chosen)
  }

  /** What is refused may have been done already. */
  async function recheck({ life_id }: LifePost) {
    const isIt = (post: LifePost) => same(post.life_id, life_id)
    await posts.refresh()
    if (!posts.items.some(isIt)) cache.forget(isIt)
  }

  const { submit: withdraw } = useSend(
    async ({ life_id }: LifePost, how: 1 | 2, question: string) => {
      if (!(await showModal(question))) return
      // Whatever the answer: the post may be gone.
      const answer = await lmtinflifelifdelete({ life_id, status: how }).finally(() => tellLists({ life_id }))
      if (isGood(answer)) cache.forget(post => same(post.life_id, life_id))
      return answer
    },
    { row: posts.keyOf, move: () => posts.reload(), refused: recheck },
  )

  const kept = cache.restore()
  if (kept) {
    status.value = kept.status
    posts.resume(kept.items, kept.status, kept.page)
  } else load()

  return {
    status,
    posts,
    load,
    revokePost: (post: LifePost) => status.value !== INVALID && withdraw(post, 2, revokeQuestion(post)),
    deletePost: (post: LifePost) => status.value === INVALID && withdraw(post, 1, '确定删除帖子吗？'),
  }
}
