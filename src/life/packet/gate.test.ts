import { expect, test } from 'vitest'
import type { LifePostDetail } from '../post/record'
import { gateOf, knock, offersPacket } from './gate'

const hongbao = { number: '5', pick_number: 2, need_comment: '1', need_password: '1' }
const guarded = { hongbao, hongbao_log: '', get_hongbao: '10', is_comment: '0' }
const emptied = { ...hongbao, pick_number: 5 }

test.each<[string, LifePostDetail, number, object | undefined]>([
  ['grabbed comes first', { hongbao_log: {}, hongbao: emptied }, 0, { notice: '您已经抢过该红包了' }],
  ['none left comes before the wait', { hongbao: emptied }, 0, { notice: '您来晚了一步' }],
  ['no packet is none left', { hongbao: '' }, 0, { notice: '您来晚了一步' }],
  ['the wait comes before the comment', {}, 3000, { toast: '先看看帖子吧, 7s 后可领取红包', ms: 2000 }],
  ['seconds are rounded up', {}, 9999, { toast: '先看看帖子吧, 1s 后可领取红包', ms: 2000 }],
  ['a comment is asked for', {}, 10_000, { toast: '红包需要评论才可以领取', ms: 1500 }],
  ['then the pass phrase', { is_comment: 1 }, 10_000, { needsPhrase: true }],
  [
    'no conditions',
    { hongbao: { number: 1, need_comment: '0' }, get_hongbao: undefined },
    0,
    { needsPhrase: false },
  ],
  ['no grab, as an empty list', { hongbao_log: [], is_comment: 1 }, 10_000, { needsPhrase: true }],
  ['no word of a condition', { hongbao: { number: 1 } }, 10_000, { needsPhrase: false }],
  ['no word of a comment', { is_comment: null }, 10_000, { toast: '红包需要评论才可以领取', ms: 1500 }],
  ['an unknown condition', { hongbao: { ...hongbao, need_comment: 2 } }, 10_000, undefined],
])('%s', (_, change, ms, outcome) => {
  const post = { ...guarded, ...change }
  expect(knock(post, gateOf(post, 0), ms)).toEqual(outcome)
})

test('only a live, approved post with an active packet offers it', () => {
  const post = { closed: '0', audit: '1', hongbao_status: '2', hongbao_id: '9' }
  expect(offersPacket(post)).toBe(true)
  for (const change of [{ closed: 2 }, { audit: 0 }, { hongbao_status: 0 }, { hongbao_id: '0' }])
    expect(offersPacket({ ...post, ...change })).toBe(false)
})
