import { expect, test, vi } from 'vitest'
import { END, importWhole } from './lateFiles'

test('code is imported only once all of its files are there, and lost ones are asked for again', async () => {
  const load = vi.fn(async () => 'the page')
  const open = () => importWhole(load, ['./page.js', './shared.js'], 'https://city.example/assets/index.js')
  const fetch = vi.fn(async () => new Response(`export {}\n${END}`))
  vi.stubGlobal('fetch', fetch)

  fetch.mockRejectedValueOnce(new TypeError('Failed to fetch'))
  await expect(open()).rejects.toThrow()
  for (const body of ['<h1>登录</h1>', 'export']) {
    fetch.mockResolvedValueOnce(new Response(body))
    await expect(open()).rejects.toThrow()
  }
  expect(load).not.toHaveBeenCalled()

  expect([await open(), await open()]).toEqual(['the page', 'the page'])
  expect(fetch).toHaveBeenCalledTimes(5)
})
