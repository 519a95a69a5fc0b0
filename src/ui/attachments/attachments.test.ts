import { expect, test, vi } from 'vitest'
import { chooseImage } from '@/kit/media'
import { currentToast } from '@/kit/notices/toast'
import { upload } from '@/service/upload'
import { useAttachments } from './attachments'

vi.mock('@/kit/media')
vi.mock('@/service/upload')

function setUp(most: number) {
  const attachments = useAttachments(most)
  const batches: ((addresses: (string | undefined)[]) => void)[] = []
  vi.mocked(upload).mockImplementation(() => new Promise(resolve => batches.push(resolve)))
  const settle = () => new Promise(resolve => setTimeout(resolve))
  function pick(...paths: string[]) {
    vi.mocked(chooseImage).mockResolvedValue(paths)
    void attachments.pick()
    return settle()
  }
  const arrive = (batch: number, ...addresses: (string | undefined)[]) => (
    batches[batch]!(addresses),
    settle()
  )
  return { attachments, pick, arrive }
}

test('each picture keeps its own address through overlapping batches, a removal and a failure', async () => {
  const { attachments, pick, arrive } = setUp(5)
  await pick('a', 'b', 'c')
  await pick('d')
  attachments.remove(0)
  await arrive(1, 'D')
  expect(attachments.uploading).toBe(true)
  await arrive(0, 'A', undefined, 'C')
  expect([attachments.uploading, attachments.addresses]).toEqual([false, [null, 'C', 'D']])
})

test('a pick that is too large is refused as a whole', async () => {
  const { attachments, pick } = setUp(2)
  await pick('a', 'b', 'c')
  expect([attachments.pictures, currentToast.value?.text]).toEqual([[], '最多上传2张图片'])
})
