// The days and half-hour slots on offer, in the city's local time.
import { refuse } from '../protocol/call'
import { now } from '../protocol/state'
import type { Store } from '../stores/records'
import { inDays } from '../wallet/vouchers'

const DAYS = ['今天', '明天', '后天']

/** 08:00 to 23:30, in minutes of the day. */
const SLOTS = Array.from({ length: 32 }, (_, i) => 8 * 60 + i * 30)

const two = (value: number) => String(value).padStart(2, '0')
const slotText = (minutes: number) => `${two(Math.floor(minutes / 60))}:${two(minutes % 60)}`

function minuteOfDay(time: number) {
  const date = new Date(time * 1000)
  return date.getHours() * 60 + date.getMinutes()
}

/** "11:30" */
export const clockText = (time: number) => slotText(minuteOfDay(time))

/** "2025-01-31" */
export function dateText(time: number) {
  const date = new Date(time * 1000)
  return `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`
}

/** The slot 0, as soon as possible, is there at any hour. */
export function timesOnOffer(store: Store) {
  const earliest = minuteOfDay(now()) + store.delivery.minutes
  return {
    day_dates: DAYS.map((day, ahead) => ({ date: dateText(inDays(ahead)), day })),
    set_time_date: {
      set_time: [0, ...SLOTS.filter(slot => slot >= earliest).map(slotText)],
      nomal_time: SLOTS.map(slotText),
    },
  }
}

/** The `pei_time` of a request: 0, or a time that is still to come. */
export function wantedTime(text: string) {
  const time = Number(text)
  const isOnOffer = time === 0 || (time > now() && time < inDays(DAYS.length))
  return isOnOffer ? time : refuse('所选时间已不可用，请重新选择')
}
