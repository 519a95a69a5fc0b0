import { expect, test } from 'vitest'
import type { CommentNotice } from '../records'
import { answerTo, cutReply, deletionOf, quotedLine, replyLength, sentLabel } from './notice'

test.each([0, '0', '', undefined])('a reply id of %j means a comment', reply_id => {
  const notice = { comment_id: '7', reply_id }
  expect(deletionOf(notice)).toEqual({ type: 1, comment_id: '7', reply_id: '' })
  expect(answerTo(notice, ' 好 ')).toEqual({ comment_id: '7', content: ' 好 ', to_reply_id: '' })
})

test('a reply is answered and deleted by its own id, within its thread', () => {
  const notice = { comment_id: '7', reply_id: 9, to_reply_id: 8 }
  expect(deletionOf(notice)).toEqual({ type: 2, comment_id: '7', reply_id: 9 })
  expect(answerTo(notice, '好')).toEqual({ comment_id: '7', content: '好', to_reply_id: 9 })
})

const comment = { nickname: '阿岚', content: '真美' }
const reply = { nickname: '老何', to_nickname: '小鹿', content: '同意' }

test.each<[CommentNotice, string, string | undefined]>([
  [{ to_reply_id: '0', comment, reply }, '回复阿岚：', '阿岚：真美'],
  [{ to_reply_id: '8', comment, reply }, '回复老何：', '老何回复小鹿：同意'],
  [{ comment: {} }, '回复匿名用户：', '匿名用户：'],
  [{ to_reply_id: 8, reply: { content: '同意' } }, '回复：', '匿名用户回复匿名用户：同意'],
  [{ to_reply_id: 8, comment }, '回复：', undefined],
  [{ comment: [] }, '回复匿名用户：', undefined],
  [{ to_reply_id: 8, reply: [] }, '回复：', undefined],
])('the label and the quote of %j', (notice, label, quote) => {
  expect([sentLabel(notice), quotedLine(notice)]).toEqual([label, quote])
})

test('white space is not counted, but is cut like the rest; an emoji stays whole or goes', () => {
  expect(replyLength('好 的\n\u3000😀')).toBe(4)
  expect(cutReply('字 '.repeat(260))).toBe('字 '.repeat(260))
  expect(cutReply('字 '.repeat(261))).toBe('字 '.repeat(130))
  expect(cutReply(`${'字'.repeat(259)}😀`)).toBe('字'.repeat(259))
  expect(cutReply(`${'字'.repeat(258)}😀字`)).toBe(`${'字'.repeat(258)}😀`)
})
