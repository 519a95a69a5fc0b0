import { expect, test, vi } from 'vitest'
import { END, importWhole } from './lateFiles'

test('code is imported only once all of its files are there, and lost ones are asked for again', async () => {
  const load = vi.fn(async () => 'the page')
  const open = () => importWhole(load, ['./page.js', './shared.js'], 'https://city.example/assets/index.js')
  const fetch = vi.fn<typeof globalThis.fetch>()
  vi.stubGlobal('fetch', fetch)

  fetch.mockRejectedValue(new TypeError('Failed to fetch'))
  await expect(open()).rejects.toThrow()
  fetch.mockImplementation(async () => new Response('', { status: 404 }))
  await expect(open()).rejects.toThrow()
  expect(load).not.toHaveBeenCalled()

  // The browser's cache may keep what came first, and a server in between may write scripts anew.
  const whole = `export{};${END};/* served */`
  fetch.mockClear()
  fetch.mockImplementation(async (_, how) => new Response(how?.cache === 'reload' ? whole : 'export'))
  expect([await open(), await open()]).toEqual(['the page', 'the page'])
  expect(fetch).toHaveBeenCalledTimes(4)
})

test('what a host has in its own package needs no fetching, which old web views refuse there', async () => {
  vi.stubGlobal('fetch', () => Promise.reject(new TypeError('URL scheme "file" is not supported.')))
  const open = importWhole(async () => 'the page', ['./page.js'], 'file:///package/assets/index.js')
  expect(await open).toBe('the page')
})
