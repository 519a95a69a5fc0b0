// The replies to the comment that the reader has opened: their pages, whom the next one answers, writing and deleting.
import { computed, reactive, ref, shallowRef } from 'vue'
import { toast } from '@/kit/notices/toast'
import { accepted } from '@/service/client'
import { same } from '@/service/loose'
import { usePagedList, type PagedList } from '@/ui/list/pagedList'
import { useSubmit } from '@/ui/submit'
import { useOverlay } from '../post/overlay'
import type { postComments } from './calls'
import { useDeletion } from './deletion'
import type { LifeComment, LifeReply } from './records'

export function useThread(calls: typeof postComments, comments: PagedList<LifeComment>) {
  const { overlay, closePop: close } = useOverlay()
  const isOpen = computed(() => overlay.value === 'replies')
  /** The tapped row at first, and then the server's newer word of it. */
  const comment = shallowRef<LifeComment>({})
  /** Nothing until the reader has tapped a text. */
  const target = shallowRef<LifeReply | 'comment'>()
  const draft = ref('')

  const replies = usePagedList(page => calls.replies({ comment_id: comment.value.comment_id, page }), {
    ...{ lazy: true, silent: true },
    id: reply => reply.reply_id,
    onPage({ data }, page) {
      comment.value = { ...comment.value, ...data.comment }
      const row = comments.items.find(row => same(row.comment_id, comment.value.comment_id))
      if (row) row.reply_count = comment.value.reply_count
      if (page === 1) void replies.next()
    },
  })

  function refresh() {
    target.value = undefined
    return replies.reload()
  }

  function open(tapped: LifeComment) {
    if (!same(tapped.comment_id, comment.value.comment_id)) replies.clear()
    comment.value = tapped
    overlay.value = 'replies'
    return refresh()
  }

  const { submit: send } = useSubmit(async () => {
    const to_reply_id = target.value === 'comment' ? undefined : target.value?.reply_id
    const request = { comment_id: comment.value.comment_id, content: draft.value, to_reply_id }
    if (!accepted(await calls.reply(request))) return
    toast('回复评论成功')
    draft.value = ''
    void refresh()
  })

  const deleteOne = useDeletion(calls)
  const remove = ({ reply_id }: LifeReply) =>
    deleteOne({ type: 2, reply_id }, () => {
      replies.remove(reply => reply.reply_id === reply_id)
      void refresh()
      if (!replies.items.length) void comments.reload()
    })

  const aimAt = (chosen: typeof target.value) => (target.value = chosen)

  return reactive({ isOpen, comment, target, draft, replies, open, close, aimAt, send, remove })
}

export type Thread = ReturnType<typeof useThread>
