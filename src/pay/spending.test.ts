import { expect, test, vi } from 'vitest'
import { plugins } from '@/host/bridge'
import { topPage } from '@/kit/navigation/stack'
import { confirm } from '@/kit/notices/dialogs'
import { LostAnswer, SessionChanged } from '@/service/client'
import { claimPage } from '@/service/owner'
import { forgetTries, spendingOn } from './spending'

vi.mock('@/host/bridge', () => ({ plugins: { onPayment: vi.fn() } }))
vi.mock('@/kit/notices/dialogs', () => ({ confirm: vi.fn() }))
vi.mock('@/kit/navigation/stack', () => {
  const page = { emit() {} }
  return { topPage: () => page }
})

const lost = () => Promise.reject(new LostAnswer())

test('what is harmless to repeat asks nothing after a lost answer', async () => {
  vi.mocked(confirm).mockReset()
  const { spend } = spendingOn('an existing order', { harmless: true })
  await expect(spend(lost)).rejects.toThrow(LostAnswer)
  await expect(spend(lost)).rejects.toThrow(LostAnswer)
  expect(confirm).not.toHaveBeenCalled()
})

test('a lost try raises a question, also after a sign-out', async () => {
  vi.mocked(confirm).mockReset().mockResolvedValue(false)
  const send = vi.fn()
  await expect(spendingOn('a drink').spend(lost)).rejects.toThrow(LostAnswer)
  await spendingOn('a drink').spend(send)
  expect([vi.mocked(confirm).mock.calls.length, send.mock.calls.length]).toEqual([1, 0])
  vi.mocked(plugins.onPayment).mockResolvedValueOnce('success')
  const answeredLate = spendingOn('a drink').payInApp('alipay', {})
  forgetTries()
  await answeredLate
  await spendingOn('a drink').spend(send)
  expect([vi.mocked(confirm).mock.calls.length, send.mock.calls.length]).toEqual([2, 0])
})

test('a try whose answer never came outlives the app by a day', async () => {
  vi.useFakeTimers()
  void spendingOn('a lamp').spend(() => new Promise<never>(() => {}))
  await vi.advanceTimersByTimeAsync(0)
  for (const [hours, questions] of [
    [23, 1],
    [25, 0],
  ] as const) {
    vi.resetModules()
    vi.setSystemTime(Date.now() + hours * 3_600_000)
    const { confirm } = await import('@/kit/notices/dialogs')
    vi.mocked(confirm).mockReset()
    const restarted = await import('./spending')
    await restarted.spendingOn('a lamp').spend(vi.fn())
    expect(confirm).toHaveBeenCalledTimes(questions)
  }
})

test('a tab that was open before hears of a try whose answer was lost in another', async () => {
  const { spend } = spendingOn('a sofa')
  vi.resetModules()
  const otherTab = await import('./spending')
  void otherTab.spendingOn('a sofa').spend(() => new Promise<never>(() => {}))
  await vi.waitFor(() => expect(localStorage.tries).toContain('a sofa'))
  vi.mocked(confirm).mockReset().mockResolvedValue(false)
  const send = vi.fn()
  await spend(send)
  expect([vi.mocked(confirm).mock.calls.length, send.mock.calls.length]).toEqual([1, 0])
})

test('a payment that the host reports during the second question is not made again', async () => {
  const { spend, payInApp } = spendingOn('a card')
  let report!: (result: 'success') => void
  vi.mocked(plugins.onPayment).mockReturnValue(new Promise(resolve => (report = resolve)))
  const paying = payInApp('alipay', {})
  vi.mocked(confirm).mockResolvedValue(true)
  await expect(spend(lost)).rejects.toThrow(LostAnswer)

  vi.mocked(confirm)
    .mockResolvedValueOnce(true)
    .mockImplementationOnce(async () => {
      report('success')
      return paying
    })
  const send = vi.fn()
  await spend(send)
  expect(await paying).toBe(true)
  expect(send).not.toHaveBeenCalled()
})

test('after a declined sign-in, the next member is asked before the last one’s form is sent', async () => {
  vi.mocked(confirm).mockReset().mockResolvedValue(false)
  localStorage.cuntoken = 'first member'
  claimPage(topPage())
  const { spend } = spendingOn('a withdrawal')
  localStorage.removeItem('cuntoken')
  const send = vi.fn()
  const signIn = () => {
    localStorage.cuntoken = 'next member'
    return Promise.reject(new SessionChanged())
  }
  await spend(send.mockImplementationOnce(signIn))
  expect([vi.mocked(confirm).mock.calls.map(([question]) => question), send.mock.calls.length]).toEqual([
    ['登录状态已变更，仍要提交吗？'],
    1,
  ])
})
