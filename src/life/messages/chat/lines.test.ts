import { expect, test } from 'vitest'
import { olderOf, timeLabel } from './lines'

test.each([
  [new Date(2024, 2, 3, 9, 5).getTime() / 1000, '今天 09:05'],
  [String(new Date(2024, 2, 2, 23, 59).getTime() / 1000), '2024-03-02 23:59'],
  [new Date(2023, 2, 3, 9, 5).getTime() / 1000, '2023-03-03 09:05'],
  [0, ''],
  ['soon', ''],
])('the label of %j', (dateline, label) => {
  expect(timeLabel(dateline, new Date(2024, 2, 3, 12).getTime())).toBe(label)
})

/** Each digit is a message, sent at that second unless told. */
const messages = (digits: string, second?: number) =>
  [...digits].map(content => ({ uid: 1, content, dateline: second ?? Number(content) }))

test.each([
  ['nothing is listed', '', '321', '123'],
  ['nothing has come since', '456', '321', '123'],
  ['two have come', '45678', '543', '3'],
  ['a whole page has come', '456789', '654', ''],
  ['more than a page has come', '23456789', '654', ''],
  ['they have come, but are not polled yet', '123', '654', ''],
  ['all were sent within a second', '23456789', '654', '', 7],
  ['none has a time', '456', '321', '123', 0],
])('an older page when %s', (_, listed, page, added, second?: number) => {
  expect(olderOf(messages(page, second), messages(listed, second))).toEqual(messages(added, second))
})
