import { pickedFile } from '@/kit/media'
import { showLoading, toast } from '@/kit/notices/toast'
import { addressOf, objectIn, post } from './envelope'

const TIME_LIMIT = 6_000_000

/**
 * Sends picked pictures one after another and gives their addresses, each in its picture's slot: a failed one
 * leaves a gap. A list that is handed in is filled as each address arrives.
 */
export async function upload(paths: string[], addresses: (string | undefined)[] = []) {
  let sent = 0
  showLoading('上传中')
  for (const [slot, path] of paths.entries()) {
    const body = await sendPicture(path).catch(() => '')
    if (!isAddress(body)) continue
    addresses[slot] = body
    sent++
  }
  toast(`总共${sent}张上传成功,${paths.length - sent}张上传失败！`, { ms: 2000 })
  return addresses
}

async function sendPicture(path: string) {
  const body = new FormData()
  body.set('file', pickedFile(path) ?? (await (await fetch(path)).blob()))
  body.set('data', JSON.stringify({ photo: path }))
  return post(addressOf('magic/upload'), { body }, TIME_LIMIT)
}

/** Neither zero or empty, nor an error page, nor an error record. */
const isAddress = (body: string) =>
  Number(body) !== 0 && !body.trimStart().startsWith('<') && String(objectIn(body)?.error ?? 0) === '0'
