// The storage for videos, which takes a file straight from the phone as a signed form.
import grant from 'virtual:video-grant'
import { settings } from './settings'

export const fitsStorage = (file: File) => file.size <= grant.largest

/** Stores a video in the folder of this month and gives its address. Throws when it has not been stored. */
export async function storeVideo(file: File, signal: AbortSignal) {
  if (!grant.signed) throw new Error('The build had no keys for the video storage.')
  const key = keyFor(file, new Date())
  const body = new FormData()
  const fields = { key, ...grant.signed, success_action_status: '200' }
  Object.entries(fields).forEach(([name, value]) => body.set(name, value))
  body.set('file', file) // The storage reads nothing after the file.

  const response = await fetch(settings.videoStorage, { method: 'POST', body, signal })
  if (!response.ok) throw new Error(`The video storage answered ${response.status}.`)
  return settings.videoStorage + key
}

/** A name of its own, so that no video takes the place of another. */
function keyFor(file: File, now: Date) {
  const month = now.getFullYear() * 100 + now.getMonth() + 1
  const name = [...crypto.getRandomValues(new Uint32Array(4))].map(part => part.toString(36)).join('')
  const ending = /\.[a-z\d]{2,4}$/i.exec(file.name)?.[0] ?? '.mp4'
  return `${grant.folder}${month}/${name}${ending.toLowerCase()}`
}
