import { expect, test, vi } from 'vitest'
import { plugins } from '@/host/bridge'
import { cacheToRestore, footclick, homelist, login, store } from '@/state/store'
import { openShare, shareTo } from './share'

test('a life tab restores only a filled cache of its own page', () => {
  const home = { homeslist: [1], homepostlist: [], homepage: 3, statuss: '', isFiltered: false }
  openShare({ sharetit: 'unsets the tab flags' })
  expect([cacheToRestore('home', '126'), cacheToRestore('post')]).toEqual([undefined, undefined])

  homelist({ type: 'home', micropage_id: '126', ...home })
  login([{ ishomeflag: true, ispostflag: true }])
  expect(cacheToRestore('home', '126')).toBeUndefined()

  footclick({ ishome: false })
  homelist({ type: 'post', postslist: [2], postpage: 2, poststatus: 1 })
  expect(cacheToRestore('home', '126')).toMatchObject(home)
  expect(cacheToRestore('home', '127')).toBeUndefined()
  expect(cacheToRestore('post')).toMatchObject({ postslist: [2] })
})

test('the clearing after a share spares a sheet that was opened again', async () => {
  vi.useFakeTimers()
  vi.spyOn(plugins, 'AppShare').mockResolvedValue('ok')
  openShare({ sharetit: 'first' })
  await shareTo('qq')
  expect(store.shareflag).toBe(false)
  openShare({ sharetit: 'second' })
  vi.advanceTimersByTime(2000)
  expect(store).toMatchObject({ shareflag: true, sharetit: 'second' })
})
