import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { blankForm, type Change, type Form } from './form'
import type { Slot } from './records'
import { chooseSlot, chooseTab, renewTimes } from './times'

const form: Form = { ...blankForm('1'), today: '2025-01-31', time_day: { date: '2025-01-31', day: '今天' } }
const tomorrow = { time_day: { date: '2025-02-01', day: '明天' } }
const seconds = (local: string) => new Date(local).getTime() / 1000

beforeEach(() => void vi.setSystemTime('2025-01-31T09:00'))
afterEach(() => void vi.useRealTimers())

test.each<[Change, Slot, string, number]>([
  [{}, '11:30', '11:30', seconds('2025-01-31T11:30')],
  [{ ...tomorrow, today: '2025-02-01' }, '8:30', '明天8:30', seconds('2025-02-01T08:30')],
  [tomorrow, '8:00', '明天8:00', seconds('2025-02-01T08:00')],
  [{ time_day: { date: '2025/2/2', day: '周日' } }, '00:00', '周日00:00', seconds('2025-02-02T00:00')],
  [tomorrow, 0, '尽快送达', 0],
  [{ is_ziti: 1 }, '0', '立即自提', 0],
  [{}, '随时', '尽快送达', 0],
])('with %j the slot %j is %s', (state, slot, time_have, pei_time) => {
  expect(chooseSlot({ ...form, ...state }, slot)).toEqual({ time_have, pei_time })
})

test.each([
  ['2026-12-28', '2026-12-28'],
  ['20261228', '2026-12-28'],
  ['2026年12月28日 周一', '2026-12-28'],
  ['12月28日', '2025-12-28'],
  ['1228', '2025-12-28'],
  ...['26-12-28', '28.12.2026', '2026-13-01', '2026-02-30', '00-10', '明天'].map(date => [date, 'no day']),
])('the day %j is %s', (date, day) => {
  vi.setSystemTime('2025-12-27T09:00')
  const { pei_time, time_have } = chooseSlot({ ...form, time_day: { date, day: '那天' } }, '11:30')
  const expected = day === 'no day' ? [0, '尽快送达'] : [seconds(`${day}T11:30`), '那天11:30']
  expect([pei_time, time_have]).toEqual(expected)
})

test('as soon as possible follows the tab, and a clock time stays', () => {
  expect(chooseTab(form, 1).time_have).toBe('立即自提')
  expect(chooseTab({ ...form, ...chooseTab(form, 1) }, 0).time_have).toBe('尽快送达')
  expect(chooseTab({ ...form, ...chooseSlot(form, '11:30') }, 1).time_have).toBe('11:30')
})

test.each([
  ['2025-12-31', '12-31', '11:30', '11:30', '2025-12-31T11:30'],
  ['2025-12-31', '12-30', '8:00', '12-308:00', '2025-12-30T08:00'],
  ['2025-12-31', '01-01', '11:30', '01-0111:30', '2026-01-01T11:30'],
  ['2028-02-28', '02-29', '11:30', '02-2911:30', '2028-02-29T11:30'],
])('on %s at 9:00, %s %s is %s', (today, date, slot, time_have, moment) => {
  vi.setSystemTime(`${today}T09:00`)
  const chosen = chooseSlot({ ...form, time_day: { date, day: date } }, slot)
  expect(chosen).toEqual({ time_have, pei_time: seconds(moment) })
})

test.each([
  ['2025-01-31T23:50', '明天11:30', '后天11:30'],
  ['2025-02-01T00:10', '11:30', '明天11:30'],
  ['2025-02-01T12:00', '尽快送达', '明天11:30'],
])('at %s, tomorrow’s time from before midnight is %s, and the next day’s %s', (now, ...labels) => {
  vi.setSystemTime(new Date(now))
  const dates = ['2025-01-31', '2025-02-01', '2025-02-02', '2025-02-03'].filter(
    date => date >= now.slice(0, 10),
  )
  const day_dates = dates.map((date, at) => ({ date, day: ['今天', '明天', '后天'][at] }))
  const set_time = now < '2025-02-01T11:30' ? [0, '11:30'] : [0]
  const info = { day_dates, set_time_date: { set_time, nomal_time: ['11:30'] } }
  const chosen = ['2025-02-01', '2025-02-02'].map(date => {
    const before = { ...form, time_day: { date, day: '那天' } }
    return renewTimes({ ...before, ...chooseSlot(before, '11:30') }, info).time_have
  })
  expect(chosen).toEqual(labels)
})
