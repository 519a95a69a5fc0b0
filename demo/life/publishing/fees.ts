// What posting and pinning cost in gold coins.
import { refuse } from '../../protocol/call'
import type { Member } from '../../protocol/member'
import { now, state } from '../../protocol/state'
import type { Category, Family } from '../categories'
import { dateAndTime, isPinned, posts } from '../posts'

/**
 * Only families with a period in "each" have free posts, and the count starts afresh with each new
 * day or month.
 */
const TARIFFS: Record<Family, { price: number; free?: number; each?: 'day' | 'month' }> = {
  life: { price: 5, free: 1, each: 'day' },
  second: { price: 5, free: 3, each: 'month' },
  community: { price: 0 },
  job: { price: 10 },
  house: { price: 30 },
}

/** A post that is deleted still counts against the free ones. */
export const published = state((): { member: Member; from: Family; dateline: number }[] => [])

/**
 * Works out what the member's next post in this family costs now, so call it before recording that
 * post. After two "second" posts this month last_free is 1 and the total is 0, and after three the
 * total is 5.
 */
export function feeFields(member: Member, from: Family) {
  const { price, free = 0, each } = TARIFFS[from]
  // Two times share a period when their date texts begin alike: 10 characters for a day, 7 for a
  // month.
  const periodOf = (time: number) => dateAndTime(time).slice(0, each === 'day' ? 10 : 7)
  const used = published().filter(
    post => post.member === member && post.from === from && periodOf(post.dateline) === periodOf(now()),
  )
  const last_free = Math.max(0, free - used.length)
  return {
    free_style: each ? '2' : price ? '0' : '1',
    free_type: each ?? '',
    last_free,
    life_price: String(price),
    total_gold: last_free ? 0 : price,
  }
}

export const pinnings = [
  { stick_id: '1', stick_day: '1', stick_gold: '8' },
  { stick_id: '2', stick_day: '3', stick_gold: '20' },
  { stick_id: '3', stick_day: '7', stick_gold: '40' },
]

/**
 * Turns the table's texts into numbers for booking: id "2" gives 259,200 seconds for 20 gold.
 */
export function pinningOf(id: string) {
  const { stick_day, stick_gold } =
    pinnings.find(({ stick_id }) => stick_id === id) ?? refuse('请选择置顶套餐')
  return { seconds: Number(stick_day) * 86_400, gold: Number(stick_gold) }
}

/**
 * Places are counted per category from the posts pinned at the moment, so one frees itself when a
 * pinning runs out.
 */
export const pinPlacesIn = (category: Category) =>
  10 - posts().filter(post => post.category === category && isPinned(post)).length
