import { pickedFile } from '@/kit/media'
import { showLoading, toast } from '@/kit/notices/toast'
import { addressOf, objectIn, post } from './envelope'

const TIME_LIMIT = 6_000_000

/** Sends picked pictures one after another. Gives their addresses, each in its picture's slot: a failed one leaves a gap. */
export async function upload(paths: string[]) {
  const addresses: (string | undefined)[] = []
  let sent = 0
  const hideLoading = showLoading('上传中')
  for (const [slot, path] of paths.entries()) {
    const address = await sendPicture(path).catch(() => undefined)
    if (!address) continue
    addresses[slot] = address
    sent++
  }
  hideLoading()
  toast(`总共${sent}张上传成功,${paths.length - sent}张上传失败！`, { ms: 2000 })
  return addresses
}

/** Gives the stored picture's address, if the answer is one or holds it as `data`, and is no error's words or markup. */
async function sendPicture(path: string) {
  const form = new FormData()
  form.set('file', pickedFile(path) ?? (await (await fetch(path)).blob()))
  form.set('data', JSON.stringify({ photo: path }))
  const { ok, body } = await post(addressOf('magic/upload'), { body: form }, TIME_LIMIT)
  const answer = objectIn(body)
  const isGood = ok && String(answer?.error ?? 0) === '0'
  const address = String(answer?.data ?? body).trim()
  return isGood && /^[^\s<{]*[./][^\s<{]*$/.test(address) ? address : undefined
}
