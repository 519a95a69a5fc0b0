// The comments under a post or article: their pages, their number, writing and deleting one.
import { reactive, ref } from 'vue'
import { toast } from '@/kit/notices/toast'
import { accepted, ifLost } from '@/service/client'
import { count, same } from '@/service/loose'
import { eventHub, onBusEvent } from '@/state/bus'
import { usePagedList } from '@/ui/list/pagedList'
import { useWriting } from '../writing'
import { isNews, type OpenPost } from '../post/record'
import { tellLists } from '../reactions'
import { newsComments, postComments } from './calls'
import { useDeletion } from './deletion'
import type { LifeComment } from './records'

export const callsFor = (post: OpenPost) => (isNews(post) ? newsComments : postComments)

/** `show` brings the comments into view. */
export function useComments(post: OpenPost, show: () => unknown) {
  const calls = callsFor(post)
  const subject = isNews(post) ? { news_id: post.news_id } : { life_id: post.life_id }
  const total = ref(count(post.comments))

  const list = usePagedList(page => calls.page({ ...subject, page }), {
    lazy: true,
    silent: true,
    keepsRows: true,
    id: comment => comment.comment_id,
    onPage({ data }, page) {
      total.value = count(data.comments)
      if (page === 1) tellLists(post, { comments: total.value, comment_items: list.items.slice(0, 2) })
      post.is_comment = data.is_comment ?? post.is_comment
    },
  })
  list.resume(post.firstComments, undefined)
  // On another page that shows the same post.
  onBusEvent('commented', there => {
    const isSame = same(there.life_id, post.life_id) || same(there.news_id, post.news_id)
    if (isSame && there !== post) void list.refresh()
  })

  const { draft, send } = useWriting(async content => {
    if (!content) return toast('评论内容不能为空')
    const writing = calls.write({ ...subject, content })
    if (!accepted(await writing.catch(ifLost(() => list.reload().then(show))))) return false
    toast('评论成功')
    // A reader who has just commented may open the red packet.
    post.is_comment = 1
    // At once: the reader may have left before the list is back.
    tellLists(post, { comments: total.value + 1 })
    eventHub.emit('commented', post)
    void list.reload()
    return true
  })

  const deleteOne = useDeletion(calls)
  const remove = ({ comment_id }: LifeComment) => {
    // An empty reload leaves the rows standing, and so would leave the last comment.
    function dropRow() {
      list.remove(comment => comment.comment_id === comment_id)
      return list.reload()
    }
    return deleteOne({ type: 1, comment_id }, dropRow, list.refresh)
  }

  return reactive({ total, draft, list, send, remove })
}
