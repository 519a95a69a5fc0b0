import { expect, test } from 'vitest'
import { listedChildren, preselect, tapChild, tapTop } from './categories'

const cates = [
  { cate_id: 1, title: '美食', childrens: [{ cate_id: 11 }] },
  { cate_id: 2, title: '甜品' },
  { cate_id: 3, title: '超市', childrens: [{ cate_id: 31 }] },
]

test.each([
  ['31', { cate_id: '31', title: '超市', highlighted: 2, listed: 2, ticked: '31' }],
  ['3', { cate_id: '3', title: '超市', highlighted: 2, listed: 2, ticked: '3' }],
  ['99', { cate_id: '99', listed: 0 }],
  ['0', { cate_id: '', listed: 0 }],
  ['abc', { cate_id: '', listed: 0 }],
  [undefined, { cate_id: '', listed: 0 }],
])('opened with the id %j', (id, columns) => expect(preselect(cates, id)).toEqual(columns))

test('a category with sub-categories is not chosen by a tap', () => {
  const columns = tapTop(preselect(cates, '2'), cates, 2)
  expect(columns).toMatchObject({ cate_id: '2', title: '甜品', highlighted: 2 })
  expect(listedChildren(columns, cates)).toEqual([{ cate_id: 31 }])
})

test('a sub-category names its own category, whichever is highlighted', () => {
  const start = preselect(cates, '')
  for (const columns of [start, tapTop(start, cates, 1)])
    expect(tapChild(columns, cates, 11)).toMatchObject({ cate_id: 11, title: '美食', highlighted: 0 })
})

test('a tree that has become shorter lists its first category, or nothing', () => {
  const columns = preselect(cates, '31')
  expect(listedChildren(columns, cates.slice(0, 1))).toEqual([{ cate_id: 11 }])
  expect(listedChildren(columns, [])).toEqual([])
})
