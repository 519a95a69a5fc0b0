import { members } from '../../demo/members'
import { favouritesOf } from '../../demo/stores/favourites'
import { expect, test } from '../setup/test'

const DROP = 'client/member/collect/collect'

test('a favourite is dropped after a question, which stays while the network fails', async ({
  page,
  app,
}) => {
  const rows = app.top.getByRole('article')
  const inRow = (row: number, name: string) => rows.nth(row).getByRole('button', { name })
  const question = page.getByRole('alertdialog', { name: '确定取消收藏？' })
  const answer = (name: string) => question.getByRole('button', { name }).tap()

  await app.signIn()
  await app.open('/pages/minecenter/minecenter')
  await app.top.getByRole('button', { name: '我的收藏' }).tap()
  await expect(rows).toHaveCount(4)
  await expect(rows.nth(2)).toContainText('起送￥0配送￥2商家配送')

  await inRow(0, '更多').tap()
  await inRow(2, '更多').tap()
  await expect(inRow(0, '取消收藏')).toBeHidden()
  await inRow(2, '取消收藏').tap()
  await answer('否')
  expect(app.sent(DROP)).toEqual([])

  await inRow(2, '更多').tap()
  await inRow(2, '取消收藏').tap()
  await app.dropNext(DROP)
  await answer('是')
  await expect(app.toast).toHaveText('网络请求错误')
  await answer('是')
  await expect(app.toast).toHaveText('取消收藏成功')
  await expect(question).toBeHidden()
  await expect(rows).toHaveCount(3)
  expect(app.sent(DROP).at(-1)).toEqual({ status: 0, can_id: '5', type: 'waimai' })
  expect([...favouritesOf(members()[0])].map(store => store.id)).toEqual([3, 6, 7])
})
