/*
 * Checks publishing, pinning and red packets by sending calls through ask, as a client would, and
 * then looking at the stored posts and members. The tests share one state, which is put back
 * before each of them, so the expected sums start from the sample members' holdings. Refusals are
 * checked both by their message and by what they leave unchanged.
 */
import { beforeEach, expect, test } from 'vitest'
import { members, openSession } from '../../members'
import { ask } from '../../protocol/ask'
import { resetCity } from '../../protocol/state'
import { findPost, isPublic, posts } from '../posts'

beforeEach(resetCity)

/**
 * The number is a place in the members list, not a uid, and each use opens a new session.
 */
const as = (member: 0 | 1) => ({ token: openSession(members()[member]) })
const general = { from: 'life', cate_id: '1', content: '你好' }

test('the free post, the pinning places and the gold fall with each post', async () => {
  const before = (await ask('life/life/preinfo', general, as(0))).data
  const { data } = await ask('life/life/create', { ...general, stick_id: '1' }, as(0))
  expect(isPublic(findPost(Number(data.life_id)))).toBe(false)
  // Member 0 starts with 120 gold. The post itself was the free one of the day, so only the
  // pinning's 8 is gone.
  expect((await ask('life/life/preinfo', general, as(0))).data).toMatchObject({
    gold: '112',
    last_free: 0,
    total_gold: 5,
    last_top: before.last_top - 1,
  })
  await ask('life/life/create', general, as(0))
  expect(members()[0].gold).toBe(107)
})

test('a post that cannot be paid for is not made', async () => {
  const before = posts().length
  // The post is free for this member, but the 40 for seven days of pinning is more than the 20
  // held.
  expect((await ask('life/life/create', { ...general, stick_id: '3' }, as(1))).message).toBe('金币不足')
  expect([posts().length, members()[1].gold]).toEqual([before, 20])
})

test.each([
  [{ type: '1', files: Array(10).fill('/uploads/1') }, '最多上传9张图片，收到10张'],
  [{ tags: ['1', '99'] }, '标签“99”不存在'],
])('a post with %j is refused', async (fields, message) => {
  const before = posts().length
  expect((await ask('life/life/create', { ...general, ...fields }, as(0))).message).toBe(message)
  expect([posts().length, members()[0].gold]).toEqual([before, 120])
})

test('only its author puts a packet into a post, and pays it once', async () => {
  // Packet ids are 500 plus the post's id, hence 520. Three fixed shares of 2 yuan come to 600 in
  // hundredths, the sum taken from the balance below.
  const packet = { life_id: '20', hongbao_id: '520', amount: 2, type: '0', number: 3, code: 'money' }
  const balance = members()[0].balance
  expect((await ask('life/hongbao/create', packet, as(1))).message).toBe('只能操作自己的帖子')
  await ask('life/hongbao/create', packet, as(0))
  await ask('client/payment/lifeHongbao', packet, as(0))
  for (const endpoint of ['client/payment/lifeHongbao', 'life/hongbao/edit'] as const)
    expect((await ask(endpoint, packet, as(0))).message).toBe('红包已支付')
  expect(members()[0].balance).toBe(balance - 600)
})
