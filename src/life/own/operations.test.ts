import { expect, test } from 'vitest'
import { operationsOf, packetQuery } from './operations'

test.each([
  [{ closed: '0', audit: '1', hongbao_status: 0 }, '置顶帖子 帖子红包 撤销帖子'],
  [{ closed: 0, audit: 0, hongbao_status: '1' }, '置顶帖子 撤销帖子'],
  [{ closed: 0, audit: 1, hongbao_status: null }, '置顶帖子 帖子红包 撤销帖子'],
  [{ closed: '0', audit: '2', hongbao_status: 0 }, '删除帖子'],
  [{ closed: '3', audit: '1', hongbao_status: 0 }, '删除帖子'],
  [{ closed: null, hongbao_status: 1 }, '置顶帖子 撤销帖子'],
  [{ closed: 0, audit: 3, hongbao_status: 0 }, '帖子红包'],
  [{ closed: 0, audit: 3, hongbao_status: 1 }, ''],
])('%o offers "%s"', (state, offered) => {
  expect(operationsOf({ life_id: 1, ...state }).join(' ')).toBe(offered)
})

test.each<[object, string | undefined]>([
  [{ hongbao: { title: '福' }, hongbao_id: '5' }, '5'],
  [{ hongbao: '', hongbao_id: 5 }, undefined],
  [{ hongbao: [], hongbao_id: 5 }, undefined],
  [{ hongbao: { title: '福' }, hongbao_id: 0 }, undefined],
])('%o edits the packet %s', (packet, edited) => {
  expect(packetQuery({ life_id: 1, ...packet }).hongbao_id).toBe(edited)
})
