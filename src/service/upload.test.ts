import { expect, test, vi } from 'vitest'
import { currentToast } from '@/kit/notices/toast'
import { upload } from './upload'

vi.mock('@/kit/media', () => ({ pickedFile: () => new File(['pixels'], 'a.png') }))

test('only an address counts as uploaded, and a failure does not stop the rest', async () => {
  const bodies = ['0', ' ', '<html>', '{"error":"211"}', undefined, 'photo/1.jpg']
  const answers = [...bodies]
  vi.stubGlobal(
    'fetch',
    async () => new Response(answers.shift() ?? (await Promise.reject(new Error('offline')))),
  )
  const addresses = await upload(bodies.map(String))
  expect(Object.entries(addresses)).toEqual([['5', 'photo/1.jpg']])
  expect(currentToast.value?.text).toBe('总共1张上传成功,5张上传失败！')
})
