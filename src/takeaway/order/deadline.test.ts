import { expect, test } from 'vitest'
import { secondsUntil } from '@/kit/page/clock'
import { endOfCountDown, statusLines } from './deadline'

const PLACED = 1_700_000_000

test.each([
  ['the first tick tells the full time', 15, 1000, '14分00秒'],
  ['a timer that is early', 15, 1990, '13分59秒'],
  ['a timer that is late', 15, 2300, '13分59秒'],
  ['a phone that slept', 15, 601_000, '04分00秒'],
  ['the last second', 15, 840_000, '00分01秒'],
  ['more than an hour', '66.9', 1000, '65分00秒'],
])('opened a minute after ordering: %s', (_, pay_ltime, msLater, figure) => {
  const opened = (PLACED + 60) * 1000 + 995
  const end = endOfCountDown({ dateline: `${PLACED}`, pay_ltime }, opened)!
  expect(statusLines({ msg: '等待支付' }, secondsUntil(end, opened + msLater))).toEqual({
    msg: '等待支付',
    expect_msg: `请于${figure}内付款，超时订单自动关闭`,
  })
})

test.each([0, 5000])('%i ms after its end the order is closed', late => {
  const lines = statusLines({ msg: '等待支付', expect_msg: '请尽快付款' }, secondsUntil(1000, 1000 + late))
  expect(lines).toEqual({ msg: '已关闭', expect_msg: '' })
})

test.each([
  [{ dateline: PLACED - 900, pay_ltime: 15 }, 0],
  [{ dateline: PLACED + 60, pay_ltime: '' }, undefined],
  [{ dateline: 'soon', pay_ltime: 15 }, undefined],
])('a time that is up closes the order, one that cannot be told does not: %j', (order, end) => {
  expect(endOfCountDown(order, PLACED * 1000)).toBe(end)
})
