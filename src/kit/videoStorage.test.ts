import { expect, test, vi } from 'vitest'
import { storeVideo } from './videoStorage'

vi.mock('virtual:video-grant', () => ({ default: { folder: 'video/', largest: 1 } }))

test('without the storage’s keys no video leaves the phone, whatever would take it', async () => {
  const fetch = vi.fn(async () => new Response())
  vi.stubGlobal('fetch', fetch)
  await expect(storeVideo(new File([''], 'a.mp4'), new AbortController().signal)).rejects.toThrow()
  expect(fetch).not.toHaveBeenCalled()
})
