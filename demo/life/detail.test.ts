/*
 * Runs calls of the demo city through `ask`, and its video route through `city.request`, then
 * checks the answers and the state left behind. `resetCity` goes before each test, since the first
 * one rewrites the packet of post 41 in place and credits balances. `as` opens a session for a
 * member, so that one test can act as several members in turn.
 */
import { beforeEach, expect, test } from 'vitest'
import { city } from '../city'
import { findMember, members, openSession } from '../members'
import { ask } from '../protocol/ask'
import { resetCity } from '../protocol/state'
import { findPost } from './posts'

beforeEach(resetCity)

const as = (uid: number) => ({ token: openSession(findMember(uid)) })

test('a red packet pays out its total to the cent, one share to a member', async () => {
  // With 17 cents for 12 shares the average is 1 at first, which leaves the first random share no
  // choice but 1 cent. So tight a packet would soon show a share of nothing.
  const packet = Object.assign(findPost(41).packet!, { total: 17, shares: 12, isRandom: true })
  const balances = () => members().reduce((sum, member) => sum + member.balance, 0)
  const before = balances()
  const grab = (uid: number) => ask('life/hongbao/getHongbao', { life_id: 41, hongbao_id: 541 }, as(uid))

  await grab(1)
  expect((await grab(1)).message).toBe('您已经抢过该红包了')
  // These eleven and the first grab make twelve, the number of shares, so the next member must
  // find the packet empty.
  for (const { uid } of members().slice(2, 13)) expect((await grab(uid)).error).toBe('0')
  expect((await grab(2)).message).toBe('红包已被抢完')
  expect(balances() - before).toBe(17)
  expect(packet.grabs.every(({ amount }) => amount > 0)).toBe(true)
})

test.each([
  ['life/hongbao/getHongbao', { life_id: 2, hongbao_id: 502, password: '桂花糖藕' }, '评论后才能领取红包'],
  ['life/comment/delete', { type: 1, comment_id: 101 }, '只能删除自己发表的内容'],
  ['life/comment/reply', { comment_id: 101, content: ' ' }, '内容不能为空'],
  ['life/life/detail', { life_id: 71 }, '帖子还没有通过审核'],
  ['life/life/sign', { life_id: 63, contact: '周', mobile: '13800000002' }, '报名已结束'],
  ['life/life/sign_log', { life_id: 62 }, '只有发起人可以查看报名信息'],
] as const)('%s refuses %j', async (endpoint, record, message) => {
  expect((await ask(endpoint, record, as(2))).message).toBe(message)
})

test('a video is served in the pieces that a player asks for', async () => {
  const piece = (range: string) => city.request('/videos/samples/1.webm', { headers: { range } })
  // Both ends of a byte range are included, so 1-3 is three bytes.
  const start = await piece('bytes=1-3')
  expect(start.status).toBe(206)
  expect(start.headers.get('content-range')).toMatch(/^bytes 1-3\/\d+$/)
  expect([...new Uint8Array(await start.arrayBuffer())]).toEqual([0x45, 0xdf, 0xa3])
  expect((await piece('bytes=9999999-')).status).toBe(416)
})
