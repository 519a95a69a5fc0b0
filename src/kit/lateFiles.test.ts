import { expect, test, vi } from 'vitest'
import { importWhole } from './lateFiles'

test('code is imported only once all of its files are there, and lost ones are asked for again', async () => {
  const load = vi.fn(async () => 'the page')
  const open = () => importWhole(load, ['./page.js', './shared.js'], 'https://city.example/assets/index.js')
  const answer = (body: string, type = 'text/javascript') =>
    new Response(body, { headers: { 'content-type': type } })
  const lost = () => Promise.reject(new TypeError('Failed to fetch'))
  const fetch = vi.fn(async (address: string) => answer(address))
  vi.stubGlobal('fetch', fetch)

  fetch.mockImplementationOnce(lost)
  await expect(open()).rejects.toThrow()
  fetch.mockImplementationOnce(async () => answer('<h1>登录</h1>', 'text/html'))
  await expect(open()).rejects.toThrow()
  expect(load).not.toHaveBeenCalled()

  expect([await open(), await open()]).toEqual(['the page', 'the page'])
  expect(fetch).toHaveBeenCalledTimes(4)
})
