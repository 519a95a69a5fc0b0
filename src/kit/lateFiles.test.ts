import { expect, test, vi } from 'vitest'
import { END, importWhole } from './lateFiles'

test('code is imported only once all of its files are there, and lost ones are asked for again', async () => {
  const load = vi.fn(async () => 'the page')
  const open = () => importWhole(load, ['./page.js', './shared.js'], 'https://city.example/assets/index.js')
  const whole = `export {}\n${END}`
  const fetch = vi.fn<typeof globalThis.fetch>(async () => new Response(whole))
  vi.stubGlobal('fetch', fetch)

  fetch.mockRejectedValueOnce(new TypeError('Failed to fetch'))
  await expect(open()).rejects.toThrow()
  fetch.mockResolvedValueOnce(new Response('', { status: 404 }))
  await expect(open()).rejects.toThrow()
  expect(load).not.toHaveBeenCalled()

  // A torn copy in the browser's cache gives way to a whole one.
  fetch.mockResolvedValueOnce(new Response('export'))
  expect([await open(), await open()]).toEqual(['the page', 'the page'])
  expect(fetch).toHaveBeenCalledTimes(5)
  expect(fetch).toHaveBeenLastCalledWith(expect.anything(), { cache: 'reload' })
})
