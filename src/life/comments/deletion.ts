import { showModal } from '@/kit/notices/dialogs'
import { toast } from '@/kit/notices/toast'
import { useTimers } from '@/kit/page/timers'
import { accepted } from '@/service/client'
import { useSubmit } from '@/ui/submit'
import type { Deletion, postComments } from './calls'

/**
 * Deletes the reader's own comment or reply after asking, and refreshes once the toast has been read. What is refused may
 * be gone already: `recheck` asks again for the rows.
 */
export function useDeletion(calls: typeof postComments) {
  const { later } = useTimers()
  async function remove(what: Deletion, refresh: () => unknown, recheck: () => unknown) {
    if (!(await showModal(what.type === 1 ? '是否确认删除该评论' : '是否确认删除该回复'))) return
    if (!accepted(await calls.remove(what))) return recheck()
    toast('删除成功')
    later(1200, refresh)
  }
  return useSubmit(remove, what => Object.values(what).join(' ')).submit
}
