// The messages of one chat, oldest first. Older ones come in pages, newer ones by polling.
import { shallowReactive } from 'vue'
import { toast } from '@/kit/notices/toast'
import { ifNoAnswer, isGood } from '@/service/client'
import { isAnothers, memberToken } from '@/service/envelope'
import { isId, list, text, type Id } from '@/service/loose'
import { useNewest } from '@/ui/newest'
import { chatHistory, messagesAfter } from '../calls'
import type { LifeChatMessage } from '../records'
import { olderOf, timeLabel } from './lines'
import { usePolling } from './polling'

export type Line = LifeChatMessage & { key: number; format_date: string }

let lastKey = 0
const toLine = (message: LifeChatMessage): Line => ({
  ...message,
  key: ++lastKey,
  format_date: timeLabel(message.dateline),
})

export function useTranscript(to_uid: Id | undefined, onName: (nickname: string) => unknown) {
  /** `page` is the last one taken; `isReady` once the first has ended, however. */
  const chat = shallowReactive({ lines: [] as Line[], page: 0, isReady: false, loading: false, over: false })
  const newShowing = useNewest()
  /** Says whether the page is still in the showing that it was made for. */
  let showing = () => false
  /** The first page of this showing has ended. Until then the lines of the last one stand, and nothing is polled. */
  let isOpen = false
  let last_msg_id: Id = ''
  let owner = ''

  const polling = usePolling(takeNewer, () => showing() && isOpen)

  async function takeNewer() {
    const stillCounts = showing
    const answer = await messagesAfter({ to_uid, last_msg_id })
    if (!stillCounts() || !isGood(answer)) return
    // Without news the server may name no message, and 0 would bring the whole chat again.
    if (isId(answer.data.last_msg_id)) last_msg_id = answer.data.last_msg_id
    const newer = list(answer.data.items)
    if (newer.length) chat.lines = [...chat.lines, ...newer.map(toLine)]
  }

  function startWith(msg_id: Id = '') {
    last_msg_id = msg_id
    owner = memberToken()
    Object.assign(chat, { lines: [], page: 0 })
  }

  /** Says whether the page held only listed messages, so that the older ones lie on a further page. */
  function takeOlder(data: Awaited<ReturnType<typeof chatHistory>>['data']) {
    if (!isOpen) startWith(data.last_msg_id)
    const items = list(data.items)
    const older = olderOf(items, chat.lines)
    onName(text(data.to_nickname))
    if (older.length) chat.lines = [...older.map(toLine), ...chat.lines]
    chat.page++
    chat.over = !items.length
    if (chat.over) toast('没有更多消息了~')
    // How many messages back from the newest one the page goes.
    const reach = chat.page * items.length
    return !chat.over && !older.length && reach <= chat.lines.length
  }

  async function loadOlder() {
    if (chat.loading || (isOpen && chat.over)) return
    const stillCounts = showing
    chat.loading = true
    polling.pause()
    const answer = await chatHistory({ to_uid, page: isOpen ? chat.page + 1 : 1 }).catch(ifNoAnswer)
    if (!stillCounts()) return
    const heldNothingOlder = answer && isGood(answer) && takeOlder(answer.data)
    if (isAnothers(owner)) startWith()
    isOpen = true
    Object.assign(chat, { loading: false, isReady: true })
    polling.start()
    if (heldNothingOlder) await loadOlder()
  }

  function open() {
    showing = newShowing()
    isOpen = false
    chat.loading = false
    return loadOlder()
  }

  function close() {
    newShowing()
    polling.pause()
  }

  return { chat, polling, open, close, loadOlder }
}
