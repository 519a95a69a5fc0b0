import { tap } from '../setup/buttons'
import { expect, test } from '../setup/test'
import { tapBeside } from '../setup/touch'

test('the group order locks and unlocks, with the bottom bar above the lock', async ({ page, app }) => {
  const lock = app.top.getByText('订餐已锁定')
  await app.open('/waimai/pages/moreorder/moreorder')
  await tap(page, '添加订餐人')
  await expect(page.getByRole('dialog')).toContainText('邀请微信好友点餐')
  await tapBeside(page)
  await tap(page, '删除Ta')
  await tap(page, '确定删除')
  await expect(app.top).toContainText('1号订餐人')
  await tap(page, '去结算')
  await tap(page, '取消')
  await expect(lock).toBeHidden()

  await tap(page, '去结算')
  await tap(page, '提交')
  await tap(page, '解锁并继续订餐')
  await tap(page, '取消')
  await tap(page, '去结算')
  await tap(page, '提交')
  await expect(lock).toBeInViewport()
  await tap(page, '解锁并继续订餐')
  await tap(page, '解锁')
  await expect(lock).toBeHidden()
})

test('an invited friend’s nickname is kept, however its box is closed', async ({ page, app }) => {
  const input = page.getByRole('textbox', { name: '昵称' })
  await app.open('/waimai/pages/invitedan/invitedan')
  await tap(page, '修改昵称')
  await input.pressSequentially('0123456789ab')
  await tapBeside(page)
  await expect(input).not.toBeFocused()
  await tapBeside(page)
  await expect(input).toBeHidden()
  await tap(page, '修改昵称')
  await expect(input).toHaveValue('0123456789')
  await tap(page, '确定')

  await tap(page, '先不订了')
  await expect(page.getByRole('alertdialog')).toContainText('确定不和好友一起点餐了吗？')
})
