// The rules of a chat's lines: their time labels, and which messages of an older page are news.
import { count, text, type Loose } from '@/service/loose'
import { format_time } from '@/service/time'
import type { LifeChatMessage } from '../records'

/** Empty for a message without a valid time. */
export function timeLabel(dateline: Loose, now = Date.now()) {
  const isToday = format_time('Y-m-d', dateline) === format_time('Y-m-d', now / 1000)
  return format_time(isToday ? '今天 H:i' : 'Y-m-d H:i', dateline)
}

/** Messages carry no id. */
const isSame = (a: LifeChatMessage, b: LifeChatMessage) =>
  text(a.uid) === text(b.uid) && text(a.dateline) === text(b.dateline) && a.content === b.content

/**
 * What a page of history (newest first) adds in front of the listed messages (both oldest first).
 * Pages count from the newest message, so each new one pushes a listed one on to the next page.
 */
export function olderOf(page: readonly LifeChatMessage[], listed: readonly LifeChatMessage[]) {
  const oldest = listed[0]
  const last = page.at(-1)
  if (!oldest || !last) return [...page].reverse()

  const at = page.findIndex(message => isSame(message, oldest))
  const isLater = count(oldest.dateline) > 0 && count(last.dateline) > count(oldest.dateline)
  const endsTooSoon = at < 0 && (isLater || listed.some(message => isSame(message, last)))
  return endsTooSoon ? [] : page.slice(at + 1).reverse()
}
