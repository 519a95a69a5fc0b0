import { ref } from 'vue'
import { usePagedList, type PagedList } from '@/ui/list/pagedList'
import { lmtinflifeitems } from '../calls'
import { useReactions } from '../reactions'
import type { LifePost } from '../records'

type Query = Omit<Parameters<typeof lmtinflifeitems>[0], 'page'>

/** The posts of a search, a category or a tag, and their end line. */
export function useFeed(onStart?: () => unknown) {
  const scrolltxt = ref('到底啦~')

  const posts: PagedList<LifePost, Query> = usePagedList(
    (page, query: Query) => lmtinflifeitems({ ...query, page }),
    {
      lazy: true,
      silent: true,
      id: post => post.life_id,
      startsWithTwo: true,
      onPage(_, page) {
        if (page > 1 && posts.status === 'ended') scrolltxt.value = '加载完毕啦~'
      },
      onStart,
    },
  )

  useReactions(() => posts.items)
  return { posts, scrolltxt }
}
