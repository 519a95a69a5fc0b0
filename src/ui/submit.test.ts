import { expect, test, vi } from 'vitest'
import { useSubmit } from './submit'

test('a second tap does nothing until the first has ended, even in failure', async () => {
  const action = vi.fn().mockRejectedValueOnce(new Error('offline'))
  const { submit, busy } = useSubmit(action)
  const first = submit()
  void submit()
  expect([action.mock.calls.length, busy.value]).toEqual([1, true])
  await expect(first).rejects.toThrow('offline')
  await submit()
  expect(action).toHaveBeenCalledTimes(2)
})

test('in a list, each row is guarded by itself', () => {
  const action = vi.fn<(row: string) => Promise<void>>(() => new Promise(() => {}))
  const { submit } = useSubmit(action, row => row)
  void submit('first')
  void submit('second')
  void submit('first')
  expect(action.mock.calls).toEqual([['first'], ['second']])
})
