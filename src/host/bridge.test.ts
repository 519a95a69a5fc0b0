import { expect, test, vi } from 'vitest'
import { overlays } from '@/kit/notices/overlay'
import { currentToast } from '@/kit/notices/toast'
import { defineStandIn, HostError, plugins } from './bridge'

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

test('a host that fails at a message harms nobody, and whoever has tapped for it is told', () => {
  const fail = () => {
    throw new Error('the host’s fault')
  }
  vi.stubGlobal('plugintest', { appLnglat: fail, AppToken: fail })
  plugins.appLnglat({ lat: 30, lng: 120 })
  plugins.AppToken('T1')
  expect(currentToast.value).toBeUndefined()
  plugins.footClick('order')
  expect(currentToast.value?.text).toBe('当前版本不支持此功能')
})

test('where a new release has taken away the stand-in, only that release is spoken of', async () => {
  vi.stubGlobal(
    'fetch',
    async () => new Response('<script type="module" src="assets/lumetra-new.js"></script>'),
  )
  defineStandIn(() => Promise.reject(new Error('404')))
  await expect(plugins.AppLogin()).rejects.toEqual(new HostError(''))
  await vi.waitFor(() => expect(overlays).toHaveLength(1))
})
