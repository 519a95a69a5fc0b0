import { expect, test, vi } from 'vitest'
import { currentToast } from '@/kit/notices/toast'
import { upload } from './upload'

vi.mock('@/kit/media', () => ({ pickedFile: () => new File(['pixels'], 'a.png') }))

test('only an address counts as uploaded, and a failure does not stop the rest', async () => {
  const answers: [body?: string, status?: number][] = [
    ['0'],
    [' '],
    ['<html>'],
    ['{"error":"211"}'],
    ['{"error":"0","data":{"size":"1.5"}}'],
    ['{"error":"0","data":"photo\\/2.jpg"}'],
    ['no healthy upstream'],
    ['photo/1.jpg', 500],
    [],
    ['\ufeff\ufeffphoto/1.jpg\n'],
    ['{"error":"212","data":"仅支持jpg/png"}'],
  ]
  const paths = answers.map(String)
  vi.stubGlobal('fetch', async () => {
    const [body, status] = answers.shift()!
    return body === undefined ? Promise.reject(new Error('offline')) : new Response(body, { status })
  })
  expect(Object.entries(await upload(paths))).toEqual([
    ['5', 'photo/2.jpg'],
    ['9', 'photo/1.jpg'],
  ])
  expect(currentToast.value?.text).toBe('总共2张上传成功,9张上传失败！')
})
