import { beforeEach, expect, test, vi } from 'vitest'
import { createApp } from 'vue'
import { navigateBack } from '@/kit/navigation/stack'
import { createPage, pageKey } from '@/kit/page/page'
import { useSend } from './send'

vi.mock('@/kit/navigation/stack')
beforeEach(() => void (vi.useFakeTimers(), vi.clearAllMocks()))

function openForm(error = '0') {
  const send = vi.fn(async () => ({ error, message: '已提交', data: {} }))
  const page = createPage({ route: '', path: '', query: {}, settings: { page: {} } })
  let submit!: () => unknown
  const app = createApp({ setup: () => (({ submit } = useSend(send)), () => null) }).provide(pageKey, page)
  app.mount(document.createElement('div'))
  const tap = () => (submit(), vi.advanceTimersByTimeAsync(1000))
  return { send, page, app, tap }
}

test.each([
  ['0', 1, 1],
  ['211', 2, 0],
])('two taps, a second apart, answered %s: %i sent, %i back', async (error, sent, back) => {
  const { send, tap } = openForm(error)
  await tap()
  await tap()
  expect([send.mock.calls.length, vi.mocked(navigateBack).mock.calls.length]).toEqual([sent, back])
})

test.each(['covered', 'closed'])('a page that is %s by then closes no other', async fate => {
  const { page, app, tap } = openForm()
  await tap()
  if (fate === 'covered') page.isTop = false
  else app.unmount()
  await vi.advanceTimersByTimeAsync(1000)
  expect(navigateBack).not.toHaveBeenCalled()
})
