/*
 * Posts forms to the city's `/videos/` and expects 200 when file and key keep to the signed
 * policy, and 403 otherwise.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { grantOf } from '../../scripts/videoGrant'
import { city } from '../city'

const keys = { VIDEO_STORAGE_KEY_ID: 'id', VIDEO_STORAGE_SECRET: 'secret', VIDEO_STORAGE_FOLDER: 'city/' }
/**
 * The table calls this before `beforeEach` runs, so the keys are passed in and not read from the
 * stubbed environment.
 */
const signed = (settings = {}) => grantOf({ ...keys, ...settings }).signed
const MB = 1024 * 1024

beforeEach(() => Object.entries(keys).forEach(([name, value]) => vi.stubEnv(name, value)))
afterEach(() => vi.unstubAllEnvs())

// The size limit is tested on both sides: 20971519 bytes pass and 20971520 are refused.
test.each([
  ['the largest file', signed(), 20 * MB - 1, 200],
  ['a file of 20 MB', signed(), 20 * MB, 403],
  ['no policy', {}, 1, 403],
  ['another secret', signed({ VIDEO_STORAGE_SECRET: 'guessed' }), 1, 403],
  ['another key id', signed({ VIDEO_STORAGE_KEY_ID: 'other' }), 1, 403],
  ['a key outside the folder', { ...signed(), key: 'city/index.mp4' }, 1, 403],
  ['a policy past its time', signed({ VIDEO_STORAGE_TIMEOUT: '-1' }), 1, 403],
  ['a changed policy', { ...signed(), policy: signed({ VIDEO_STORAGE_FOLDER: 'c' })!.policy }, 1, 403],
])('the video storage and %s', async (_, fields, size, status) => {
  const body = new FormData()
  // The default key comes first, so that a row's own `key` replaces it.
  Object.entries({ key: 'city/video/201906/a.mp4', ...fields }).forEach(([name, value]) =>
    body.set(name, value),
  )
  body.set('file', new File([new Uint8Array(size)], 'a.mp4', { type: 'video/mp4' }))
  expect((await city.request('/videos/', { method: 'POST', body })).status).toBe(status)
})
