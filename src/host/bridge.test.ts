import { expect, test, vi } from 'vitest'
import { HostError, plugins } from './bridge'

test('open questions are told apart by their callback ids', async () => {
  const plugintest = { onPayment: vi.fn(), answer: undefined as unknown as (...values: unknown[]) => void }
  vi.stubGlobal('plugintest', plugintest)
  const first = plugins.onPayment('a', 'wxpay')
  const second = plugins.onPayment('b', 'alipay')
  const [[firstId], [secondId, ...values]] = plugintest.onPayment.mock.calls as [unknown[], unknown[]]
  expect(values).toEqual(['b', 'alipay'])

  plugintest.answer(secondId, 'success', 'success')
  plugintest.answer(firstId, 'error', '未安装')
  expect(await second).toBe('success')
  await expect(first).rejects.toEqual(new HostError('未安装'))
})

test('a host without the operation answers with an error, not never', async () => {
  vi.stubGlobal('plugintest', {})
  await expect(plugins.AppLogin()).rejects.toThrow(HostError)
})
