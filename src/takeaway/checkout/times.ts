// When the order is delivered or picked up.
import { list, same, text } from '@/service/loose'
import type { Change, Form } from './form'
import type { CheckoutInfo, Day, Slot } from './records'

const soonest = (is_ziti: 0 | 1) => (is_ziti ? '立即自提' : '尽快送达')

export const timeTitle = ({ is_ziti }: Form) => (is_ziti ? '选择自提时间' : '选择送达时间')

/** The slots of the day that the sheet lists. `today` is the first day on offer, whichever that is. */
export const timeList = ({ time_day, today, set_time, nomal_time }: Form) =>
  time_day.date === today ? set_time : nomal_time

export const slotLabel = ({ is_ziti }: Form, slot: Slot) => (same(slot, 0) ? soonest(is_ziti) : text(slot))

const HALF_A_YEAR = 183 * 24 * 3_600_000

/**
 * Local time in Unix seconds, or 0. Built from the numbers: browsers disagree on how to read such texts. A day like
 * "12-28" is the nearest one: the next, unless it has only just passed. One like "26-12-28" is none.
 */
function secondsOf(date: string | undefined, slot: Slot) {
  const dayNumbers = /(?:(\d{4})\D?)?(\d\d?)\D?(\d\d?)/.exec(text(date))
  const clock = /(\d\d?):(\d\d)/.exec(text(slot))
  if (!dayNumbers || !clock) return 0
  const [, year, month = 1, day] = dayNumbers.map(Number)
  const [, hour = 0, minute] = clock.map(Number)
  const midnightIn = (year: number) => new Date(year, month - 1, day)
  const earliest = new Date(Date.now() - HALF_A_YEAR)
  const first = midnightIn(year || earliest.getFullYear())
  const midnight = year || first >= earliest ? first : midnightIn(earliest.getFullYear() + 1)
  return midnight.getMonth() === month - 1 ? midnight.setHours(hour, minute) / 1000 : 0
}

/** A slot that names no moment is as soon as possible, and is labelled so. Only one of today goes without its day. */
export function chooseSlot(form: Form, slot: Slot): Change {
  const pei_time = secondsOf(form.time_day.date, slot)
  if (!pei_time) return { pei_time, time_have: soonest(form.is_ziti) }
  const isToday = new Date(pei_time * 1000).toDateString() === new Date().toDateString()
  return { pei_time, time_have: (isToday ? '' : text(form.time_day.day)) + slot }
}

/** Delivery or pick-up. A chosen clock time stays. */
export const chooseTab = ({ pei_time, time_have }: Form, is_ziti: 0 | 1): Change => ({
  is_ziti,
  time_have: pei_time ? time_have : soonest(is_ziti),
})

/** The days and slots that are on offer now. The chosen time stays, unless it has passed. */
export function renewTimes(before: Form, info: CheckoutInfo): Change {
  const days = list(info.day_dates)
  const [firstDay = {}] = days
  const form: Form = {
    ...before,
    today: text(firstDay.date),
    time_day: days.find(day => day.date === before.time_day.date) ?? firstDay,
    set_time: list(info.set_time_date?.set_time),
    nomal_time: list(info.set_time_date?.nomal_time),
  }
  const { today, time_day, set_time, nomal_time } = form
  return { today, time_day, set_time, nomal_time, ...renameTime(form, days) }
}

/** After midnight "明天11:30" is "11:30". */
function renameTime(form: Form, days: Day[]): Change {
  for (const time_day of days) {
    const onThatDay = { ...form, time_day }
    const slot = timeList(onThatDay).find(slot => secondsOf(time_day.date, slot) === form.pei_time)
    if (slot) return chooseSlot(onThatDay, slot)
  }
  const hasPassed = form.pei_time * 1000 < Date.now()
  return hasPassed ? chooseSlot(form, 0) : {}
}
