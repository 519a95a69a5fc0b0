// The replies to the comment that the reader has opened: their pages, whom the next one answers, writing and deleting.
import { computed, reactive, shallowRef } from 'vue'
import { toast } from '@/kit/notices/toast'
import { accepted, ifLost, ifNoAnswer } from '@/service/client'
import { count, same, text } from '@/service/loose'
import { usePagedList, type PagedList } from '@/ui/list/pagedList'
import { useWriting } from '../writing'
import { useOverlay } from '../post/overlay'
import type { postComments } from './calls'
import { useDeletion } from './deletion'
import type { LifeComment, LifeReply } from './records'

export function useThread(calls: typeof postComments, comments: PagedList<LifeComment>) {
  const { overlay, closePop: close } = useOverlay()
  const isOpen = computed(() => overlay.value === 'replies')
  /** The tapped row at first, and then the server's newer word of it. */
  const comment = shallowRef<LifeComment>({})
  /** Nothing until the reader has tapped a text. It holds no reply if that was the comment's. Each tap makes a new one. */
  const target = shallowRef<{ reply?: LifeReply }>()
  const { draft, send } = useWriting(reply, () => text(comment.value.comment_id))

  const replies = usePagedList(page => calls.replies({ comment_id: comment.value.comment_id, page }), {
    lazy: true,
    silent: true,
    id: reply => reply.reply_id,
    startsWithTwo: true,
    onPage({ data }) {
      comment.value = { ...comment.value, ...data.comment }
      const row = rowOf(comment.value)
      if (row) row.reply_count = comment.value.reply_count
    },
  })

  const rowOf = ({ comment_id }: LifeComment) => comments.items.find(row => same(row.comment_id, comment_id))

  /** A reply has come or gone, or perhaps has. By then the reader may have opened another comment. */
  function recount(answered: LifeComment, change: 1 | 0 | -1) {
    const row = rowOf(answered)
    if (row) row.reply_count = count(row.reply_count) + change
    if (same(answered.comment_id, comment.value.comment_id)) void replies.reload()
  }

  function open(tapped: LifeComment) {
    if (!same(tapped.comment_id, comment.value.comment_id)) replies.clear()
    comment.value = tapped
    target.value = undefined
    overlay.value = 'replies'
    return replies.reload()
  }

  async function reply(content: string) {
    const answered = comment.value
    const aimedAt = target.value
    const to_reply_id = aimedAt?.reply?.reply_id
    const replying = calls.reply({ comment_id: answered.comment_id, content, to_reply_id })
    const answer = await replying.catch(ifLost(() => recount(answered, 0))).catch(ifNoAnswer)
    if (!answer || !accepted(answer)) {
      // The text comes back, and is meant for whom it was. The reader may have tapped another reply since.
      if (!draft.value && same(answered.comment_id, comment.value.comment_id)) target.value = aimedAt
      return false
    }
    toast('回复评论成功')
    // Who has begun another reply aims it there too.
    if (target.value === aimedAt && !draft.value) target.value = undefined
    recount(answered, 1)
    return true
  }

  const deleteOne = useDeletion(calls)
  function remove({ reply_id }: LifeReply) {
    const answered = comment.value
    function dropRow() {
      replies.remove(reply => reply.reply_id === reply_id)
      recount(answered, -1)
      if (!replies.items.length) void comments.reload()
    }
    return deleteOne({ type: 2, reply_id }, dropRow, replies.refresh)
  }

  const aimAt = (reply?: LifeReply) => (target.value = { reply })

  return reactive({ isOpen, comment, target, draft, replies, open, close, aimAt, send, remove })
}

export type Thread = ReturnType<typeof useThread>
